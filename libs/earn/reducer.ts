import type { EarnAllocationsList, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import * as actions from './actions'

export interface EarnState {
  /** Null until they have loaded. */
  readonly earnStrategies: readonly EarnStrategy[] | null
  readonly earnAllocations: EarnAllocationsList | null
  /** By the type of the action whose request has failed. */
  readonly errors: Readonly<Record<string, actions.EarnError | null>>
  /** True once the exchange has accepted the request. */
  readonly allocateStrategyResult?: boolean
  readonly deallocateStrategyResult?: boolean
  /** False once the exchange has carried it out. */
  readonly allocateStrategyStatusPending?: boolean
  readonly deallocateStrategyStatusPending?: boolean
}

declare module '@veltra/framework/state' {
  interface RootState {
    earn: EarnState
  }
}

const INITIAL_STATE: EarnState = Object.freeze({ earnStrategies: null, earnAllocations: null, errors: {} })

export const earnReducer = createReducer<EarnState>(INITIAL_STATE, on => [
  on(actions.earnSetListStrategies, (state, { payload }) => ({ ...state, earnStrategies: payload.items })),
  on(actions.earnSetAllocations, storePayload),
  on(actions.earnSetError, (state, { payload: { action, error } }) => ({
    ...state,
    errors: { ...state.errors, [action]: error },
  })),
  on(actions.earnClearErrors, state => ({ ...state, errors: {} })),
  on(actions.earnSetAllocateStrategyResult, (state, { payload }) => ({
    ...state,
    allocateStrategyResult: payload.result,
  })),
  on(actions.earnSetAllocateStrategyStatusPending, (state, { payload }) => ({
    ...state,
    allocateStrategyStatusPending: payload.pending,
  })),
  on(actions.earnSetDeallocateStrategyResult, (state, { payload }) => ({
    ...state,
    deallocateStrategyResult: payload.result,
  })),
  on(actions.earnSetDeallocateStrategyStatusPending, (state, { payload }) => ({
    ...state,
    deallocateStrategyStatusPending: payload.pending,
  })),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : INITIAL_STATE)),
])
