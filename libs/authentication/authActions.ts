import type { TfaMethod } from '@veltra/api/enumerations'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { SignInSecondFactor } from '@veltra/api/operations/secondFactorRecords'
import { createAction } from '@veltra/framework/createAction'

/** The second factors with which the user may finish the sign-in. */
export type SignInTfaDescription = Exclude<SignInSecondFactor, { type: 'none' }>

/** Why a password could not be changed; the first two are the exchange's own words. */
export const ChangePasswordError = {
  LoginFailed: 'Login failed',
  NewPasswordMatchesOldPassword: 'New password matches old password',
  General: 'general',
} as const
export type ChangePasswordError = (typeof ChangePasswordError)[keyof typeof ChangePasswordError]

// Sign-in and sign-out

interface SignIn {
  username: string
  password: string
  /** The code of the second factor, and the id of the option that the user chose for it. */
  tfa?: string
  tfaMethodId?: string
  /** The session of the fraud-risk telemetry. */
  slid?: string
}

/** Carries the password: never log, store or report it. */
export const login = createAction(
  'AUTH/LOGIN',
  (username: string, password: string, tfa?: string, tfaMethodId?: string, slid?: string): SignIn => ({
    username,
    password,
    tfa,
    tfaMethodId,
    slid,
  }),
)
/** The user doesn't wait for the answer to their sign-in any more, and must not find themselves signed in by it. */
export const cancelLogin = createAction('AUTH/CANCEL_LOGIN')
export const logout = createAction('AUTH/LOGOUT')
export const logoutAll = createAction('AUTH/LOGOUT_ALL')
/** Asks for a second factor; without a description nothing is asked any more. */
export const setTfaMethod = createAction(
  'AUTH/SET_TFA_METHOD',
  (description?: SignInTfaDescription) => description,
)
export const setChangeTfaMethod = createAction(
  'AUTH/SWITCH_TFA_METHOD',
  (tfa: TfaMethod, tfa_id?: string) => ({ tfa, tfa_id }),
)
export const setAuthenticated = createAction(
  'AUTH/SET_AUTHENTICATED',
  (authenticated: boolean, fdtId?: string) => ({ authenticated, fdtId }),
)
export const setCsrfAuth = createAction('AUTH/SET_CSRF_AUTH', (csrfAuth: string) => ({ csrfAuth }))
export const setAuthError = createAction('AUTH/SET_ERROR', (error?: ApiErrorCode) => ({ error }))
/** The session is gone from this device, and waits for the exchange to end it, too. */
export const sessionLeft = createAction('AUTH/SESSION_LEFT')
export const setLoggingIn = createAction('AUTH/SET_LOGGING_IN', (loggingIn: boolean) => loggingIn)
export const setLoggingOut = createAction('AUTH/SET_LOGGING_OUT', (loggingOut: boolean) => loggingOut)
export const loginSuccess = createAction('AUTH/LOGIN_SUCCESS')

// Approval of a new device

/** Approves the device that waits at its sign-in, with the code from the e-mailed link. */
export const approveDeviceLongToken = createAction('AUTH/APPROVE_DEVICE_LONG_TOKEN', (token: string) => ({
  token,
}))
export const deviceLongTokenApproved = createAction('AUTH/DEVICE_LONG_TOKEN_APPROVED')
/** Asks once whether this device was approved, and signs in if so. */
export const checkDeviceApproval = createAction('AUTH/CHECK_DEVICE_APPROVAL', (username: string) => ({
  username,
}))
/** Asks again and again, until `stopCheckDeviceApproval`. */
export const startCheckDeviceApproval = createAction(
  'AUTH/START_CHECK_DEVICE_APPROVAL',
  (username: string) => ({ username }),
)
export const stopCheckDeviceApproval = createAction('AUTH/STOP_CHECK_DEVICE_APPROVAL')
export const setCheckDeviceApprovalStatus = createAction(
  'AUTH/SET_CHECK_DEVICE_APPROVAL_STATUS',
  (status: boolean) => ({ status }),
)
export const setDeviceApprovalLinkExpired = createAction(
  'AUTH/SET_DEVICE_APPROVAL_LINK_EXPIRED',
  (expired: boolean, reason?: ApiErrorCode) => ({ expired, reason }),
)

// Extension of the session

export const extendSession = createAction('AUTH/EXTEND_SESSION')
export const extendSessionSuccess = createAction(
  'AUTH/EXTEND_SESSION_SUCCESS',
  (sessionLastExtended: number) => ({ sessionLastExtended }),
)

// Passwords

export const resetPassword = createAction(
  'AUTH/RESET_PASSWORD',
  (key: string, newPassword: string, username: string, masterKey?: string) => ({
    key,
    masterKey,
    newPassword,
    username,
  }),
)
export const setResetPasswordLoading = createAction('AUTH/RESET_PASSWORD_LOADING', (loading: boolean) => ({
  loading,
}))
/** Without an answer of the exchange, nobody knows which password counts. */
export const setResetPasswordError = createAction(
  'AUTH/RESET_PASSWORD_ERROR',
  (error: boolean, isUnknown?: boolean, reason?: ApiErrorCode) => ({
    error,
    isUnknown: isUnknown ?? false,
    reason,
  }),
)
export const setResetPasswordSuccess = createAction('AUTH/RESET_PASSWORD_SUCCESS', (success: boolean) => ({
  success,
}))
export const changePassword = createAction(
  'AUTH/CHANGE_PASSWORD',
  (currentPassword: string, password: string, confirmPassword: string) => ({
    currentPassword,
    password,
    confirmPassword,
  }),
)
export const setChangePasswordError = createAction(
  'AUTH/CHANGE_PASSWORD_ERROR',
  (error: ChangePasswordError | null) => ({ error }),
)
export const setChangePasswordSuccess = createAction('AUTH/CHANGE_PASSWORD_SUCCESS', (success: boolean) => ({
  success,
}))
