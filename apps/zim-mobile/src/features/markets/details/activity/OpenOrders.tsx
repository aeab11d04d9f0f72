import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useNavigationTransition } from '@veltra/charts/technical/navigationTransition'
import { useConstCallback } from '@veltra/design/hooks'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { showOnlyOrdersForThisMarketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useRecentlyClosedOrders } from '@veltra/orders/closedOrders/useOrdersHistory'
import { openOrdersCountSelector } from '@veltra/orders/openOrders/count'
import {
  openOrdersOfBaseQuoteInstrument,
  openOrdersOfNotBaseQuoteInstrumentSelector,
} from '@veltra/orders/openOrders/selectors'
import type { ClosedOrderWithAssets, OpenOrder } from '@veltra/orders/order'
import { OpenOrderItem } from '@veltra/orders/rows/OpenOrderItem'
import { toOpenOrderItem } from '@veltra/orders/rows/toOpenOrderItem'
import { OrdersHistoryItem } from '@veltra/orders/rows/OrdersHistoryItem'
import { toOrdersHistoryItem } from '@veltra/orders/rows/toOrdersHistoryItem'
import { RecentlyClosedHistoryButton } from '@veltra/orders/rows/RecentlyClosedHistoryButton'
import { TradingItemSkeletonLoader } from '@veltra/orders/rows/TradingItemSkeletonLoader'
import { reloadPortfolio } from '@veltra/portfolio/reloadPortfolio'
import { MAX_ITEM_DISPLAY_COUNT } from '../constants'
import { useMarketParams } from '../hooks/useMarketParams'
import { useSectionRows, type SectionRow } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'
import { OrdersOptionsButton } from './OrdersOptionsButton'
import {
  renderNothingOwned,
  renderFailure,
  renderFooter,
  renderLoading,
  renderSectionHeader,
  ROW_SPACING,
} from '../components/cardRows'
import { useSectionTransactionList } from './useSectionTransactionList'

/** As many closed orders as are shown; with fewer there are no others. */
const RECENTLY_CLOSED_COUNT = 3

const renderOrder = (order: OpenOrder): SectionRow => ({
  key: `order-${order.orderId}`,
  content: <OpenOrderItem {...toOpenOrderItem(order)} {...ROW_SPACING} />,
})

const renderClosedOrder = (order: ClosedOrderWithAssets): SectionRow => ({
  key: `closed-order-${order.orderId}`,
  content: <OrdersHistoryItem {...toOrdersHistoryItem(order)} {...ROW_SPACING} isDimmed />,
})

const HISTORY_ROW: SectionRow = {
  key: 'historyMore',
  content: (
    <Layout spacingHorizontal={5} spacingVertical={4}>
      <RecentlyClosedHistoryButton />
    </Layout>
  ),
}

/** The open orders, those of this market first. */
const useOpenOrderRows = (): readonly SectionRow[] => {
  const { t } = useTranslation()
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useMarketParams()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const ownOrders = useParameterizedSelector(openOrdersOfBaseQuoteInstrument, { base, quote, instrument })
  const otherOrders = useParameterizedSelector(openOrdersOfNotBaseQuoteInstrumentSelector, {
    base,
    quote,
    instrument,
  })
  const showsOnlyThis = useSelector(showOnlyOrdersForThisMarketSelector)
  const isOpening = useNavigationTransition() !== 'end'
  const { lacks, isLoading } = useSelector(openOrdersCountSelector)
  const store = useStore<RootState>()
  const { navigate } = useNavigation()
  const showAll = useConstCallback(() => navigate(Routes.OpenOrdersModal))

  return useMemo(() => {
    const shown = [...ownOrders, ...(showsOnlyThis ? [] : otherOrders)].slice(0, MAX_ITEM_DISPLAY_COUNT)
    const hasMore = ownOrders.length + otherOrders.length > shown.length
    const isEmpty = !isOpening && !isLoading && lacks.length === 0 && shown.length === 0
    const menu = isSignedIn && (
      <OrdersOptionsButton
        base={base}
        quote={quote}
        instrument={instrument}
        openOrdersOfAssetPair={ownOrders}
        otherOpenOrders={otherOrders}
      />
    )
    const emptyText =
      isSignedIn && showsOnlyThis ? 'MarketDetails.emptyState.orders' : 'Trades.Orders.no-open-orders'
    return [
      renderSectionHeader({ title: t('MarketDetails.shared.open'), rightActionButton: menu || undefined }),
      ...(isOpening ? [] : shown.map(renderOrder)),
      ...(isOpening || isLoading ? renderLoading(TradingItemSkeletonLoader, 'open') : []),
      ...lacks.map(source =>
        renderFailure(
          () => void reloadPortfolio(store, [source]),
          t(`tradingActivity.orders.${source}Missing`),
        ),
      ),
      ...(isEmpty ? [renderNothingOwned(t(emptyText))] : []),
      ...(hasMore ? [renderFooter(showAll)] : []),
    ]
  }, [
    t,
    base,
    quote,
    instrument,
    isSignedIn,
    ownOrders,
    otherOrders,
    showsOnlyThis,
    isOpening,
    isLoading,
    lacks,
    store,
    showAll,
  ])
}

/** The orders that were closed last, on any market. */
const useClosedOrderRows = (): readonly SectionRow[] => {
  const { t } = useTranslation()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const { isLoading, isError, refetch, recentlyClosedOrders } = useRecentlyClosedOrders()
  const hasFailed = isError && recentlyClosedOrders.length === 0
  const { areOtherItemsVisible, toggleOtherItemsButton } = useSectionTransactionList({ currentTab: 'orders' })

  return useMemo(() => {
    if (!isSignedIn || (!isLoading && !hasFailed && recentlyClosedOrders.length === 0)) return []
    const header = renderSectionHeader({
      title: t('tradingActivity.orders.recentlyClosedTitle'),
      rightActionButton: toggleOtherItemsButton,
    })
    if (!areOtherItemsVisible) return [header]
    if (isLoading) return [header, ...renderLoading(TradingItemSkeletonLoader, 'closed')]
    if (hasFailed) return [header, renderFailure(refetch)]
    const hasHistory = recentlyClosedOrders.length === RECENTLY_CLOSED_COUNT
    return [header, ...recentlyClosedOrders.map(renderClosedOrder), ...(hasHistory ? [HISTORY_ROW] : [])]
  }, [
    t,
    isSignedIn,
    isLoading,
    hasFailed,
    refetch,
    recentlyClosedOrders,
    areOtherItemsVisible,
    toggleOtherItemsButton,
  ])
}

export const OpenOrders = (props: SectionProps) => {
  const openRows = useOpenOrderRows()
  const closedRows = useClosedOrderRows()
  useSectionRows(
    props,
    useMemo(() => [...openRows, ...closedRows], [openRows, closedRows]),
  )
  return null
}
