import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import * as actions from './actions'

export interface InteracState {
  /** What the exchange has answered to the last request, each way. */
  readonly createDepositResponse?: actions.InteracAnswer
  readonly createWithdrawalResponse?: actions.InteracAnswer
  /** Of the last request, whichever way it went. */
  readonly error?: ApiErrorCode
}

declare module '@veltra/framework/state' {
  interface RootState {
    interac: InteracState & PersistRecord
  }
}

export const INTERAC_REDUCER_KEY = 'interacReducer'
export const INITIAL_STATE: InteracState = Object.freeze({})

const clearError = (state: InteracState): InteracState => ({ ...state, error: undefined })

const reducer = createReducer<InteracState>(INITIAL_STATE, on => [
  on(actions.createInteracDeposit, clearError),
  on(actions.createInteracDepositSuccess, (state, { payload }) => ({
    ...state,
    createDepositResponse: payload.response,
  })),
  on(actions.createInteracDepositFailed, storePayload),
  on(actions.resetInteracDeposit, state => ({ ...clearError(state), createDepositResponse: undefined })),

  on(actions.createInteracWithdrawal, clearError),
  on(actions.createInteracWithdrawalSuccess, (state, { payload }) => ({
    ...state,
    createWithdrawalResponse: payload.response,
  })),
  on(actions.createInteracWithdrawalFailed, storePayload),
  on(actions.resetInteracWithdrawal, state => ({
    ...clearError(state),
    createWithdrawalResponse: undefined,
  })),
])

/** Nothing of it outlives the run of the app. */
export const interacReducer = persistReducer<InteracState>(
  { key: INTERAC_REDUCER_KEY, whitelist: [], timeout: 0 },
  reducer,
)
