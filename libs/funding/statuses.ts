import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import { setAuthenticated } from '@veltra/authentication/auth'
import { createReducer } from '@veltra/framework/createReducer'
import type { RootState } from '@veltra/framework/state'
import { setDepositStatuses, setWithdrawalStatuses } from './actions'

interface DepositState {
  /** The latest of the asset that was asked for last, or of all; absent until they have loaded. */
  readonly depositStatuses?: readonly DepositStatus[]
}
interface WithdrawalState {
  /** The latest of the asset that was asked for last, or of all; absent until they have loaded. */
  readonly withdrawalStatuses?: readonly WithdrawalStatus[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    deposit: DepositState
    withdrawal: WithdrawalState
  }
}

const NOTHING = Object.freeze({})

export const depositReducer = createReducer<DepositState>(NOTHING, on => [
  on(setDepositStatuses, (state, { payload }) => ({ ...state, depositStatuses: payload.statuses })),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : NOTHING)),
])

export const withdrawalReducer = createReducer<WithdrawalState>(NOTHING, on => [
  on(setWithdrawalStatuses, (state, { payload }) => ({ ...state, withdrawalStatuses: payload.statuses })),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : NOTHING)),
])

export const depositStatusesSelector = ({ deposit }: RootState) => deposit.depositStatuses
export const withdrawalStatusesSelector = ({ withdrawal }: RootState) => withdrawal.withdrawalStatuses
