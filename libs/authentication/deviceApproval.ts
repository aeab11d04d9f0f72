import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { createAction } from '@veltra/framework/createAction'

/** Approves the device that waits at its sign-in, with the code from the e-mailed link. */
export const approveDeviceLongToken = createAction('AUTH/APPROVE_DEVICE_LONG_TOKEN', (token: string) => ({
  token,
}))
export const deviceLongTokenApproved = createAction('AUTH/DEVICE_LONG_TOKEN_APPROVED')

export const setCheckDeviceApprovalStatus = createAction(
  'AUTH/SET_CHECK_DEVICE_APPROVAL_STATUS',
  (status: boolean) => ({ status }),
)
export const setDeviceApprovalLinkExpired = createAction(
  'AUTH/SET_DEVICE_APPROVAL_LINK_EXPIRED',
  (expired: boolean, reason?: ApiErrorCode) => ({ expired, reason }),
)
