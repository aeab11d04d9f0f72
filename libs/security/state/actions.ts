import type { StepUpTokenScope, TfaId, TfaMethod } from '@veltra/api/enumerations'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { ApprovedDevice } from '@veltra/api/operations/devices'
import type { CreateTfaResult } from '@veltra/api/operations/secondFactorRecords'
import { createAction } from '@veltra/framework/createAction'
import type { StepUpToken } from '../two-factor/stepUpToken'

// The devices that may sign in

export const loadApprovedDevices = createAction('SECURITY/GET_APPROVED_DEVICES')
export const setApprovedDevices = createAction(
  'SECURITY/SET_APPROVED_DEVICES',
  (answer: { current_id?: string; devices: readonly ApprovedDevice[] }) => answer,
)
/** Forgets a device that the exchange has disconnected. */
export const deleteApprovedDevice = createAction('SECURITY/DELETE_APPROVED_DEVICE', (deviceId: string) => ({
  deviceId,
}))
export const deleteAllApprovedDevices = createAction(
  'SECURITY/DELETE_ALL_APPROVED_DEVICES',
  (isCurrentIncluded: boolean) => ({ isCurrentIncluded }),
)
/** Disconnects a device. To disconnect the current one is to sign out. */
export const removeDevice = createAction('SECURITY/REMOVE_DEVICE', (id: string, currentId: string) => ({
  id,
  currentId,
}))
export const removeAllDevices = createAction('SECURITY/REMOVE_ALL_DEVICES', (isCurrentIncluded: boolean) => ({
  isCurrentIncluded,
}))

// The set-up of a second factor. These carry secrets and codes: never log, store or report them.

export const createTfa = createAction(
  'SECURITY/CREATE_TFA',
  (method: Extract<TfaMethod, CreateTfaResult['type']>, tfaId: TfaId) => ({ method, tfaId }),
)
export const setCreateTfaChallenge = createAction(
  'SECURITY/SET_CREATE_TFA_CHALLENGE',
  (challenge?: CreateTfaResult) => ({ challenge }),
)
/** Shows that the new factor works: a one-time code, or as JSON what a new security key has signed. */
export const confirmTfa = createAction('SECURITY/CONFIRM_TFA', (code: string) => ({ code }))
export const setSecurityError = createAction(
  'SECURITY/SET_SECURITY_ERROR',
  (message?: string, errorCode?: ApiErrorCode) => ({ message, errorCode }),
)
export const setConfirmTfaSuccessful = createAction(
  'SECURITY/SET_CONFIRM_TFA_SUCCESSFUL',
  (successful?: boolean) => ({ successful }),
)

// The token that proves who the user is

export const createStepUpToken = createAction(
  'SECURITY/CREATE_STEP_UP_TOKEN',
  (scope: StepUpTokenScope, params: { otp: string; otp_id?: string }) => ({ scope, params }),
)
export const setStepUpData = createAction('SECURITY/SET_STEP_UP_DATA', (data?: StepUpToken) => ({ data }))
export const setStepUpError = createAction('SECURITY/SET_STEP_UP_ERROR', (error?: ApiErrorCode) => ({
  error,
}))
