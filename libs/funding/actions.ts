import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import { createAction } from '@veltra/framework/createAction'

/** Skipped when they are loaded already, unless forced. */
export const loadAllDepositMethods = createAction('DEPOSIT/LOAD_ALL_DEPOSIT_METHODS', (force?: boolean) => ({
  force,
}))

/** Of one asset, or of all. */
export const loadDepositStatuses = createAction('DEPOSIT/LOAD_DEPOSIT_STATUSES', (asset?: string) => ({
  asset,
}))
export const loadWithdrawalStatuses = createAction(
  'WITHDRAWAL/LOAD_WITHDRAWAL_STATUSES',
  (asset?: string) => ({ asset }),
)

export const setDepositStatuses = createAction(
  'DEPOSIT/SET_DEPOSIT_STATUSES',
  (statuses: readonly DepositStatus[]) => ({ statuses }),
)
export const setWithdrawalStatuses = createAction(
  'WITHDRAWAL/SET_WITHDRAWAL_STATUSES',
  (statuses: readonly WithdrawalStatus[]) => ({ statuses }),
)
