/*
 * Loads the list of flows and decides when it has to be loaded again. The effects work together
 * through actions: flags, the profile, a pause or a refusal lead to getKycFlows, createFlowsEffect
 * answers that with setKycFlows or the status 'ERROR', and createRetryFlowsEffect watches both
 * outcomes to ask again after a failure. The load and the retry share lastFailure, which has to be
 * written before the error status goes out.
 */
import { pick } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import {
  asyncScheduler,
  catchError,
  concat,
  concatMap,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  finalize,
  interval,
  map,
  merge,
  of,
  scan,
  Subject,
  switchMap,
  takeUntil,
  tap,
  throttle,
  timeout,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { getKycFlows, type KycFlowRecord } from '@veltra/api/operations/kyc'
import { whenSettled } from '@veltra/api/whenSettled'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { recordError } from '@veltra/app-shared/recordError'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer, respectPause } from '@veltra/framework/retryTimer'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { getAppState } from '@veltra/platform/appState'
import { loadAccountProfile, setAccountProfile } from '@veltra/user-account/actions'
import { kycFlowEnabledSelector } from '../state/flagSelectors'
import * as actions from '../state/kycFlowActions'
import { kycFlowLoadedSelector } from '../state/kycFlowSelectors'
import { kycTradingStateSelector } from '../ukFinProm/tradingState'
import { convertKYCFlow, generateFlowHash } from './convertKYCFlow'
import { filterEnabledFlows } from './filterEnabledFlows'
import { loadFlows } from './loadFlows'

/**
 * A missing result counts as an empty list. State is passed in rather than captured, so the caller
 * decides which moment the flags and known flows are taken from.
 */
export const handleGetKycFlowsData = (
  { result }: { result?: readonly KycFlowRecord[] },
  state: RootState,
) => {
  const { knownFlows } = state.onboarding.kycFlow
  // Screens keep what they have drawn of flows that are still the same.
  const toFlow = (record: KycFlowRecord) => knownFlows[generateFlowHash(record)] ?? convertKYCFlow(record)
  // Filtering works on the raw records and comes first, so nothing is converted that would be
  // dropped anyway.
  return actions.setKycFlows(filterEnabledFlows(result ?? [], state).map(toFlow))
}

/** It may say how long to wait before the next try. */
let lastFailure: unknown

/** Between two looks whether the list knows by now what the user has answered. */
const PAUSE_IN_MS = 1000

/**
 * A load that runs is let finish, and whoever has asked meanwhile gets one more: a screen that asks every two seconds would
 * else never see a slow answer. Until the last one is there, and knows what the user has answered, the flows count as loading.
 */
export const createFlowsEffect =
  (requestFlows = getKycFlows, scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) => {
    // Ends the throttle below. It fires from finalize, so after a failure too; otherwise one
    // failed load would hold back all later requests.
    const done$ = new Subject<void>()
    // The number of the latest request, set before throttle can hold that request back. With
    // requests 0 to 3 made during one load, load 0 sees 3 here and knows that it isn't the last.
    let newest = 0

    // Emits rather than throws, whatever happens, because an error that got through would end the
    // whole effect. When the list is outdated, the load stays open during the pause, and the
    // request it then makes is the one throttle lets through next.
    const load = (request: number) =>
      defer(() => loadFlows(requestFlows)).pipe(
        timeout(20_000),
        concatMap(({ result, isOutdated }) => {
          // State is read when the answer arrives, not when it was asked for, so flags that
          // changed in between count.
          const answer = handleGetKycFlowsData({ result }, state$.value)
          // The flows are shown in either case. 'LOADING' has to come after them, since setting
          // the flows marks the load as successful.
          const isLast = !isOutdated && request === newest
          return concat(
            isLast ? of(answer) : of(answer, actions.setGetKycFlowsActionStatus('LOADING')),
            isOutdated ? timer(PAUSE_IN_MS, scheduler).pipe(map(() => actions.getKycFlows())) : EMPTY,
          )
        }),
        catchError((error: unknown) => {
          // An ended session is neither reported nor turned into 'ERROR', so no retry follows from
          // it.
          if (error instanceof SessionEnded) return EMPTY
          recordError(error)
          lastFailure = error
          return of(actions.setGetKycFlowsActionStatus('ERROR'))
        }),
        finalize(() => done$.next()),
      )

    // Requests made while signed out are dropped before they get a number, so they can't make a
    // running load look outdated. Of those that arrive during a load, throttle keeps just the
    // latest.
    return action$.pipe(
      ofType(actions.getKycFlows),
      filter(() => isAuthenticatedSelector(state$.value)),
      map((_action, request) => request),
      tap(request => (newest = request)),
      throttle(() => done$, { leading: true, trailing: true }),
      concatMap(load),
    )
  }

