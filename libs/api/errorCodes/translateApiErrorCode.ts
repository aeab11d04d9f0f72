import i18next from 'i18next'
import type { ApiErrorCode } from './ApiErrorCode'
import { API_CONNECTION_ERROR, API_GENERAL_BAD_REQUEST, API_GENERAL_INVALID_ARGUMENTS } from './codes'

/** A key may also stand for a whole group of texts. */
export const hasApiErrorCodeTranslation = ({ value }: ApiErrorCode) =>
  i18next.exists(value) && typeof i18next.t(value, { returnObjects: true }) === 'string'

const REFUSED_FIELD = /^API_ERROR\.(API\.INVALIDPARAMETER|GENERAL\.INVALID_ARGUMENTS)/

/** Only a code that stands for a lost connection may tell of one: any other is a refusal of the exchange. */
const getGeneralText = (code: ApiErrorCode) => {
  if (code === API_CONNECTION_ERROR) return code.value
  return (REFUSED_FIELD.test(code.value) ? API_GENERAL_INVALID_ARGUMENTS : API_GENERAL_BAD_REQUEST).value
}

/** `defaultMessage` is a key, or a text as it stands, for a code that has no text of its own. */
export const translateApiErrorCode = (
  code: ApiErrorCode,
  { defaultMessage = getGeneralText(code) }: { defaultMessage?: string } = {},
) => i18next.t(hasApiErrorCodeTranslation(code) ? code.value : defaultMessage)
