import { randomBytes } from 'node:crypto'
import { perAccount } from './perAccount'

/** As it is when it signs in. */
export type DeviceRecord = {
  name: string
  /** A country. */
  area: string
  last_login: number
  ip_address: string
  user_agent: string
  /** The app on it, or what kind of device it is. */
  type: string
}

export type Device = DeviceRecord & {
  id: string
  isApproved: boolean
  /** A sign-in with the right password that waits for its approval, or has just got it. */
  signIn?: 'waiting' | 'approved'
}

export const newDeviceId = () => randomBytes(12).toString('base64url')

/** The devices that have signed in to an account, by the id that their cookie holds. */
export const devicesOf = perAccount(({ devices = [] }) => {
  const known = devices.map((device): Device => ({ ...device, id: newDeviceId(), isApproved: true }))
  return new Map(known.map(device => [device.id, device]))
})