/**
 * The first failure waits 5 seconds, the second 10, and no wait of its own exceeds 60.
 */
const getDelay = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 })

/** Without the flows nobody can go on with their verification. */
export const createRetryFlowsEffect =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  action$ => {
    const answers$ = action$.pipe(
      ofType(actions.setKycFlows),
      map(() => true),
    )
    const failures$ = action$.pipe(
      ofType(actions.setGetKycFlowsActionStatus),
      filter(({ payload }) => payload.status === 'ERROR'),
      map(() => false),
    )
    // A request from elsewhere makes the waiting one needless, and so does signing out. The count
    // of failures stays as it is.
    const isAskedAgain$ = merge(action$.pipe(ofType(actions.getKycFlows)), filterSignOutAction(action$))
    // Counts failures in a row: two errors, an answer and another error give 1, 2, 0, 1. The 0
    // also matters to switchMap, which drops a timer that still waits.
    return merge(answers$, failures$).pipe(
      scan((failures, isAnswer) => (isAnswer ? 0 : failures + 1), 0),
      switchMap(failures =>
        failures > 0
          ? timer(respectPause(getDelay(failures), lastFailure), scheduler).pipe(takeUntil(isAskedAgain$))
          : EMPTY,
      ),
      map(() => actions.getKycFlows()),
    )
  }

/**
 * Other flags may change without a new load, because only these are compared.
 */
const FLAGS = [
  'kycFlowEnabled',
  'bviFlowsEnabled',
  'qulFlowsEnabled',
  'qenFlowsEnabled',
  'ukFinPromFlowsEnabled',
  'europeTermsOfServiceEnabled',
  'globalTermsOfServiceEnabled',
] as const

const mayLoad = (state: RootState) => isAuthenticatedSelector(state) && kycFlowEnabledSelector(state)

export const getKycFlowsOnFeatureFlagsLoad$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setFeatureFlags),
    map(({ payload }) => pick(payload.featureFlags as Record<string, unknown>, [...FLAGS])),
    distinctUntilChanged(isEqual),
    filter(() => mayLoad(state$.value)),
    map(() => actions.getKycFlows()),
  )

/**
 * Once the flows are loaded, further changes to the profile don't ask again, unlike
 * loadAccountProfile below, which does each time.
 */
export const getKycFlowsOnProfileSet$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setAccountProfile),
    filter(() => mayLoad(state$.value) && !kycFlowLoadedSelector(state$.value)),
    map(() => actions.getKycFlows()),
  )

const getKycFlowsOnProfileLoad$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(loadAccountProfile),
    filter(() => mayLoad(state$.value)),
    map(() => actions.getKycFlows()),
  )

const CHECK_INTERVAL_IN_MS = 10 * 60_000

/** Who has used up their tries may answer again after a pause. The exchange doesn't tell when it ends. */
export const createPauseEffect =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) => {
    // Without distinctUntilChanged each change of state would restart the interval, and ten quiet
    // minutes might never come. Ticks while the app is in the background are lost, not made up
    // for.
    const checks$ = state$.pipe(
      map(state => kycTradingStateSelector(state) === 'locked'),
      distinctUntilChanged(),
      switchMap(isLocked => (isLocked ? interval(CHECK_INTERVAL_IN_MS, scheduler) : EMPTY)),
      filter(() => getAppState() === 'active'),
    )
    return merge(action$.pipe(ofType(actions.coolOffPeriodEnded)), checks$).pipe(
      filter(() => mayLoad(state$.value)),
      map(() => actions.getKycFlows()),
    )
  }

/** A failed try may leave fewer of them, which the list tells later. */
const getKycFlowsAfterRefusal$: Effect = action$ =>
  action$.pipe(
    ofType(actions.setSubmitKycFlowResult),
    filter(({ payload }) => payload.result === 'FAIL'),
    whenSettled(),
    map(() => actions.getKycFlows()),
  )

export const flowsEffects: readonly Effect[] = [
  createFlowsEffect(),
  createRetryFlowsEffect(),
  createPauseEffect(),
  getKycFlowsOnFeatureFlagsLoad$,
  getKycFlowsOnProfileSet$,
  getKycFlowsOnProfileLoad$,
  getKycFlowsAfterRefusal$,
]
