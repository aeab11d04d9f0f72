import { randomBytes } from 'node:crypto'
import { perAccount } from './perAccount'

export type Device = {
  id: string
  name: string
  area: string
  last_login: number
  ip_address: string
  user_agent: string
  type: string
  isApproved: boolean
  /** A sign-in with the right password that waits for its approval, or has just got it. */
  signIn?: 'waiting' | 'approved'
}

/** The devices that have signed in to an account, by the id that their cookie holds. */
export const devicesOf = perAccount(() => new Map<string, Device>())

export const newDeviceId = () => randomBytes(12).toString('base64url')
