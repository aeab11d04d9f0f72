import { createReducer } from '@veltra/framework/createReducer'
import { setGroupedPositionsHistory, setPositionsHistory, setTotalPositionsHistoryCount } from './actions'
import type { ClosedPosition, PositionsHistoryGroup } from './closedPosition'

export interface PositionsHistoryState {
  /** Null until the first answer. */
  readonly items: readonly ClosedPosition[] | null
  readonly groupedItems: readonly PositionsHistoryGroup[]
  /** How many the exchange has in all. */
  readonly count: number
}

declare module '@veltra/framework/state' {
  interface RootState {
    positionsHistory: PositionsHistoryState
  }
}

const INITIAL_STATE: PositionsHistoryState = Object.freeze({
  items: null,
  groupedItems: Object.freeze([]),
  count: 0,
})

export const positionsHistoryReducer = createReducer<PositionsHistoryState>(INITIAL_STATE, on => [
  on(setPositionsHistory, (state, { payload }) => ({ ...state, items: payload.positions })),
  on(setGroupedPositionsHistory, (state, { payload }) => ({
    ...state,
    groupedItems: payload.groupedPosition,
  })),
  on(setTotalPositionsHistoryCount, (state, { payload }) => ({ ...state, count: payload.count })),
])
