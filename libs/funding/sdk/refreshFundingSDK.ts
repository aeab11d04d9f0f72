import { filter, ignoreElements, merge, tap } from 'rxjs'
import { ofType, type ActionSource, type Effect } from '@veltra/framework/effects'
import { removeLoadingAction } from '@veltra/framework/loading'
import { executePlaidUSDepositFailed, executePlaidUSDepositSuccess } from '../plaidUS/actions'
import {
  createWithdrawalAddress,
  createWithdrawalFailed,
  createWithdrawalSucceeded,
  deleteWithdrawalAddress,
  updateWithdrawalAddress,
} from '../withdrawals/actions'
import { invalidateFundingSDK } from './invalidateFundingSDK'

const CHANGES_OF_ADDRESSES: readonly string[] = [
  createWithdrawalAddress.type,
  updateWithdrawalAddress.type,
  deleteWithdrawalAddress.type,
]

/** What has failed may still have happened. */
export const refreshFundingSDK$: Effect = action$ =>
  merge(
    action$.pipe(
      ofType<ActionSource>(
        createWithdrawalSucceeded,
        createWithdrawalFailed,
        executePlaidUSDepositSuccess,
        executePlaidUSDepositFailed,
      ),
    ),
    action$.pipe(
      ofType(removeLoadingAction),
      filter(({ payload }) => CHANGES_OF_ADDRESSES.includes(payload.type)),
    ),
  ).pipe(
    tap(() => void invalidateFundingSDK()),
    ignoreElements(),
  )
