import {
  API_AUTH_PERMISSION_DENIED,
  API_CONNECTION_ERROR,
  API_GENERAL_BAD_DATA,
  API_GENERAL_BAD_REQUEST,
  API_GENERAL_PERMISSION_DENIED,
  getApiErrorCode,
  translateApiErrorCode,
  type ApiErrorCode,
} from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'

const WRONG_ANSWERS: ReadonlySet<string> = new Set(
  [API_GENERAL_PERMISSION_DENIED, API_AUTH_PERMISSION_DENIED, API_GENERAL_BAD_DATA].map(({ value }) => value),
)

export const isWrongAnswer = ({ value }: ApiErrorCode) => WRONG_ANSWERS.has(value)

/** Why a second factor came to nothing; nothing for a wrong one, for which each prompt has its own words. */
export const explainFailure = (error: unknown) => {
  const code = isRefusal(error) ? getApiErrorCode(error) : API_CONNECTION_ERROR
  if (isWrongAnswer(code)) return undefined
  return translateApiErrorCode(code, { defaultMessage: API_GENERAL_BAD_REQUEST.value })
}
