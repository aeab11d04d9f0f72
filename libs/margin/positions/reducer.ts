import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import { createReducer } from '@veltra/framework/createReducer'
import { isOptional, isText } from '@veltra/framework/kinds'
import { persistReducer } from '@veltra/framework/persist'
import type { OpenPositions } from '@veltra/market-data/openPositions'
import * as actions from './actions'

export interface PositionsState {
  /** By the type of the action whose request has failed. */
  readonly errors: Readonly<Record<string, ApiFailure | null>> | null
  /** Those of each market summed up, by market; null until they have loaded. */
  readonly openBundledPositions: OpenPositions | null
  /** By the id of the trade that opened each; null until they have loaded. */
  readonly openPositions: OpenPositions | null
  readonly selectedSummaryTab: actions.PositionsSummaryTab | null
}

declare module '@veltra/framework/state' {
  interface RootState {
    positions: PositionsState
  }
}

const INITIAL_STATE: PositionsState = Object.freeze({
  errors: null,
  openBundledPositions: null,
  openPositions: null,
  selectedSummaryTab: null,
})

const reducer = createReducer<PositionsState>(INITIAL_STATE, on => [
  on(actions.storeBundledPositions, (state, { payload }) => ({
    ...state,
    openBundledPositions: payload.bundledPositions,
    errors: { ...state.errors, [actions.fetchBundledPositions.type]: null },
  })),
  on(actions.storeOpenPositions, (state, { payload }) => ({ ...state, openPositions: payload.positions })),
  on(actions.setSelectedPositionsSummaryTab, (state, { payload }) => ({
    ...state,
    selectedSummaryTab: payload.tabId,
  })),
  on(actions.positionsSetError, (state, { payload }) => ({
    ...state,
    errors: { ...state.errors, [payload.action]: payload.error },
  })),
  on(actions.positionsClearErrors, state => ({ ...state, errors: {} })),
])

export const positionsReducer = persistReducer<PositionsState>(
  {
    key: 'PositionsReducer',
    whitelist: ['selectedSummaryTab'],
    kinds: { selectedSummaryTab: isOptional(isText) },
  },
  reducer,
)
