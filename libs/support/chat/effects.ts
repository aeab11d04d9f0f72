/*
 * Turns store actions into calls on the chat service. A background trigger and the openZendesk
 * action both initialise the service and then request a token; once the token is set, the user is
 * logged in. Whether the chat then opens depends on zendeskOpeningSelector, so one path serves
 * both. Failed requests and logins end in setZendeskError, which brings up a dialog only during an
 * opening. A session change logs the user out and ends pending openings.
 */
import { isEqual } from 'es-toolkit/predicate'
import {
  asyncScheduler,
  catchError,
  combineLatest,
  concat,
  concatMap,
  debounceTime,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  retry,
  switchMap,
  takeUntil,
  tap,
  timeout,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { getZendeskJwt } from '@veltra/api/operations/zendesk'
import { appStateChanged, connectionStatusChanged } from '@veltra/app-shared/appShared/actions'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared/selectors'
import {
  authenticatedSelector,
  csrfAuthSelector,
  filterSignOutAction,
  setAuthenticated,
  setCsrfAuth,
} from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { respectPause } from '@veltra/framework/retryTimer'
import { sessionChange$ } from '@veltra/framework/session'
import * as actions from './actions'
import { checkChatToken } from './checkChatToken'
import { inAppSupportModuleConfig } from './inAppSupportModule'
import { reportChatFailure } from './reportChatFailure'
import { zendeskOpeningSelector } from './selectors'
import { showOpeningFailed } from './showOpeningFailed'

const INITIALIZE_TIMEOUT_IN_MS = 5000
/**
 * Covers one login attempt and, during an opening, the wait before the chat shows.
 */
const LOGIN_TIMEOUT_IN_MS = 5000
/** The chat needs a moment to know the user. */
const SHOW_AFTER_MS = 200
/**
 * Retries come on top of the first attempt, so there are up to three.
 */
const RETRIES = { count: 2, delayInMs: 1000 }

/**
 * Looked up at each use, because the effects at the end are created on import, when the module may
 * not be configured yet.
 */
const getService = () => inAppSupportModuleConfig('zendeskMessagingService')

/** Has the user known to the support desk, whose answers are then counted, and opens the chat. */
export const createInAppSupportEffects = (
  client: { getZendeskJwt: typeof getZendeskJwt },
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => {
  // The defer reads initialized for each request, so a ready service answers at once. A timeout or
  // an error becomes false, since an error let through would end the effect that asked.
  const initZendesk = () =>
    defer(() => (getService().initialized ? of(true) : getService().initialize())).pipe(
      timeout({ each: INITIALIZE_TIMEOUT_IN_MS, scheduler }),
      catchError(() => of(false)),
    )

  const getZendeskJWT$: Effect = action$ =>
    action$.pipe(
      ofType(actions.getZendeskJWT),
      map(({ payload }) => actions.loadZendeskJWT(payload.app)),
    )

  const loadZendeskJWT$ = createLoadingStateEpic(
    actions.loadZendeskJWT,
    async ({ payload: { app } }, _state, signal) => {
      const { data } = await client.getZendeskJwt({ query: { app }, options: { signal } })
      const jwt = data?.result.jwt
      if (!jwt) throw new Error('Can not obtain a JWT Token from the backend')
      // Throws when the claims can't be parsed, so such a token is never returned; one close to
      // its expiry is reported but still used.
      checkChatToken(jwt)
      return jwt
    },
    jwt => actions.setZendeskJWT(jwt),
    {
      filter: (_action, state) => !!csrfAuthSelector(state),
      cancelStream: filterSignOutAction,
      timeout: 7000,
      retries: RETRIES.count,
      retryDelay: RETRIES.delayInMs,
      onCatchError: error => {
        reportChatFailure('loadZendeskJWT$', error)
        // The empty token makes the login effect's switchMap drop a login still running with an
        // older one. The error follows and ends an opening.
        return [actions.setZendeskJWT(), actions.setZendeskError(String(error))]
      },
      scheduler,
    },
  )

  const loginUserInBackground$: Effect = (action$, state$) => {
    const trigger$ = merge(
      action$.pipe(
        ofType(setCsrfAuth),
        filter(({ payload }) => !!payload.csrfAuth),
      ),
      action$.pipe(
        ofType(appStateChanged),
        filter(({ payload }) => payload.appState === 'active'),
      ),
      action$.pipe(
        ofType(connectionStatusChanged),
        filter(({ payload }) => payload.status === 'CONNECTED'),
      ),
      action$.pipe(ofType(setAuthenticated)),
    )
    // Each state gives a new array, so the comparison has to be by content; by reference, every
    // state change would restart the debounce below.
    const conditions$ = state$.pipe(
      map(state => [
        inAppSupportModuleConfig('enabledSelector')(state),
        !!csrfAuthSelector(state),
        appConnectionStatusSelector(state) === 'CONNECTED',
        authenticatedSelector(state),
      ]),
      distinctUntilChanged(isEqual),
    )
    // A trigger that comes too early isn't lost: combineLatest keeps it until the conditions
    // change. Events at 0 and 500 ms give one pass at 1500 ms. When a condition fails, EMPTY also
    // replaces an initialisation still under way.
    return combineLatest([trigger$, conditions$]).pipe(
      debounceTime(1000, scheduler),
      switchMap(([, conditions]) => (conditions.every(Boolean) ? initZendesk() : EMPTY)),
      filter(Boolean),
      map(() => actions.getZendeskJWT('web')),
    )
  }

  const zendeskJWTLoadedLoginUser$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setZendeskJWT),
      switchMap(({ payload: { jwt } }) => {
        if (!jwt || !csrfAuthSelector(state$.value)) return EMPTY
        // Read once per token, so retries keep the same purpose. Someone who asks for the chat
        // during a background login causes a new token, which replaces that login.
        const isOpening = zendeskOpeningSelector(state$.value)
        // The defer makes each retry call loginUser anew; a promise created once would only repeat
        // its rejection. The timeout stands before retry and so applies per attempt: three that
        // time out take 3 × 5000 + 2 × 1000 = 17000 ms if respectPause leaves the delay as it is.
        return defer(() => getService().loginUser(jwt)).pipe(
          concatMap(() => (isOpening ? timer(SHOW_AFTER_MS, scheduler) : of(undefined))),
          timeout({ first: LOGIN_TIMEOUT_IN_MS, scheduler }),
          retry({
            count: RETRIES.count,
            delay: error => timer(respectPause(RETRIES.delayInMs, error), scheduler),
          }),
          mergeMap(() => {
            if (!isOpening) return EMPTY
            getService().startChat()
            return of(actions.openZendeskSettled())
          }),
          catchError((error: Error) => {
            // Caught inside the switchMap, so the effect lives on for the next token.
            reportChatFailure('zendeskJWTLoadedLoginUser$', error)
            return of(actions.setZendeskError(error.message || 'Open Zendesk Chat Error'))
          }),
          takeUntil(sessionChange$),
        )
      }),
    )

  // The session change ends only the initialisation under way, with neither a request nor an error
  // for the next user. The outer stream goes on to serve later openings.
  const onOpenZendesk$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.openZendesk),
      switchMap(() => initZendesk().pipe(takeUntil(sessionChange$))),
      map(isReady =>
        // Without a session nobody would answer the request for a token.
        isReady && csrfAuthSelector(state$.value)
          ? actions.getZendeskJWT('web')
          : actions.setZendeskError('Can not initialize Zendesk'),
      ),
    )

  // Failures in the background pass without a dialog. The opening is settled before the dialog is
  // awaited, so nothing seems to load behind it; a truthy answer starts the opening from the
  // beginning.
  const handleZendeskError$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setZendeskError),
      filter(({ payload }) => !!payload.error && zendeskOpeningSelector(state$.value)),
      mergeMap(() =>
        concat(
          of(actions.openZendeskSettled()),
          from(showOpeningFailed()).pipe(
            filter(Boolean),
            map(() => actions.openZendesk()),
          ),
        ),
      ),
    )

  /** However the session ends, and also when another user takes its place. */
  const logoutZendeskUserWhenLoggingOut$: Effect = () =>
    sessionChange$.pipe(
      tap(() => {
        // The count of unread answers drops to 0 at once, before the kit is asked. Nothing waits
        // for the logout, so its failure has to be caught here.
        getService()
          .logoutUser()
          .catch(error => reportChatFailure('logoutZendeskUserWhenLoggingOut$', error))
      }),
      ignoreElements(),
    )

  return [
    getZendeskJWT$,
    loadZendeskJWT$,
    zendeskJWTLoadedLoginUser$,
    onOpenZendesk$,
    loginUserInBackground$,
    logoutZendeskUserWhenLoggingOut$,
    handleZendeskError$,
  ]
}

/**
 * Runs with the real request and on real time, where the tests call the factory with a fake client
 * and their own clock.
 */
export const inAppSupportEffects = createInAppSupportEffects({ getZendeskJwt })
