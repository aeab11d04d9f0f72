import { copyPlainly } from './plainCopy'

export type ServiceLogEntry = { service: string; call: string; data?: unknown; time: number }

const MAX_ENTRIES = 1000
const SECRET_NAME =
  /password|passcode|secret|token|cookie|csrf|authorization|mnemonic|private_?key|^(code|pin|otp|tfa)$/i

export const isSecretName = (name: string) => SECRET_NAME.test(name)

/** What the local stand-ins of outside services were asked to do, oldest first. Nothing of it leaves the device. */
export const serviceLog: ServiceLogEntry[] = []

// Journeys in a browser read it from the page.
Object.assign(globalThis, { serviceLog })

export const logService = (service: string, call: string, data?: unknown) => {
  const shown = copyPlainly(data, { isSecret: isSecretName, replacement: '[hidden]' })
  serviceLog.push({ service, call, data: shown, time: Date.now() })
  if (serviceLog.length > MAX_ENTRIES) serviceLog.splice(0, MAX_ENTRIES / 2)
}
