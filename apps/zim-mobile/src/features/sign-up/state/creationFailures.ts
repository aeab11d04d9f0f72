import { API_AUTH_RATE_LIMIT_EXCEEDED, getApiErrorCode, getApiErrors } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import type { CreateAccountError } from '@veltra/onboarding/state/accountActions'

type ErrorItem = NonNullable<ReturnType<typeof getApiErrors>>[number]

/** Each has a text under "ONBOARDING.CREATE_ACCOUNT.ERROR", and a title. */
export type CreationFailure =
  | 'USERNAME_TAKEN'
  | 'EMAIL_TAKEN'
  | 'EMAIL_REFUSED'
  | 'PASSWORD_USES_COMMON_WORDS'
  | 'PASSWORD_REFUSED'
  | 'RATE_LIMIT'
  | 'REFUSED'
  | 'GENERIC'

interface Kind {
  code: CreationFailure
  /** What the user has to change. */
  field: CreateAccountError['field']
  matches: (error: Partial<ErrorItem>) => boolean
}

const COMMON_WORDS = 'Password must not contain commonly used words/names'

/** The first that matches. */
const KINDS: readonly Kind[] = [
  { code: 'USERNAME_TAKEN', field: 'USERNAME', matches: ({ type }) => type === 'Username not available' },
  { code: 'EMAIL_TAKEN', field: 'EMAIL', matches: ({ type }) => type === 'Email not available' },
  { code: 'PASSWORD_USES_COMMON_WORDS', field: 'PASSWORD', matches: ({ error }) => error === COMMON_WORDS },
  { code: 'EMAIL_REFUSED', field: 'EMAIL', matches: ({ field }) => field === 'email' },
  { code: 'PASSWORD_REFUSED', field: 'PASSWORD', matches: ({ field }) => field === 'password' },
]

/** Nothing that the user has typed is to blame. */
const readOtherFailure = (error: unknown): CreationFailure => {
  if (!isRefusal(error)) return 'GENERIC'
  return getApiErrorCode(error) === API_AUTH_RATE_LIMIT_EXCEEDED ? 'RATE_LIMIT' : 'REFUSED'
}

/** Why the exchange has opened no account. */
export const readCreationFailure = (error: unknown): Pick<Kind, 'code' | 'field'> => {
  const reason = getApiErrors(error)?.[0]
  return (
    (reason && KINDS.find(({ matches }) => matches(reason))) ?? {
      code: readOtherFailure(error),
      field: undefined,
    }
  )
}
