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
