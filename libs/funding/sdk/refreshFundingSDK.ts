import { ignoreElements, tap } from 'rxjs'
import { queryClient } from '@veltra/api/queryClient'
import { ofType, type ActionSource, type Effect } from '@veltra/framework/effects'
import { createWithdrawalFailed, createWithdrawalSucceeded } from '../withdrawals/actions'

const FAMILIES: readonly unknown[] = ['deposits', 'withdrawals']

/** To be called once money has moved: limits are used up, addresses may count as used. */
export const invalidateFundingSDK = () =>
  queryClient.invalidateQueries({ predicate: ({ queryKey }) => FAMILIES.includes(queryKey[1]) })

/** A withdrawal that has failed may still have gone out. */
export const refreshFundingSDK$: Effect = action$ =>
  action$.pipe(
    ofType<ActionSource>(createWithdrawalSucceeded, createWithdrawalFailed),
    tap(() => void invalidateFundingSDK()),
    ignoreElements(),
  )
