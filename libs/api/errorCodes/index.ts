export { ApiErrorCode } from './ApiErrorCode'
export * from './codes'
export { convertIAPIErrorToEAPIError } from './convertIAPIErrorToEAPIError'
export { checkForMandatoryDeviceApprovalError, getApiErrorCode } from './getApiErrorCode'
export { getApiErrors } from './getApiErrors'
export { CSRF_REFUSED, isCsrfRefused, isErrorFalsySession, isSessionBlocked } from './sessionEnd'
export {
  findReason,
  findReasonOf,
  findTextOfCode,
  hasApiErrorCodeTranslation,
  translateApiErrorCode,
} from './translateApiErrorCode'
export * from './translationKeys'
