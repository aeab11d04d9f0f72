import {
  approveDevice,
  checkDeviceApproval,
  listApprovedDevices,
  resendApproveDeviceEmail,
  revokeAllDevices,
  revokeDevice,
} from '@veltra/api/operations/devices'
import { devicesOf, type Device } from '../accounts/devices'
import { DEVICE_COOKIE } from '../http/cookies'
import { readText } from '../http/read'
import { invalidArgument, refusal } from '../http/Refusal'
import { anyone, signedIn, type Call, type SignedInCall } from '../http/route'
import { checkWork, findAccount, rememberDevice, signIn } from './signIn'

const notFound = () => refusal(400, 'Device approval:Not found')

const findByName = (call: Call) => {
  const account = findAccount(call, readText(call.body, 'username'))
  if (!account) throw notFound()
  return account
}

/** Forgets devices and ends what they have open. */
function revoke({ exchange, account }: SignedInCall, isRevoked: (id: string) => boolean): void {
  const devices = devicesOf(account)
  for (const session of exchange.sessions.of(account)) {
    if (isRevoked(session.device.id)) exchange.sessions.end(session)
  }
  for (const id of devices.keys()) if (isRevoked(id)) devices.delete(id)
}

const toDeviceRecord = ({ id, name, area, last_login, ip_address, user_agent, type }: Device) => ({
  id,
  name,
  area,
  last_login,
  ip_address,
  user_agent,
  type,
})

export const deviceRoutes = [
  signedIn(listApprovedDevices, ({ account, session }) => ({
    current_id: session.device.id,
    devices: Array.from(devicesOf(account).values())
      .filter(device => device.isApproved)
      .map(toDeviceRecord),
  })),

  // The link of the approval mail may be opened on any device; the one that has asked finds out by its check.
  anyone(approveDevice, call => {
    const username = call.exchange.mails.take('Approve a new device', call.body.token)
    const account = findAccount(call, username ?? '')
    if (!account) throw notFound()
    const here = rememberDevice(call, account)
    here.isApproved = true
    for (const device of devicesOf(account).values()) device.isApproved ||= device.isWaiting
    return signIn(call, account, here)
  }),

  anyone(resendApproveDeviceEmail, call => {
    call.exchange.mails.send('Approve a new device', findByName(call).username)
  }),

  anyone(checkDeviceApproval, call => {
    checkWork(call)
    const account = findByName(call)
    const device = devicesOf(account).get(call.request.cookies[DEVICE_COOKIE] ?? '')
    if (!device?.isApproved || !device.isWaiting) throw notFound()
    return signIn(call, account)
  }),

  signedIn(revokeAllDevices, call => {
    const { id: current } = call.session.device
    revoke(call, id => id !== current || call.query.include_current === 'true')
  }),

  signedIn(revokeDevice, call => {
    if (!devicesOf(call.account).has(call.params.id)) throw invalidArgument('id', call.params.id)
    revoke(call, id => id === call.params.id)
  }),
]
