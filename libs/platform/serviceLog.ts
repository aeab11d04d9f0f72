export type ServiceLogEntry = { service: string; call: string; data?: unknown; time: number }

const MAX_ENTRIES = 1000
const SECRET_KEY = /password|passcode|secret|token|otp|^(key|code|pin|cookie|csrf|authorization)$/i

const hideSecrets = (value: unknown, depth = 0): unknown => {
  if (value instanceof Error) return `${value.name}: ${value.message}`
  if (typeof value === 'function') return undefined
  if (typeof value !== 'object' || value === null) return value
  if (depth > 5) return '…'
  if (Array.isArray(value)) return value.map(item => hideSecrets(item, depth + 1))
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [
      key,
      SECRET_KEY.test(key) ? '[hidden]' : hideSecrets(item, depth + 1),
    ]),
  )
}

/** What the local stand-ins of outside services were asked to do, oldest first. Tests read it; nothing leaves the device. */
export const serviceLog: ServiceLogEntry[] = []

export const logService = (service: string, call: string, data?: unknown) => {
  serviceLog.push({ service, call, data: hideSecrets(data), time: Date.now() })
  if (serviceLog.length > MAX_ENTRIES) serviceLog.splice(0, MAX_ENTRIES / 2)
}
