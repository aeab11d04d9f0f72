import type { SchedulerLike } from 'rxjs'
import { getWithdrawalStatus } from '@veltra/api/operations/withdrawals'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { loadWithdrawalStatuses, setWithdrawalStatuses } from './actions'

/** The requests that the effects send. */
interface WithdrawalClient {
  getWithdrawalStatus: typeof getWithdrawalStatus
}

export const createWithdrawalEffects = (
  client: WithdrawalClient,
  scheduler?: SchedulerLike,
): readonly Effect[] => [
  createLoadingStateEpic(
    loadWithdrawalStatuses,
    ({ payload: { asset } }) => client.getWithdrawalStatus({ query: { asset } }),
    ({ data }) => setWithdrawalStatuses(data.result ?? []),
    { timeout: 30_000, cancelStream: filterSignOutAction, scheduler },
  ),
]

export const withdrawalEffects = createWithdrawalEffects({ getWithdrawalStatus })
