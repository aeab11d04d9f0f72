import { SessionType } from '@veltra/api/enumerations'
import { API_AUTH_CONNECTION_ERROR, getApiErrorCode } from '@veltra/api/errorCodes'
import { CSRF_AUTH_HEADER, FDT_ID_HEADER } from '@veltra/api/headers'
import { approveDevice as sendApproval, resendApproveDeviceEmail } from '@veltra/api/operations/devices'
import {
  loginSuccess,
  setAuthenticated,
  setCsrfAuth,
  setDeviceApprovalLinkExpired,
} from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { approveDevice, resendApproval, setApprovingDevice, setError, setResendingApproval } from './devices'

export const approveDevice$ = createLoadingStateEpic(
  approveDevice,
  ({ payload: { code } }) => sendApproval({ payload: { token: code, session_type: SessionType.Extended } }),
  ({ response: { headers } }) => [
    loginSuccess(),
    setApprovingDevice(false),
    setError(),
    setAuthenticated(true, headers.get(FDT_ID_HEADER) || undefined),
    setCsrfAuth(headers.get(CSRF_AUTH_HEADER) ?? ''),
  ],
  {
    onBeforeAsyncAction: () => setApprovingDevice(true),
    onCatchError: error => [
      setError(getApiErrorCode(error, { defaultErrorCode: API_AUTH_CONNECTION_ERROR })),
      setApprovingDevice(false),
    ],
  },
)

export const resendApproval$ = createLoadingStateEpic(
  resendApproval,
  ({ payload }) => resendApproveDeviceEmail({ payload }),
  () => [setDeviceApprovalLinkExpired(false), setResendingApproval(false)],
  {
    onBeforeAsyncAction: () => setResendingApproval(true),
    onCatchError: error => [setError(getApiErrorCode(error)), setResendingApproval(false)],
  },
)

export const devicesEffects: readonly Effect[] = [approveDevice$, resendApproval$]
