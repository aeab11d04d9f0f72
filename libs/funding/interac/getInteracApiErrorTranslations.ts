import i18next from 'i18next'
import type { ApiErrorCode } from '@veltra/api/errorCodes'

/** Errors that only Interac knows. */
const CODES: readonly string[] = ['API_ERROR.FUNDING.INVALID_PHONE_NUMBER']

/** Nothing for errors without texts of their own. */
export const getInteracApiErrorTranslations = ({ value }: Pick<ApiErrorCode, 'value'>) =>
  CODES.includes(value) ? { title: i18next.t(`${value}.TITLE`), body: i18next.t(`${value}.BODY`) } : undefined
