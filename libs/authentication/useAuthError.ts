import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import * as codes from '@veltra/api/errorCodes'
import type { ApiErrorCode } from '@veltra/api/errorCodes'

export interface AuthError {
  /** About the sign-in as a whole, and not about something the user can mend in the form. */
  isGeneric: boolean
  title?: string
  errorText?: string
  apiErrorCode?: ApiErrorCode
}

interface SignInFailure {
  error?: ApiErrorCode
  /** Whether the error with this key belongs to the input of the second factor, which shows it itself. */
  isTfaError?: (key: string) => boolean
  /** The user signs in with an e-mail address. */
  isEmailSignIn: boolean
}

/** These lead to screens of their own. */
const SHOWN_ELSEWHERE: ReadonlySet<ApiErrorCode> = new Set([
  codes.API_AUTH_DEVICE_ERROR,
  codes.API_AUTH_ACCOUNT_UNCONFIRMED,
  codes.API_AUTH_MANDATORY_DEVICE_APPROVAL,
  codes.API_AUTH_MANDATORY_DEVICE_APPROVAL_ERROR,
])

const GENERIC: ReadonlySet<ApiErrorCode> = new Set([
  codes.API_AUTH_CONNECTION_ERROR,
  codes.API_AUTH_RATE_LIMIT_EXCEEDED,
  codes.API_AUTH_SECOND_FACTOR_UNKNOWN,
  codes.API_ERROR_AUTH_ACCOUNT_CLOSED,
  // A refusal without a reason says nothing about what was typed.
  codes.API_ACCOUNT_INVALID_PERMISSIONS,
  codes.API_GENERAL_BAD_REQUEST,
  codes.API_GENERAL_RATE_LIMIT_EXCEEDED,
  codes.API_GENERAL_TEMPORARY_LOCKOUT,
  codes.API_GENERAL_USER_LOCKED,
  codes.API_RISK_SESSION_BLOCKED,
])

const describe = (
  { error, isTfaError, isEmailSignIn }: SignInFailure,
  translate: (key: string) => string | undefined,
): AuthError | undefined => {
  if (!error || isTfaError?.(error.value) || SHOWN_ELSEWHERE.has(error)) return undefined
  if (error === codes.API_AUTH_LOGIN_FAILED) {
    const key = isEmailSignIn ? `${error.value}_EMAIL` : error.value
    return { isGeneric: true, title: translate(`${key}_TITLE`), errorText: translate(key) }
  }
  const isGeneric = GENERIC.has(error)
  const textKey = codes.findTextOfCode(error)
  return {
    isGeneric,
    title: isGeneric ? translate(`${error.value}_TITLE`) : undefined,
    errorText: textKey && translate(textKey),
    apiErrorCode: error,
  }
}

/** What to tell a user whose sign-in has failed; `authError` is absent when this is not the place to tell it. */
export const useAuthError = ({ error, isTfaError, isEmailSignIn }: SignInFailure) => {
  const { t, i18n } = useTranslation()
  const authError = useMemo(
    () => describe({ error, isTfaError, isEmailSignIn }, key => (i18n.exists(key) ? t(key) : undefined)),
    [error, isTfaError, isEmailSignIn, t, i18n],
  )
  return { authError }
}
