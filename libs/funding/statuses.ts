import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** Absent until they have loaded. */
export const depositStatusesSelector: Selector<readonly DepositStatus[] | undefined> = toCome(
  'Where the deposits stand',
  () => undefined,
)
/** Absent until they have loaded. */
export const withdrawalStatusesSelector: Selector<readonly WithdrawalStatus[] | undefined> = toCome(
  'Where the withdrawals stand',
  () => undefined,
)
