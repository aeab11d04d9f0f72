import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { Layout } from '@veltra/design/layout'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isSumUnknown, type Sum } from '@veltra/framework/sum'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { PortfolioSource } from '@veltra/portfolio/hooks/totalPortfolioBalance'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { PortfolioBalanceChange } from '../../components/header/PortfolioBalanceChange'
import { PortfolioPercentChange } from '../../components/header/PortfolioPercentChange'
import { PortfolioAssetFiatValue } from './PortfolioAssetFiatValue'

interface AssetFiguresProps {
  assetId: string
  /** In units of the asset. */
  sum: Sum<PortfolioSource>
}

/** How much there is of the asset, and what it is worth. It follows the price, so that the page need not. */
export const AssetFigures = ({ assetId, sum }: AssetFiguresProps) => {
  const { value, isLoading } = sum
  const balance = isSumUnknown(sum) ? undefined : value
  const quote = useSelector(quoteSelector)
  const price = useAssetValueConvertPrice(assetId, quote)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const worth = balance && price ? getFormattedValue(new NumberValue(balance).multiply(price).toString()) : ''
  return (
    <Layout spacingHorizontal={5}>
      <PortfolioBalanceChange
        noScrollFontSize
        isLoading={isLoading}
        balance={balance}
        balanceAsset={getCommonAssetName(assetId)}
      />
      <PortfolioPercentChange assetId={assetId} isLoading={isLoading} />
      <PortfolioAssetFiatValue value={worth} asset={getCommonAssetName(quote)} isLoading={isLoading} />
      <PortfolioValueWarning.Asset value={sum} spacingTop={2} />
    </Layout>
  )
}
