import { concat, first, ignoreElements, of } from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { ofType, type ActionSource } from '@veltra/framework/effects'
import { loadWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { setWithdrawalConfig } from '@veltra/funding/withdrawals/configuration'

/** A withdrawal counts as done once the balances show it. The feed may tell them first, and then the answer is dropped. */
export const initWithdrawalConfig = () =>
  setWithdrawalConfig({
    afterWithdrawalCreated$: (action$, _state$, asset) =>
      concat(
        of(BalancesActions.fetch(), loadWithdrawalStatuses(asset)),
        action$.pipe(
          ofType<ActionSource>(
            BalancesActions.store,
            BalancesActions.updateBalances,
            BalancesActions.fetchError,
          ),
          first(),
          ignoreElements(),
        ),
      ),
  })
