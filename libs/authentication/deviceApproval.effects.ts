import { SessionType } from '@veltra/api/enumerations'
import { API_DEVICE_APPROVAL_FAILED, getApiErrorCode } from '@veltra/api/errorCodes'
import { approveDevice } from '@veltra/api/operations/devices'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import {
  approveDeviceLongToken,
  deviceLongTokenApproved,
  setCheckDeviceApprovalStatus,
  setDeviceApprovalLinkExpired,
} from './authActions'

/**
 * The exchange answers an approval with a session of the link's account. Without cookies this phone neither takes it
 * nor loses its own, whoever has sent the link; the device that waits signs in by itself.
 */
export const approveDeviceLongToken$ = createLoadingStateEpic(
  approveDeviceLongToken,
  ({ payload: { token } }) =>
    approveDevice({
      payload: { token, session_type: SessionType.Extended },
      options: { credentials: 'omit' },
    }),
  ({ data }) => (data.result ? deviceLongTokenApproved() : undefined),
  {
    onCatchError: error => [
      setCheckDeviceApprovalStatus(false),
      ...(getApiErrorCode(error) === API_DEVICE_APPROVAL_FAILED
        ? [setDeviceApprovalLinkExpired(true, API_DEVICE_APPROVAL_FAILED)]
        : []),
    ],
  },
)
