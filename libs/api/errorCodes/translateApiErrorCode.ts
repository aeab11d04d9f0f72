import i18next from 'i18next'
import type { ApiErrorCode } from './ApiErrorCode'
import { API_CONNECTION_ERROR } from './codes'

export const hasApiErrorCodeTranslation = ({ value }: ApiErrorCode) => i18next.exists(value)

/** `defaultMessage` is a key, or a text as it stands, for a code that has no text of its own. */
export const translateApiErrorCode = (
  code: ApiErrorCode,
  { defaultMessage = API_CONNECTION_ERROR.value }: { defaultMessage?: string } = {},
) => i18next.t(hasApiErrorCodeTranslation(code) ? code.value : defaultMessage)
