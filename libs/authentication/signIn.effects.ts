import {
  API_AUTH_CONNECTION_ERROR,
  API_AUTH_SECOND_FACTOR_UNKNOWN,
  getApiErrorCode,
  getApiErrors,
} from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { deleteAllSessions } from '@veltra/api/operations/sessions'
import { appStateChanged, connectionStatusChanged } from '@veltra/app-shared/appShared'
import { recordError } from '@veltra/app-shared/recordError'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import {
  filterSignOutAction,
  isAuthenticatedSelector,
  isLoggingInSelector,
  isLoggingOutSelector,
} from './auth'
import * as actions from './authActions'
import { settleLeftSessions } from './leftSession'
import { sessionService } from './sessionService'
import { signInWith, UnknownSecondFactor, type NewSession } from './signIn'

const TIMEOUT_IN_MS = 30_000
const SIGN_OUT_TIMEOUT_IN_MS = 10_000

export const showSignedIn = ({ csrfAuth, fdtId }: NewSession) => [
  actions.loginSuccess(),
  actions.setAuthenticated(true, fdtId),
  actions.setCsrfAuth(csrfAuth),
]

const showSignedOut = () => [actions.setLoggingOut(false), actions.setAuthenticated(false)]

const getReason = (error: unknown) => {
  if (error instanceof UnknownSecondFactor) return API_AUTH_SECOND_FACTOR_UNKNOWN
  return isRefusal(error) ? getApiErrorCode(error) : API_AUTH_CONNECTION_ERROR
}

export const login$ = createLoadingStateEpic(
  actions.login,
  ({ payload }, _state, signal) => signInWith(payload, signal),
  (outcome): Action[] =>
    'secondFactor' in outcome
      ? [actions.setLoggingIn(false), actions.setTfaMethod(outcome.secondFactor)]
      : [
          ...showSignedIn(outcome),
          actions.setTfaMethod(),
          actions.setAuthError(),
          actions.setLoggingIn(false),
        ],
  {
    timeout: TIMEOUT_IN_MS,
    cancelStream: action$ => action$.pipe(ofType(actions.cancelLogin)),
    onBeforeAsyncAction: (_action, state) => [
      // A logout that is still waiting for the exchange must not sign the next user out.
      ...(isLoggingOutSelector(state) ? showSignedOut() : []),
      actions.setLoggingIn(true),
      actions.setAuthError(),
      actions.setDeviceApprovalLinkExpired(false),
    ],
    onCatchError: error => {
      // What the exchange refuses has been reported where it was asked.
      if (!getApiErrors(error)) recordError(error)
      return [actions.setLoggingIn(false), actions.setAuthError(getReason(error))]
    },
  },
)

/** The user is signed out at once, whether the exchange can be reached or not. */
export const logout$ = createLoadingStateEpic(
  actions.logout,
  () => sessionService.clearSession(),
  showSignedOut,
  {
    timeout: SIGN_OUT_TIMEOUT_IN_MS,
    onBeforeAsyncAction: () => actions.setLoggingOut(true),
    onCatchError: error => {
      recordError(error)
      return showSignedOut()
    },
    cancelStream: action$ => action$.pipe(ofType(actions.login)),
  },
)

/** However a session ends here, the exchange and the services behind it end it as soon as they can be reached. */
export const endLeftSessions$ = createLoadingStateEpic(
  [connectionStatusChanged, appStateChanged, actions.sessionLeft],
  (_action, _state, signal) => settleLeftSessions(signal),
  () => undefined,
  {
    filter: (_action, state) => !isLoggingInSelector(state),
    retries: Infinity,
    retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 300_000 }),
    cancelStream: action$ => action$.pipe(ofType(actions.login)),
  },
)

export const logoutAll$ = createLoadingStateEpic(
  actions.logoutAll,
  (_action, _state, signal) => deleteAllSessions({ query: { include_current: true }, options: { signal } }),
  () => actions.setAuthenticated(false),
  {
    filter: (_action, state) => isAuthenticatedSelector(state),
    // Nobody can leave the screen that waits for it.
    timeout: 10_000,
    retries: 3,
    retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 }),
    cancelStream: filterSignOutAction,
    onCatchError: () => actions.setAuthenticated(false),
  },
)
