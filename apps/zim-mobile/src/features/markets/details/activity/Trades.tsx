import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useConstCallback } from '@veltra/design/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { TradeHistoryItem } from '@veltra/orders/rows/TradeHistoryItem'
import { TradingItemSkeletonLoader } from '@veltra/orders/rows/TradingItemSkeletonLoader'
import { allTradesCombinedSelector } from '@veltra/orders/trades/selectors'
import { useMissingTrades } from '@veltra/orders/trades/useMissingTrades'
import { useMarketParams } from '../hooks/useMarketParams'
import { useSectionRows, type SectionRow } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'
import { HistoryMenu } from './MoreOptionsButton'
import {
  renderNothingOwned,
  renderFailure,
  renderFooter,
  renderLoading,
  renderSectionHeader,
  ROW_SPACING,
} from '../components/cardRows'

const MAX_TRADES = 10

type Trade = ReturnType<typeof allTradesCombinedSelector>[number]

const renderTrade = (trade: Trade): SectionRow => ({
  key: `trade-${trade.transaction_id}`,
  content: (
    <TradeHistoryItem
      {...ROW_SPACING}
      base={trade.base}
      quote={trade.quote}
      price={trade.price}
      volume={trade.volume}
      type={trade.type}
      time={trade.time}
      transactionId={trade.transaction_id}
      leverage={'leverage' in trade ? trade.leverage : undefined}
      instrument={'instrument' in trade ? trade.instrument : undefined}
    />
  ),
})

/** The user's newest trades, on any market. */
export const Trades = (props: SectionProps) => {
  const { t } = useTranslation()
  const { instrument } = useMarketParams()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const trades = useSelector(allTradesCombinedSelector)
  const isEmpty = trades.length === 0
  const { isSpotMissing, isMissing, hasFailed, refetch } = useMissingTrades()
  const isLoading = !hasFailed && (isSpotMissing || (isEmpty && isMissing))
  const isCutShort = hasFailed && isMissing
  const retry = useConstCallback(refetch)

  const { navigate } = useNavigation()
  const openHistory = useConstCallback(() =>
    navigate(Routes.HistoryNavigator, { tab: instrument ? 'futuresTrades' : 'trades' }),
  )

  const rows = useMemo(() => {
    const menu = isSignedIn && (
      <HistoryMenu label={t('MarketDetails.tradeMenu.history')} onOpen={openHistory} />
    )
    const header = renderSectionHeader({
      title: t('MarketDetails.shared.mostRecent'),
      rightActionButton: menu || undefined,
    })
    if (isLoading) return [header, ...renderLoading(TradingItemSkeletonLoader, 'trades')]
    return [
      header,
      ...trades.slice(0, MAX_TRADES).map(renderTrade),
      ...(isCutShort ? [renderFailure(retry)] : []),
      ...(isEmpty && !isCutShort
        ? [renderNothingOwned(t('Trades.TradesHistory.emptyState.noItems.title'))]
        : []),
      ...(trades.length > MAX_TRADES ? [renderFooter(openHistory)] : []),
    ]
  }, [t, openHistory, isSignedIn, isLoading, isCutShort, retry, isEmpty, trades])

  useSectionRows(props, rows)
  return null
}
