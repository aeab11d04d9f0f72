import type { SessionType } from '../enumerations'
import type { ProofOfWork } from './accountRecords'
import { operationsOf, outlivesSession, shape } from './operationsOf'

const operation = operationsOf('devices')
const signInOperation = operationsOf('devices', outlivesSession)

export interface ApprovedDevice {
  id: string
  name?: string
  /** Where it signed in from: a country's letters, or words. */
  area?: string
  /** Unix seconds. */
  last_login: number
  ip_address: string
  user_agent?: string
  type?: string
}

/** With the token of the link in the approval e-mail. Signs the user in. */
export const approveDevice = signInOperation('approveDevice', 'POST /devices/approved', {
  payload: shape<{ token: string; session_type: SessionType }>,
})
/** Fails until this device has been approved; then it signs the user in. */
export const checkDeviceApproval = signInOperation('checkDeviceApproval', 'POST /devices/check', {
  payload: shape<{ username: string }>,
  headers: shape<ProofOfWork>,
})
export const listApprovedDevices = operation('listApprovedDevices', 'GET /devices/approved', {
  result: shape<{ current_id: string; devices: ApprovedDevice[] }>,
  lists: { devices: ['id'] },
})
export const resendApproveDeviceEmail = signInOperation(
  'resendApproveDeviceEmail',
  'POST /devices/approved/resend',
  { payload: shape<{ username: string }> },
)
export const revokeAllDevices = operation('revokeAllDevices', 'DELETE /devices', {
  query: shape<{ include_current?: boolean }>,
})
export const revokeDevice = operation('revokeDevice', 'DELETE /devices/{id}')
