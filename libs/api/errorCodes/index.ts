export { ApiErrorCode } from './ApiErrorCode'
export * from './codes'
export { checkForMandatoryDeviceApprovalError, getApiErrorCode } from './getApiErrorCode'
export { getApiErrors } from './getApiErrors'
