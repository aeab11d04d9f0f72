export type ServiceLogEntry = { service: string; call: string; data?: unknown; time: number }

const MAX_ENTRIES = 1000
const MAX_DEPTH = 5
const SECRET_KEY =
  /password|passcode|secret|token|cookie|csrf|authorization|mnemonic|private_?key|^(code|pin|otp|tfa)$/i

const withoutSecrets = (value: unknown, depth = 0): unknown => {
  if (value instanceof Error) return `${value.name}: ${value.message}`
  if (typeof value === 'function') return undefined
  if (typeof value !== 'object' || value === null) return value
  if (depth === MAX_DEPTH) return '…'
  if (Array.isArray(value)) return value.map(item => withoutSecrets(item, depth + 1))
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [
      key,
      SECRET_KEY.test(key) ? '[hidden]' : withoutSecrets(item, depth + 1),
    ]),
  )
}

/** What the local stand-ins of outside services were asked to do, oldest first. Nothing of it leaves the device. */
export const serviceLog: ServiceLogEntry[] = []

// Journeys in a browser read it from the page.
Object.assign(globalThis, { serviceLog })

export const logService = (service: string, call: string, data?: unknown) => {
  serviceLog.push({ service, call, data: withoutSecrets(data), time: Date.now() })
  if (serviceLog.length > MAX_ENTRIES) serviceLog.splice(0, MAX_ENTRIES / 2)
}
