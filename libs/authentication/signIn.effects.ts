import { API_AUTH_CONNECTION_ERROR, getApiErrorCode, getApiErrors } from '@veltra/api/errorCodes'
import { deleteAllSessions } from '@veltra/api/operations/sessions'
import { appStateChanged, connectionStatusChanged } from '@veltra/app-shared/appShared'
import { recordError } from '@veltra/app-shared/recordError'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import {
  authenticatedSelector,
  filterSignOutAction,
  isAuthenticatedSelector,
  isLoggingInSelector,
  isLoggingOutSelector,
} from './auth'
import * as actions from './authActions'
import { forgetLeftSession, isSessionLeft, rememberLeftSession } from './leftSession'
import { endSession, signInWith, type NewSession } from './signIn'

const TIMEOUT_IN_MS = 30_000

export const showSignedIn = ({ csrfAuth, fdtId }: NewSession) => [
  actions.loginSuccess(),
  actions.setAuthenticated(true, fdtId),
  actions.setCsrfAuth(csrfAuth),
]

const showSignedOut = () => [actions.setLoggingOut(false), actions.setAuthenticated(false)]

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
      return [
        actions.setLoggingIn(false),
        actions.setAuthError(getApiErrorCode(error, { defaultErrorCode: API_AUTH_CONNECTION_ERROR })),
      ]
    },
  },
)

/** Whatever the exchange answers, the user ends signed out here. */
export const logout$ = createLoadingStateEpic(
  actions.logout,
  (_action, _state, signal) => endSession(signal),
  showSignedOut,
  {
    timeout: TIMEOUT_IN_MS,
    onBeforeAsyncAction: () => actions.setLoggingOut(true),
    onCatchError: error => {
      rememberLeftSession(error)
      return showSignedOut()
    },
    cancelStream: action$ => action$.pipe(ofType(actions.login)),
  },
)

const isNobodyThere = (state: RootState) =>
  !authenticatedSelector(state) && !isLoggingInSelector(state) && !isLoggingOutSelector(state)

export const endLeftSession$ = createLoadingStateEpic(
  [connectionStatusChanged, appStateChanged],
  (_action, _state, signal) => endSession(signal),
  forgetLeftSession,
  {
    filter: (_action, state) => isSessionLeft() && isNobodyThere(state),
    timeout: TIMEOUT_IN_MS,
    onCatchError: rememberLeftSession,
    cancelStream: action$ => action$.pipe(ofType(actions.login)),
  },
)

export const logoutAll$ = createLoadingStateEpic(
  actions.logoutAll,
  () => deleteAllSessions({ query: { include_current: true } }),
  () => actions.setAuthenticated(false),
  {
    filter: (_action, state) => isAuthenticatedSelector(state),
    retries: 3,
    retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 }),
    cancelStream: filterSignOutAction,
    onCatchError: () => actions.setAuthenticated(false),
  },
)
