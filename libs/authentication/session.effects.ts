/*
 * Ties the session to the rest of the app. A sign-in names the user to the fraud detection; a
 * sign-out or a cancelled sign-in takes the name back, clears the session and then sends
 * sessionLeft, even if the clearing failed. Returning to the app and a changed CSRF value both
 * send extendSession, whose effect decides whether the exchange is asked.
 */
import { distinctUntilChanged, filter, ignoreElements, map, merge, mergeMap, tap } from 'rxjs'
import { appStateChanged } from '@veltra/app-shared/appShared'
import { recordError } from '@veltra/app-shared/recordError'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect, type StateStream } from '@veltra/framework/effects'
import { fraudDetection } from '@veltra/platform/fraudDetection'
import { csrfAuthSelector, filterSignOutAction, sessionLastExtendedSelector } from './auth'
import {
  cancelLogin,
  extendSession,
  extendSessionSuccess,
  sessionLeft,
  setAuthenticated,
} from './authActions'
import { sessionService } from './sessionService'

const ONE_DAY_IN_MS = 86_400_000

const csrfAuthChanges = (state$: StateStream) => state$.pipe(map(csrfAuthSelector), distinctUntilChanged())

/** The fraud detection knows whom it watches. */
export const authenticated$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setAuthenticated),
    filter(({ payload }) => payload.authenticated),
    tap(({ payload }) => {
      // The action's own fdtId goes before the one in the state. With neither, no user is set.
      const fdtId = payload.fdtId ?? state$.value.auth.fdtId
      if (fdtId) fraudDetection.setUserId(`sift:${fdtId}`)
    }),
    ignoreElements(),
  )

/** A sign-in that the user has left may have its session already. */
export const unauthenticated$: Effect = action$ =>
  merge(filterSignOutAction(action$), action$.pipe(ofType(cancelLogin))).pipe(
    tap(() => fraudDetection.unsetUserId()),
    mergeMap(() => sessionService.clearSession().catch(recordError)),
    map(() => sessionLeft()),
  )

export const extendSession$ = createLoadingStateEpic(
  extendSession,
  () => sessionService.extendSession(),
  () => extendSessionSuccess(Date.now()),
  {
    // A session without a recorded time counts as extended at 0, so it is extended at once.
    filter: (_action, state) =>
      !!csrfAuthSelector(state) && (sessionLastExtendedSelector(state) ?? 0) < Date.now() - ONE_DAY_IN_MS,
  },
)

export const extendSessionOnAppActive$: Effect = action$ =>
  action$.pipe(
    ofType(appStateChanged),
    filter(({ payload }) => payload.appState === 'active'),
    map(() => extendSession()),
  )

/**
 * The first value passes too, even when there is no CSRF value yet; the filter of extendSession$
 * stops that one.
 */
export const extendSessionOnRestore$: Effect = (_action$, state$) =>
  csrfAuthChanges(state$).pipe(map(() => extendSession()))
