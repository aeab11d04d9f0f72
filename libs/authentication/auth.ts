import { filter, type Observable } from 'rxjs'
import type { TfaMethod } from '@veltra/api/enumerations'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { Action } from '@veltra/framework/createAction'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { ofType } from '@veltra/framework/effects'
import { createLoadingSelector } from '@veltra/framework/loading'
import { isNumber, isOptional, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'
import * as actions from './authActions'
import { getPrimaryTfaMethod } from './getPrimaryTfaMethod'

export * from './authActions'

/** The signal on which everything done for the user stops. */
export const filterSignOutAction = (action$: Observable<Action>) =>
  action$.pipe(
    ofType(actions.setAuthenticated),
    filter(({ payload }) => !payload.authenticated),
  )

export interface AuthState {
  readonly authenticated: boolean
  /** The signed-in state has been decided at least once. */
  readonly checkedAuth: boolean
  readonly loggingIn: boolean
  readonly loggingOut: boolean
  readonly deviceApprovalLinkExpired: boolean
  readonly deviceApprovalLinkExpiredReason?: ApiErrorCode
  readonly resetPassword: {
    readonly error: boolean
    /** Whether the new password counts all the same. */
    readonly isUnknown: boolean
    readonly reason?: ApiErrorCode
    readonly loading: boolean
    readonly success: boolean
  }
  readonly changePassword: {
    readonly error: actions.ChangePasswordError | null
    readonly success: boolean
  }
  /** Milliseconds since the epoch. */
  readonly sessionLastExtended?: number
  /** The session's value with which CSRF tokens are asked for. */
  readonly csrfAuth?: string
  /** By which the fraud detection knows the user. */
  readonly fdtId?: string
  /** Why the last sign-in failed. */
  readonly error?: ApiErrorCode
  /** Present while the sign-in waits for a second factor. */
  readonly tfaMethod?: TfaMethod
  readonly tfaMethodId?: string
  readonly tfaChallenge?: actions.SignInTfaDescription['main']['challenge']
  readonly tfaMain?: actions.SignInTfaDescription['main']
  /** The master key's. */
  readonly tfaSecret?: actions.SignInTfaDescription['secret']
}

declare module '@veltra/framework/state' {
  interface RootState {
    auth: AuthState & PersistRecord
  }
}

export const AUTH_REDUCER_KEY = 'authReducer'

const INITIAL_STATE: AuthState = Object.freeze({
  authenticated: false,
  checkedAuth: false,
  loggingIn: false,
  loggingOut: false,
  deviceApprovalLinkExpired: false,
  resetPassword: { error: false, isUnknown: false, loading: false, success: false },
  changePassword: { error: null, success: false },
})

const changeReset = (state: AuthState, change: Partial<AuthState['resetPassword']>): AuthState => ({
  ...state,
  resetPassword: { ...state.resetPassword, ...change },
})

const changeChange = (state: AuthState, change: Partial<AuthState['changePassword']>): AuthState => ({
  ...state,
  changePassword: { ...state.changePassword, ...change },
})

const reducer = createReducer<AuthState>(INITIAL_STATE, on => [
  on(actions.setLoggingIn, (state, { payload }) => ({ ...state, loggingIn: payload })),
  on(actions.cancelLogin, state => ({ ...state, loggingIn: false })),
  on(actions.setLoggingOut, (state, { payload }) => ({ ...state, loggingOut: payload })),
  on(actions.setTfaMethod, (state, { payload }) => ({
    ...state,
    tfaMethod: getPrimaryTfaMethod(payload),
    tfaChallenge: payload?.main?.challenge,
    tfaMain: payload?.main,
    tfaSecret: payload?.secret,
    tfaMethodId: undefined,
  })),
  on(actions.setChangeTfaMethod, (state, { payload: { tfa, tfa_id } }) => ({
    ...state,
    tfaMethod: tfa,
    tfaMethodId: tfa_id,
  })),
  on(actions.setAuthenticated, (state, { payload }) =>
    payload.authenticated
      ? { ...state, authenticated: true, checkedAuth: true, fdtId: payload.fdtId ?? state.fdtId }
      : {
          ...state,
          authenticated: false,
          checkedAuth: true,
          csrfAuth: undefined,
          // It names the user, and the next one may sign in without bringing an own.
          fdtId: undefined,
          sessionLastExtended: undefined,
          changePassword: INITIAL_STATE.changePassword,
        },
  ),
  on(actions.setCsrfAuth, (state, { payload }) => ({
    ...state,
    csrfAuth: payload.csrfAuth,
    tfaMethodId: undefined,
  })),
  on(actions.setAuthError, (state, { payload }) => ({ ...state, error: payload.error })),
  on(actions.setDeviceApprovalLinkExpired, (state, { payload }) => ({
    ...state,
    deviceApprovalLinkExpired: payload.expired,
    deviceApprovalLinkExpiredReason: payload.reason,
  })),
  on(actions.setResetPasswordLoading, (state, { payload }) => changeReset(state, payload)),
  on(actions.setResetPasswordError, (state, { payload }) => changeReset(state, payload)),
  on(actions.setResetPasswordSuccess, (state, { payload }) => changeReset(state, payload)),
  on(actions.setChangePasswordError, (state, { payload }) => changeChange(state, payload)),
  on(actions.setChangePasswordSuccess, (state, { payload }) => changeChange(state, payload)),
  on(actions.extendSessionSuccess, storePayload),
])

export const authReducer = persistReducer<AuthState>(
  {
    key: AUTH_REDUCER_KEY,
    timeout: 0,
    whitelist: ['fdtId', 'authenticated', 'sessionLastExtended'],
    kinds: { fdtId: isOptional(isText), sessionLastExtended: isOptional(isNumber) },
    // A session that ends in another tab has to be left, not just forgotten.
    ofThisTab: ['fdtId', 'authenticated', 'sessionLastExtended'],
  },
  reducer,
)

export const authenticatedSelector = ({ auth }: RootState) => auth.authenticated
export const authErrorSelector = ({ auth }: RootState) => auth.error
export const tfaMethodSelector = ({ auth }: RootState) => auth.tfaMethod
export const tfaMethodIdSelector = ({ auth }: RootState) => auth.tfaMethodId
export const tfaMainSelector = ({ auth }: RootState) => auth.tfaMain
export const tfaMainOptionsSelector = ({ auth }: RootState) => auth.tfaMain?.options
export const tfaMasterSelector = ({ auth }: RootState) => auth.tfaSecret
export const tfaMasterChallengeSelector = ({ auth }: RootState) => auth.tfaSecret?.challenge
export const tfaMasterOptionsSelector = ({ auth }: RootState) => auth.tfaSecret?.options
export const tfaChallengeSelector = ({ auth }: RootState) => auth.tfaChallenge
export const csrfAuthSelector = ({ auth }: RootState) => auth.csrfAuth
export const checkedAuthSelector = ({ auth }: RootState) => auth.checkedAuth
export const isLoggingInSelector = ({ auth }: RootState) => auth.loggingIn
export const isLoggingOutSelector = ({ auth }: RootState) => auth.loggingOut
export const approveDeviceLinkExpiredSelector = ({ auth }: RootState) => auth.deviceApprovalLinkExpired
export const approveDeviceLinkExpiredReasonSelector = ({ auth }: RootState) =>
  auth.deviceApprovalLinkExpiredReason
export const resetPasswordSelector = ({ auth }: RootState) => auth.resetPassword
export const changePasswordSelector = ({ auth }: RootState) => auth.changePassword
export const changePasswordLoadingSelector = createLoadingSelector(actions.changePassword)
export const authRehydratedSelector = ({ auth }: RootState) => auth._persist?.rehydrated ?? false
export const sessionLastExtendedSelector = ({ auth }: RootState) => auth.sessionLastExtended
export const signedOutSelector = ({ auth }: RootState) => auth.checkedAuth && !auth.authenticated

/** The app-wide test of being signed in: authenticated, and able to send guarded requests. */
export const isAuthenticatedSelector = (state: RootState) =>
  authenticatedSelector(state) && !!csrfAuthSelector(state)
