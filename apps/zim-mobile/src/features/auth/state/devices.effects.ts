import { SessionType } from '@veltra/api/enumerations'
import { API_AUTH_CONNECTION_ERROR, getApiErrorCode } from '@veltra/api/errorCodes'
import { approveDevice as sendApproval, resendApproveDeviceEmail } from '@veltra/api/operations/devices'
import { setDeviceApprovalLinkExpired } from '@veltra/authentication/auth'
import { openSession } from '@veltra/authentication/signIn'
import { showSignedIn } from '@veltra/authentication/signIn.effects'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { approveDevice, resendApproval, setApprovingDevice, setError, setResendingApproval } from './devices'

export const approveDevice$ = createLoadingStateEpic(
  approveDevice,
  ({ payload: { code } }) =>
    openSession(sendApproval({ payload: { token: code, session_type: SessionType.Extended } })),
  session => [setApprovingDevice(false), setError(), ...showSignedIn(session)],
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
