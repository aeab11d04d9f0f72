import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { ApprovedDevice } from '@veltra/api/operations/devices'
import type { CreateTfaResult } from '@veltra/api/operations/secondFactorRecords'
import { createReducer } from '@veltra/framework/createReducer'
import { signOut } from '@veltra/framework/signOut'
import type { StepUpToken } from '../two-factor/stepUpToken'
import * as actions from './actions'

/** Why a new second factor could not be started or confirmed. */
export interface SecurityError {
  readonly message?: string
  /** Only after a failed confirmation. */
  readonly errorCode?: ApiErrorCode
}

/** It holds secrets, so it is never stored on the device. */
export interface SecurityState {
  /** The approved device on which the app runs; empty when the exchange names none. */
  readonly currentDeviceId: string
  readonly approvedDevices: readonly ApprovedDevice[]
  readonly securityError: SecurityError
  readonly createTfaChallenge?: CreateTfaResult
  readonly confirmTfaSuccessful?: boolean
  readonly stepUpData?: StepUpToken
  readonly stepUpError?: ApiErrorCode
}

declare module '@veltra/framework/state' {
  interface RootState {
    security: SecurityState
  }
}

const INITIAL_STATE: SecurityState = Object.freeze({
  currentDeviceId: '',
  approvedDevices: [],
  securityError: {},
})

export const securityReducer = createReducer(INITIAL_STATE, on => [
  on(actions.setApprovedDevices, (state, { payload }) => ({
    ...state,
    currentDeviceId: payload.current_id ?? '',
    approvedDevices: payload.devices,
  })),
  on(actions.deleteApprovedDevice, (state, { payload }) => ({
    ...state,
    approvedDevices: state.approvedDevices.filter(({ id }) => id !== payload.deviceId),
  })),
  on(actions.deleteAllApprovedDevices, (state, { payload }) => ({
    ...state,
    approvedDevices: state.approvedDevices.filter(
      ({ id }) => !payload.isCurrentIncluded && id === state.currentDeviceId,
    ),
  })),
  // The exchange takes no answer to an earlier one any more.
  on(actions.createTfa, state => ({ ...state, createTfaChallenge: undefined })),
  on(actions.setCreateTfaChallenge, (state, { payload }) => ({
    ...state,
    createTfaChallenge: payload.challenge,
  })),
  on(actions.setStepUpData, (state, { payload }) => ({ ...state, stepUpData: payload.data })),
  on(actions.setSecurityError, (state, { payload }) => ({ ...state, securityError: payload })),
  on(actions.setStepUpError, (state, { payload }) => ({ ...state, stepUpError: payload.error })),
  on(actions.setConfirmTfaSuccessful, (state, { payload }) => ({
    ...state,
    confirmTfaSuccessful: payload.successful,
  })),
  on(signOut, () => INITIAL_STATE),
])
