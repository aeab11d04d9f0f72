import type { SchedulerLike } from 'rxjs'
import { listDepositStatus } from '@veltra/api/operations/deposits'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { loadDepositStatuses, setDepositStatuses } from './actions'

/** The requests that the effects send. */
interface DepositClient {
  listDepositStatus: typeof listDepositStatus
}

const LATEST = 20

export const createDepositEffects = (client: DepositClient, scheduler?: SchedulerLike): readonly Effect[] => [
  // What is known stays when the load fails.
  createLoadingStateEpic(
    loadDepositStatuses,
    ({ payload: { asset } }) => client.listDepositStatus({ query: { asset, limit: LATEST } }),
    // An address that was asked for is told of as a deposit of nothing.
    ({ data }) => setDepositStatuses((data.result ?? []).filter(({ amount }) => Number(amount) > 0)),
    { timeout: 30_000, cancelStream: filterSignOutAction, scheduler },
  ),
]

export const depositEffects = createDepositEffects({ listDepositStatus })
