import type { TradesQuery } from '@veltra/api/operations/trades'
import { createAction } from '@veltra/framework/createAction'
import type { ClosedPosition, PositionsHistoryGroup } from './closedPosition'

export const fetchPositionsHistory = createAction(
  'API/POSITIONS_HISTORY/FETCH',
  (params?: Partial<TradesQuery>) => ({ params }),
)
export const refetchPositionsHistory = createAction('API/POSITIONS_HISTORY/REFETCH')
export const loadMorePositionsHistory = createAction('API/POSITIONS_HISTORY/FETCH_MORE')
export const setPositionsHistory = createAction(
  'API/POSITIONS_HISTORY/SET',
  (positions: readonly ClosedPosition[]) => ({ positions }),
)
/** How many the exchange has in all. */
export const setTotalPositionsHistoryCount = createAction(
  'API/POSITIONS_HISTORY/SET_COUNT',
  (count: number) => ({ count }),
)
export const setGroupedPositionsHistory = createAction(
  'API/POSITIONS_HISTORY/SET_GROUPED',
  (groupedPosition: readonly PositionsHistoryGroup[]) => ({ groupedPosition }),
)
