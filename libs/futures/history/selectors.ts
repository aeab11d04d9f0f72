import { groupBy, orderBy } from 'es-toolkit/array'
import { createSelector } from 'reselect'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createLoadingSelector } from '@veltra/framework/loading'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import { futuresTradesSelector } from '../slice/orders'
import { isLatestEvent, type FuturesHistoryOrder } from '../symbols/orderHistory'
import type { FuturesTrade } from '../symbols/records'
import { toFuturesOutcome } from '../trading/outcome'
import * as actions from './actions'
import type { AccountLogPages, OrdersHistoryGroup } from './state'

interface OfOrder {
  orderId?: string
}

export const futuresOrdersHistorySelector = ({ futuresHistory }: RootState) => futuresHistory.orders
export const groupedFuturesOrdersHistorySelector = ({
  futuresHistory,
}: RootState): readonly OrdersHistoryGroup[] => futuresHistory.groupedOrders ?? EMPTY_ARRAY

const getLastTime = (trades: readonly FuturesTrade[]) =>
  Math.max(...trades.map(({ time }) => Math.round(Number(time) * 1000)))

/** The venue's history tells of a filled order only when it was placed or changed. When it was filled, its trades tell. */
const timedOrdersSelector = createSelector(
  [futuresOrdersHistorySelector, futuresTradesSelector],
  (orders, trades) => {
    const tradesById = groupBy(trades, ({ order_transaction_id }) => order_transaction_id)
    const timed = orders?.map(order => {
      const own = tradesById[order.uid]
      const isFilled = own && isLatestEvent(order, orders) && toFuturesOutcome(order, own).rest === 'none'
      return isFilled ? { ...order, timestamp: getLastTime(own) } : order
    })
    return timed && orderBy(timed, ['timestamp'], ['desc'])
  },
)

/** Without the events of markets that are no longer listed. */
export const futuresOrdersHistoryWithInstrumentSelector = createSelector(
  [timedOrdersSelector, mapFuturesInstrumentsSelector],
  (orders, instruments): readonly FuturesHistoryOrder[] =>
    orders?.filter(({ tradeable }) => tradeable in instruments) ?? EMPTY_ARRAY,
)

export const isFuturesOrdersHistoryLoadingInitially = (state: RootState) =>
  futuresOrdersHistorySelector(state) === null
export const isFuturesOrdersHistoryLoadingSelector = createLoadingSelector(actions.fetchFuturesOrdersHistory)
export const isLoadMoreFutureOrdersHistoryLoadingSelector = createLoadingSelector(
  actions.loadMoreFuturesOrdersHistory,
)
export const hasMoreFuturesOrdersHistorySelector = ({ futuresHistory }: RootState) =>
  !!futuresHistory.lastContinuationToken

export const getOrderIdFromParams = (_state: RootState, { orderId }: OfOrder) => orderId
export const futuresHistoricalOrderSelector = createCachedSelector(
  ({ orderId = '' }: OfOrder) => orderId,
  ({ orderId }) =>
    createSelector([timedOrdersSelector], orders =>
      orderId ? orders?.find(({ id }) => id === orderId) : undefined,
    ),
)

const NOT_LOADED: AccountLogPages = Object.freeze({ logs: EMPTY_ARRAY, canLoadMore: true })

export const futuresAccountLogSelector = (
  { futuresHistory }: RootState,
  { assetName }: { assetName: string },
) => futuresHistory.accountLog[assetName] ?? NOT_LOADED
export const isLoadingFuturesLog = createLoadingSelector(actions.fetchFuturesAccountLog)
export const isLoadingMoreFuturesLog = createLoadingSelector(actions.loadMoreFuturesAccountLog)
export const futuresHistoryTypeFilterSelector = ({ futuresHistory }: RootState) =>
  futuresHistory.historyTypeFilter
export const futuresHistoryFilterCountSelector = (state: RootState) =>
  futuresHistoryTypeFilterSelector(state) ? 1 : 0
