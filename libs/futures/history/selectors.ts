import { createSelector } from 'reselect'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createLoadingSelector } from '@veltra/framework/loading'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import type { FuturesHistoryOrder } from '../symbols/orderHistory'
import * as actions from './actions'
import type { AccountLogPages, OrdersHistoryGroup } from './state'

interface OfOrder {
  orderId?: string
}

export const futuresOrdersHistorySelector = ({ futuresHistory }: RootState) => futuresHistory.orders
export const groupedFuturesOrdersHistorySelector = ({
  futuresHistory,
}: RootState): readonly OrdersHistoryGroup[] => futuresHistory.groupedOrders ?? EMPTY_ARRAY

/** Without the events of markets that are no longer listed. */
export const futuresOrdersHistoryWithInstrumentSelector = createSelector(
  [futuresOrdersHistorySelector, mapFuturesInstrumentsSelector],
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
    createSelector([futuresOrdersHistorySelector], orders =>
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
