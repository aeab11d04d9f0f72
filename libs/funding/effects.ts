import type { SchedulerLike } from 'rxjs'
import { listDepositStatus } from '@veltra/api/operations/deposits'
import { getWithdrawalStatus } from '@veltra/api/operations/withdrawals'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import {
  loadDepositStatuses,
  loadWithdrawalStatuses,
  setDepositStatuses,
  setWithdrawalStatuses,
} from './actions'

/** The requests that the effects send. */
interface FundingClient {
  listDepositStatus: typeof listDepositStatus
  getWithdrawalStatus: typeof getWithdrawalStatus
}

const LATEST = 20

/** What is known of the transfers stays when a load fails. */
export const createFundingEffects = (client: FundingClient, scheduler?: SchedulerLike): readonly Effect[] => {
  const options = { timeout: 30_000, cancelStream: filterSignOutAction, scheduler }
  return [
    createLoadingStateEpic(
      loadDepositStatuses,
      ({ payload: { asset } }) => client.listDepositStatus({ query: { asset, limit: LATEST } }),
      // An address that was asked for is told of as a deposit of nothing.
      ({ data }) => setDepositStatuses((data.result ?? []).filter(({ amount }) => Number(amount) > 0)),
      options,
    ),
    createLoadingStateEpic(
      loadWithdrawalStatuses,
      ({ payload: { asset } }) => client.getWithdrawalStatus({ query: { asset } }),
      ({ data }) => setWithdrawalStatuses(data.result ?? []),
      options,
    ),
  ]
}

export const fundingEffects = createFundingEffects({ listDepositStatus, getWithdrawalStatus })
