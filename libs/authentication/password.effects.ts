import {
  API_ACCOUNT_NO_PENDING_REQUEST,
  API_AUTH_LOGIN_FAILED,
  API_AUTH_PERMISSION_DENIED,
  API_GENERAL_PERMISSION_DENIED,
  getApiErrorCode,
  getApiErrors,
  type ApiErrorCode,
} from '@veltra/api/errorCodes'
import { changePassword, resetPassword } from '@veltra/api/operations/account'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import * as actions from './authActions'
import { PasswordUnknown, sendNewPassword } from './newPassword'
import { readResult } from './signIn'

const { ChangePasswordError } = actions

/** The exchange also says these to a wrong username or master key, about which their own texts would mislead. */
const WRONG_DETAILS: readonly ApiErrorCode[] = [
  API_ACCOUNT_NO_PENDING_REQUEST,
  API_AUTH_LOGIN_FAILED,
  API_AUTH_PERMISSION_DENIED,
  API_GENERAL_PERMISSION_DENIED,
]

const showResetFailed = (error: unknown) => {
  const code = getApiErrorCode(error)
  const reason = WRONG_DETAILS.includes(code) ? undefined : code
  return [
    actions.setResetPasswordError(true, error instanceof PasswordUnknown, reason),
    actions.setResetPasswordLoading(false),
    actions.setResetPasswordSuccess(false),
  ]
}

export const resetPassword$ = createLoadingStateEpic(
  actions.resetPassword,
  ({ payload: { username, newPassword: password, masterKey, key } }) =>
    sendNewPassword(
      () => readResult(resetPassword({ payload: { username, password, secret: masterKey, key } })),
      { username, password },
    ),
  () => [
    actions.setResetPasswordLoading(false),
    actions.setResetPasswordError(false),
    actions.setResetPasswordSuccess(true),
  ],
  {
    whileRunning: 'ignore',
    onBeforeAsyncAction: () => [actions.setResetPasswordLoading(true), actions.setResetPasswordError(false)],
    onCatchError: showResetFailed,
  },
)

const explainRefusal = (error: unknown) => {
  const type = getApiErrors(error)?.[0]?.type
  return Object.values(ChangePasswordError).find(known => known === type) ?? ChangePasswordError.General
}

export const changePassword$ = createLoadingStateEpic(
  actions.changePassword,
  ({ payload: { currentPassword, password, confirmPassword } }) =>
    changePassword({
      payload: { current_password: currentPassword, password, confirm_password: confirmPassword },
    }),
  () => actions.setChangePasswordSuccess(true),
  {
    whileRunning: 'ignore',
    onBeforeAsyncAction: () => actions.setChangePasswordError(null),
    onCatchError: error => actions.setChangePasswordError(explainRefusal(error)),
  },
)
