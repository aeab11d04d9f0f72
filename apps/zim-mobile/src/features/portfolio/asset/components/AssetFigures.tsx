import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { Layout } from '@veltra/design/layout'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { PortfolioBalanceChange } from '../../components/header/PortfolioBalanceChange'
import { PortfolioPercentChange } from '../../components/header/PortfolioPercentChange'
import { PortfolioAssetFiatValue } from './PortfolioAssetFiatValue'

interface AssetFiguresProps {
  assetId: string
  /** All that the user has of the asset outside the futures wallet; absent while it is not known. */
  total?: number
  /** With what that wallet holds. */
  balance: number | null
}

/** How much there is of the asset, and what it is worth. It follows the price, so that the page need not. */
export const AssetFigures = ({ assetId, total, balance }: AssetFiguresProps) => {
  const quote = useSelector(quoteSelector)
  const price = useAssetValueConvertPrice(assetId, quote)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const isLoading = total === undefined && price !== null
  const value = total && price ? getFormattedValue(new NumberValue(total).multiply(price).toString()) : ''
  return (
    <Layout spacingStart={5}>
      <PortfolioBalanceChange
        noScrollFontSize
        isLoading={isLoading}
        balance={balance ?? total}
        balanceAsset={getCommonAssetName(assetId)}
      />
      <PortfolioPercentChange assetId={assetId} isLoading={isLoading} />
      <PortfolioAssetFiatValue value={value} asset={getCommonAssetName(quote)} isLoading={isLoading} />
    </Layout>
  )
}
