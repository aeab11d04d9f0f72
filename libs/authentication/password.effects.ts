/*
 * Turns the reset and the change of a password into requests, and what becomes of them into
 * actions for the store. A reset goes through sendNewPassword; its failure passes
 * tellNameFromLink, which may ask about the link, and then showResetFailed, which picks the code
 * to show. A change is sent directly, and explainRefusal sorts its failure.
 */
import {
  API_ACCOUNT_NO_PENDING_REQUEST,
  API_AUTH_LOGIN_FAILED,
  getApiErrorCode,
  getApiErrors,
} from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { changePassword, resetPassword, resetPasswordCheck } from '@veltra/api/operations/account'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import * as actions from './authActions'
import { PasswordUnknown, sendNewPassword } from './newPassword'
import { readResult } from './signIn'

const { ChangePasswordError } = actions

/** The link is good, so the name is another one than that of its account. */
class WrongName extends Error {}

/** To a wrong name the exchange says the same as to a link that is used up. */
const tellNameFromLink = async (error: unknown, key: string) => {
  // Other failures go on as they are and cost no second request.
  if (getApiErrorCode(error) !== API_ACCOUNT_NO_PENDING_REQUEST) throw error
  try {
    await readResult(resetPasswordCheck({ payload: { key }, headers: {} }))
  } catch (failure) {
    // When the link is refused too, the first error goes on, so that its code
    // API_ACCOUNT_NO_PENDING_REQUEST reaches the user.
    if (isRefusal(failure)) throw error
  }
  throw new WrongName('Wrong name', { cause: error })
}

const showResetFailed = (error: unknown) => {
  const code = getApiErrorCode(error)
  // What this says of names and passwords is about a sign-in.
  const reason = error instanceof WrongName || code === API_AUTH_LOGIN_FAILED ? undefined : code
  // The second argument is true only for PasswordUnknown, when neither the old nor the new
  // password is known to count. The reason is left out where the code would mislead.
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
    ).catch(error => tellNameFromLink(error, key)),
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

/**
 * Looks at the first error alone. Its type has to equal a value of ChangePasswordError exactly; an
 * unknown type, or a failure that lists no errors, becomes General.
 */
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
    // Takes away the error of the attempt before while the new one runs.
    onBeforeAsyncAction: () => actions.setChangePasswordError(null),
    onCatchError: error => actions.setChangePasswordError(explainRefusal(error)),
  },
)
