import {
  debounceTime,
  distinctUntilChanged,
  EMPTY,
  filter,
  ignoreElements,
  map,
  merge,
  mergeMap,
  pairwise,
  switchMap,
  take,
  tap,
} from 'rxjs'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { setQuote } from '@veltra/app-shared/appShared'
import { trackEvent } from '@veltra/app-shared/tracking'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import { invalidateFundingSDK } from '@veltra/funding/sdk/invalidateFundingSDK'
import { loadAllWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import {
  highPriorityRemediationFlowSelector,
  kycFlowLoadedSelector,
  nonDismissedLegalFlowSelector,
} from '@veltra/onboarding/state/kycFlowSelectors'
import { loadAccountPreferences, updateAccountPreferencesSuccess } from '@veltra/user-account/actions'
import { tierBucketSelector } from '@veltra/user-account/selectors'
import { updateFirstTimeSignInFlow } from '@veltra/app-shared/appState/actions'
import { firstTimeSignInFlowSelector } from '@veltra/app-shared/appState/selectors'

/** What is told in the currency is loaded anew by those who show it. */
export const appCurrencyChange$: Effect = action$ =>
  action$.pipe(
    ofType(setQuote),
    tap(({ payload }) => trackEvent('App Currency Set', { currency: payload.quote })),
    ignoreElements(),
  )

/** At once for the sake of a write that has failed, and once more when the account tells of this one and of other devices. */
export const onAccountPreferencesUpdated$: Effect = action$ => {
  const updates$ = action$.pipe(ofType(updateAccountPreferencesSuccess))
  return merge(updates$, updates$.pipe(debounceTime(SETTLED_AFTER_MS))).pipe(
    map(() => loadAccountPreferences()),
  )
}

const arePromptsOver = (state: RootState) => firstTimeSignInFlowSelector(state) === 'end'

/**
 * A verification that became urgent is shown although the prompts after sign-in are over. Each only once: the prompts may
 * pass over it.
 */
export const onRemediationFlowsUpdated$: Effect = (_action$, state$) =>
  state$.pipe(
    map(state => (kycFlowLoadedSelector(state) ? highPriorityRemediationFlowSelector(state)?.id : undefined)),
    distinctUntilChanged(),
    switchMap(id => (id ? state$.pipe(filter(arePromptsOver), take(1)) : EMPTY)),
    map(state =>
      updateFirstTimeSignInFlow(nonDismissedLegalFlowSelector(state) ? 'kycLegal' : 'kycQuestionnaire'),
    ),
  )

/** Who is verified further may have more ways to deposit and withdraw. */
export const onNewTier$: Effect = (_action$, state$) =>
  state$.pipe(
    map(tierBucketSelector),
    distinctUntilChanged(),
    pairwise(),
    // Each sign-in asks for them anyway.
    filter(([before, now]) => before !== undefined && now !== undefined),
    mergeMap(() => {
      void invalidateFundingSDK()
      return [loadAllDepositMethods(true), loadAllWithdrawalMethods(true)]
    }),
  )
