import { createSelector } from 'reselect'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { fetchPositionsHistory, loadMorePositionsHistory } from './actions'
import { sortPositions } from './closedPosition'

export const rawPositionsHistorySelector = ({ positionsHistory }: RootState) => positionsHistory.items
/** Newest first; null until they have loaded. */
export const positionsHistorySelector = createSelector(
  [rawPositionsHistorySelector],
  items => items && sortPositions(items),
)
export const groupedPositionsHistorySelector = ({ positionsHistory }: RootState) =>
  positionsHistory.groupedItems
export const totalPositionsHistoryCountSelector = ({ positionsHistory }: RootState) => positionsHistory.count
export const fetchedPositionsHistoryCount = (state: RootState) =>
  rawPositionsHistorySelector(state)?.length ?? 0
export const isPositionsHistoryLoadingInitiallySelector = (state: RootState) =>
  rawPositionsHistorySelector(state) === null
export const hasMorePositionsHistorySelector = (state: RootState) =>
  isPositionsHistoryLoadingInitiallySelector(state) ||
  fetchedPositionsHistoryCount(state) < totalPositionsHistoryCountSelector(state)

export const isLoadMorePositionsHistoryLoadingSelector = createLoadingSelector(loadMorePositionsHistory)
const isFetching = createLoadingSelector(fetchPositionsHistory)
export const isPositionsHistoryRefetching = (state: RootState) =>
  !isPositionsHistoryLoadingInitiallySelector(state) && isFetching(state)

export const singlePositionSelector = (state: RootState, { positionId }: { positionId: string }) =>
  rawPositionsHistorySelector(state)?.find(({ transaction_id }) => transaction_id === positionId)
