import { buildConfig } from '@veltra/framework/buildConfig'
import { device } from '@veltra/platform/device'

/** Hides an identifier that is random already, so nothing stronger than spreading its bits is asked for. */
const hash = (text: string) => {
  let first = 0xdeadbeef
  let second = 0x41c6ce57
  for (const character of text) {
    const code = character.charCodeAt(0)
    first = Math.imul(first ^ code, 2654435761)
    second = Math.imul(second ^ code, 1597334677)
  }
  return [first, second].map(part => (part >>> 0).toString(16).padStart(8, '0')).join('')
}

/** Read on demand: the identifier lies in the keychain, which a start need not wait for. */
export const deviceIdentity = {
  get deviceId() {
    return device.uniqueId
  },
  get deviceIdHash() {
    return hash(buildConfig.UID_SALT + device.uniqueId)
  },
}
