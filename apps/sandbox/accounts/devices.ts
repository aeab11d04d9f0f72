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
  /** Somebody has given the right password on it and waits for the approval. */
  isWaiting: boolean
}

/** The devices that have signed in to an account, by the id that their cookie holds. */
export const devicesOf = perAccount(() => new Map<string, Device>())

export const newDeviceId = () => randomBytes(12).toString('base64url')
