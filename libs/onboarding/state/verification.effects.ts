import {
  asyncScheduler,
  catchError,
  defer,
  EMPTY,
  forkJoin,
  from,
  merge,
  mergeMap,
  observeOn,
  of,
  switchMap,
  take,
  takeUntil,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { TierBucket } from '@veltra/api/enumerations'
import { readProfile } from '@veltra/api/operations/account'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type ActionSource, type Effect } from '@veltra/framework/effects'
import { respectPause } from '@veltra/framework/retryTimer'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import {
  loadAccountProfile,
  loadAccountSettings,
  setAccountProfile,
  setAccountSettings,
} from '@veltra/user-account/actions'
import { accountProfileLoadedSelector, accountSettingsLoadedSelector } from '@veltra/user-account/identity'
import { tierBucketSelector } from '@veltra/user-account/selectors'
import { allDocumentsHasFailed, hasInvalidOrFailedDocuments } from '../documents/review'
import { verificationDocumentsSelector } from './documentSelectors'
import {
  isExpressApplicantSelector,
  isFullyVerifiedSelector,
  isUndecidedTier,
  tier2CompleteSelector,
} from './tierSelectors'
import * as actions from './verificationActions'

const POLL_DELAY_IN_MS = 31_000

interface Poll {
  check: typeof actions.checkExpressVerificationStatus | typeof actions.checkStarterVerificationStatus
  setPending: (isPending: boolean) => Action
}

const POLLS: Readonly<Record<'express' | 'starter', Poll>> = {
  express: {
    check: actions.checkExpressVerificationStatus,
    setPending: actions.setIsExpressVerificationPending,
  },
  starter: {
    check: actions.checkStarterVerificationStatus,
    setPending: actions.setIsStarterVerificationPending,
  },
}

const OUTCOMES: Partial<Record<TierBucket, () => Action>> = {
  [TierBucket.Express]: () => actions.verificationTier2Complete(true),
  [TierBucket.ExpressFailed]: actions.verificationTier2ExpressFailed,
  [TierBucket.Starter]: () => actions.verificationTier2Complete(false, true),
}

/** What ends the wait, by the tier that the exchange has put the user in. It may be another than was hoped for. */
const getOutcome = (bucket: TierBucket | undefined) => {
  if (!bucket || isUndecidedTier(bucket)) return undefined
  return OUTCOMES[bucket]?.() ?? actions.verificationTier2Complete(false)
}

/** Reads the profile again and again, until the exchange has decided. */
const createPoll =
  ({ check, setPending }: Poll, load: typeof readProfile, scheduler: SchedulerLike): Effect =>
  action$ => {
    const signOut$ = filterSignOutAction(action$)
    return action$.pipe(
      ofType(check),
      switchMap(({ payload }) => timer(payload.delay, scheduler).pipe(takeUntil(signOut$))),
      switchMap(() =>
        defer(() => load()).pipe(
          mergeMap(({ data: { result: profile } }) => {
            const outcome = getOutcome(profile.tier_bucket)
            return outcome
              ? [outcome, setAccountProfile(profile), setPending(false)]
              : [setAccountProfile(profile), check(POLL_DELAY_IN_MS)]
          }),
          catchError((error: unknown) =>
            error instanceof SessionEnded ? EMPTY : of(check(respectPause(POLL_DELAY_IN_MS, error))),
          ),
          takeUntil(signOut$),
        ),
      ),
    )
  }

/** The device forgets it at a sign-out. Then the account itself tells of a quick verification. */
const getTarget = (state: RootState): actions.TargetTier | undefined =>
  state.onboarding.persistedOnboarding.targetVerificationTier ??
  (accountSettingsLoadedSelector(state) && isExpressApplicantSelector(state) ? 'express' : undefined)

/** A verification that the user began before a restart or a sign-out still waits for its outcome. */
export const resumeVerification$: Effect = (action$, state$) =>
  action$.pipe(
    ofType<ActionSource>(setAccountProfile, setAccountSettings),
    mergeMap(() => {
      const { verification } = state$.value.onboarding
      const isPending = verification.isExpressVerificationPending || verification.isStarterVerificationPending
      const target = getTarget(state$.value)
      if (isPending || !target || target === 't3') return EMPTY
      // The one of the last visit may be out of date: the exchange has perhaps decided since.
      if (!accountProfileLoadedSelector(state$.value)) return EMPTY
      // Who has to say again who they are waits for nothing.
      if (!tier2CompleteSelector(state$.value) || !isUndecidedTier(tierBucketSelector(state$.value)))
        return EMPTY
      const { setPending, check } = POLLS[target]
      return [setPending(true), check()]
    }),
  )

const judgeDocuments = (state: RootState): Action[] => {
  if (isFullyVerifiedSelector(state)) return [actions.tier3VerificationSuccessful()]
  const documents = verificationDocumentsSelector(state)
  if (allDocumentsHasFailed(documents)) return [actions.verificationTier3Failed()]
  return [
    ...(hasInvalidOrFailedDocuments(documents) ? [actions.verificationTier3Failed()] : []),
    actions.checkTier3VerificationStatus(),
  ]
}

/** Follows the review of the documents until it is over, or its user signs out. */
export const createTier3Effect =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) => {
    const end$ = merge(
      filterSignOutAction(action$),
      action$.pipe(ofType(actions.tier3VerificationSuccessful)),
    )
    const answers$ = forkJoin([
      action$.pipe(ofType(setAccountSettings), take(1)),
      action$.pipe(ofType(setAccountProfile), take(1)),
      action$.pipe(ofType(actions.setDocuments), take(1)),
      // The last answer may have told others already that the review is over.
    ]).pipe(observeOn(scheduler))
    const loads$ = from([loadAccountSettings(), loadAccountProfile(), actions.getDocuments()])
    // Whoever listens first misses no answer.
    const check$ = defer(() =>
      isAuthenticatedSelector(state$.value)
        ? merge(answers$.pipe(mergeMap(() => judgeDocuments(state$.value))), loads$)
        : EMPTY,
    )
    return action$.pipe(
      ofType(actions.checkTier3VerificationStatus),
      switchMap(({ payload }) => timer(payload.delay, scheduler).pipe(takeUntil(end$))),
      switchMap(() => check$.pipe(takeUntil(end$))),
    )
  }

export const createVerificationEffects = (
  load = readProfile,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => [
  createPoll(POLLS.express, load, scheduler),
  createPoll(POLLS.starter, load, scheduler),
  resumeVerification$,
  createTier3Effect(scheduler),
]
