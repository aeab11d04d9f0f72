import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { Layout } from '@veltra/design/layout'
import { getFigureStatus, type Figure } from '@veltra/framework/sum'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { useFuturesAssetsBalances } from '@veltra/portfolio/hooks/useFuturesAssetsBalances'
import { BalanceLoadingRow } from '../../components/rows/BalanceLoadingRow'
import { SectionSlice } from '../../components/SectionSlice'
import type { PortfolioSection } from '../../sections'
import { getFuturesCollateral, type FuturesCollateral } from '../collateral'
import { PortfolioFuturesCollateralRow } from '../components/PortfolioFuturesCollateralRow'

const CLOSING = { containerType: 'Bottom', spacingHorizontal: 3 } as const

/** What secures the futures account, as the section of its page. */
export const useFuturesCollateralSection = (
  { getConvertedPriceToAppCurrency: getPrice }: ConversionFunctions,
  wallet: Figure,
): PortfolioSection<FuturesCollateral> => {
  const { t } = useTranslation()
  const quote = useSelector(quoteSelector)
  const status = getFigureStatus(wallet)
  const quantities = useFuturesAssetsBalances()
  const { formatter } = useGetFormattedValueAndCommonName({
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const collateral = useMemo(() => getFuturesCollateral(quantities, getPrice), [quantities, getPrice])

  const drawFooter = () => {
    if (collateral.length > 0) return <Layout spacingBottom={3} />
    if (status === 'missing') {
      return <ErrorState.Container {...CLOSING} copy={t('Portfolio.errors.couldNotLoadCollateralAssets')} />
    }
    if (status !== 'loading') {
      return <EmptyState.Container {...CLOSING} copy={t('Portfolio.futures.noCollateral')} />
    }
    return (
      <SectionSlice isLast>
        <BalanceLoadingRow />
      </SectionSlice>
    )
  }
  return {
    title: t('Portfolio.collateralAssets'),
    data: collateral,
    keyExtractor: ({ asset }) => asset,
    renderItem: ({ item, index }) => (
      <PortfolioFuturesCollateralRow
        {...item}
        quote={quote}
        quoteFormatter={formatter}
        isLast={index === collateral.length - 1}
      />
    ),
    footer: drawFooter(),
  }
}
