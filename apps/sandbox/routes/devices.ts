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
import { anyone, signedIn, type SignedInCall } from '../http/route'
import { checkWork, findAccount, signIn } from './signIn'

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

  // The link may be opened anywhere. The device that has signed in finds out by its check, or goes on at once.
  anyone(approveDevice, call => {
    const username = call.exchange.mails.take('Approve your sign-in', call.body.token)
    const account = findAccount(call, username ?? '')
    if (!account) throw refusal(400, 'Device approval:Failed')
    const devices = devicesOf(account)
    for (const device of devices.values()) {
      if (device.signIn) Object.assign(device, { signIn: 'approved', isApproved: true })
    }
    const here = devices.get(call.request.cookies[DEVICE_COOKIE] ?? '')
    if (!here?.signIn) return true
    const answer = signIn(call, account)
    // The check that runs meanwhile has to succeed, too.
    here.signIn = 'approved'
    return answer
  }),

  anyone(resendApproveDeviceEmail, call => {
    const account = findAccount(call, readText(call.body, 'username'))
    if (account?.approves) call.exchange.mails.send('Approve your sign-in', account.username)
  }),

  anyone(checkDeviceApproval, call => {
    checkWork(call)
    const account = findAccount(call, readText(call.body, 'username'))
    const device = account && devicesOf(account).get(call.request.cookies[DEVICE_COOKIE] ?? '')
    if (account && device?.signIn === 'approved') return signIn(call, account)
    const hasMail = account && call.exchange.mails.isWaiting('Approve your sign-in', account.username)
    throw refusal(400, `Device approval:${device?.signIn && hasMail ? 'Pending' : 'Not found'}`)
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
