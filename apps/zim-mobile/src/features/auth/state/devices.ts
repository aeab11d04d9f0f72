import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import type { RootState } from '@veltra/framework/state'

/** Approves this device with a code from the approval e-mail. */
export const approveDevice = createAction('DEVICES/APPROVE_DEVICE', (code: string) => ({ code }))
/** Asks for a new approval link. */
export const resendApproval = createAction('DEVICES/RESEND_APPROVAL', (username: string) => ({ username }))
export const setApprovingDevice = createAction('DEVICES/SET_APPROVING_DEVICE', (isApproving: boolean) => ({
  isApproving,
}))
export const setResendingApproval = createAction(
  'DEVICES/SET_RESENDING_APPROVAL',
  (isResending: boolean) => ({ isResending }),
)
export const setError = createAction('DEVICES/SET_ERROR', (error?: ApiErrorCode) => ({ error }))

export interface DevicesState {
  /** Why the last approval or resend failed. */
  readonly error?: ApiErrorCode
  readonly isResending: boolean
  readonly isApproving: boolean
}

declare module '@veltra/framework/state' {
  interface RootState {
    devices: DevicesState
  }
}

export const devicesReducer = createReducer<DevicesState>({ isResending: false, isApproving: false }, on => [
  on(setApprovingDevice, (state, { payload }) => ({ ...state, isApproving: payload.isApproving })),
  on(setResendingApproval, (state, { payload }) => ({ ...state, isResending: payload.isResending })),
  on(setError, (state, { payload }) => ({ ...state, error: payload.error })),
])

export const isResendingSelector = ({ devices }: RootState) => devices.isResending
export const isApprovingSelector = ({ devices }: RootState) => devices.isApproving
export const errorSelector = ({ devices }: RootState) => devices.error
