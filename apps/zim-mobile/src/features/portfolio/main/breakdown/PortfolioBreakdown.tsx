import { memo, useEffect } from 'react'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { portfolioOnWebSocketEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { earnAllocatedBalanceSelector } from '@veltra/earn/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { spotBalanceSelector } from '@veltra/portfolio/balances/totals'
import { useSelectedAssetCategoriesSpot } from '@veltra/portfolio/history/selectedCategories'
import { useBalancePerformanceIntervalChart } from '@veltra/portfolio/history/useBalancePerformanceIntervalChart'
import { useNftBalance } from '@veltra/portfolio/nft/useNftBalance'
import { usePortfolioSummaryContext } from '@veltra/portfolio/summary/PortfolioSummaryProvider'
import { PortfolioBreakdownView } from './PortfolioBreakdownView'

interface PortfolioBreakdownProps {
  conversionFunctions: ConversionFunctions
  /** What open margin positions have gained or lost. */
  totalPnlValue: number
  totalParachainBalance: number
  /** Absent until they are known. */
  futuresBalance?: number
  futuresPnl?: number
  isFuturesBalancesLoading: boolean
}

/** In per cent since the last day of the history; null while it can't be told. */
const useSpotVariation = (balance?: number) => {
  const { loadData, percent24hChange } = useBalancePerformanceIntervalChart({
    appQuote: useSelector(quoteSelector),
    assetCategory: 'spot',
    selectedAssetCategory: useSelectedAssetCategoriesSpot(),
    balance,
  })
  const load = useEffectEvent(loadData)
  useEffect(() => load(), [])
  return percent24hChange ?? null
}

const toFigures = ({ totalPnlValue, futuresBalance, futuresPnl, ...props }: PortfolioBreakdownProps) => ({
  unrealizedPnL: totalPnlValue,
  futuresBalance,
  futuresUnrealizedPnl: futuresPnl,
  isLoadingFuturesBalance: props.isFuturesBalancesLoading,
})

/** With the figures that the app adds up itself. */
export const PortfolioBreakdownV1 = memo((props: PortfolioBreakdownProps) => {
  const { conversionFunctions, totalParachainBalance } = props
  const spotBalance = useParameterizedSelector(spotBalanceSelector, { conversionFunctions })
  return (
    <PortfolioBreakdownView
      {...toFigures(props)}
      spotBalance={spotBalance}
      spotVariation={useSpotVariation(spotBalance)}
      stakedBalance={useSelector(earnAllocatedBalanceSelector)}
      parachainBalance={totalParachainBalance}
      nftBalances={useNftBalance(conversionFunctions)}
    />
  )
})

/** With the exchange's own figures. */
export const PortfolioBreakdownV2 = memo((props: PortfolioBreakdownProps) => {
  const { portfolioSummary: summary } = usePortfolioSummaryContext()
  return (
    <PortfolioBreakdownView
      {...toFigures(props)}
      spotBalance={summary?.spotCashValue}
      unrealizedPnL={summary?.marginUpnl}
      spotVariation={useSpotVariation(summary?.spotCashValue)}
      stakedBalance={summary?.stakedValue}
      parachainBalance={summary?.parachainValue ?? 0}
      nftBalances={summary?.nftValue ?? 0}
    />
  )
})

/** The portfolio split by where it sits. */
export const PortfolioBreakdown = (props: PortfolioBreakdownProps) =>
  useSelector(portfolioOnWebSocketEnabledSelector) ? (
    <PortfolioBreakdownV2 {...props} />
  ) : (
    <PortfolioBreakdownV1 {...props} />
  )
