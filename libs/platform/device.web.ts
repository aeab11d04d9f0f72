import type { DeviceInfo } from './device'
import { openSyncStore } from './storage'
import { createUniqueId } from './uniqueId'

const UNIQUE_ID_KEY = 'deviceUniqueId'
const LOW_END_MEMORY_GB = 2

const SYSTEMS: [RegExp, string][] = [
  [/Windows NT ([\d.]+)/, 'Windows'],
  [/(?:iPhone|CPU) OS ([\d_]+)/, 'iOS'],
  [/Android ([\d.]+)/, 'Android'],
  [/Mac OS X ([\d_.]+)/, 'macOS'],
  [/CrOS \S+ ([\d.]+)/, 'Chrome OS'],
  [/Linux()/, 'Linux'],
]

const BROWSERS: [RegExp, string][] = [
  [/Edg\//, 'Edge'],
  [/Firefox\//, 'Firefox'],
  [/Chrome\//, 'Chrome'],
  [/Safari\//, 'Safari'],
]

const readSystem = () => {
  for (const [pattern, name] of SYSTEMS) {
    const match = pattern.exec(navigator.userAgent)
    if (match) return { name, version: (match[1] ?? '').replaceAll('_', '.') }
  }
  return { name: 'Web', version: '' }
}

let uniqueId: string | undefined

const readUniqueId = () => {
  // A store of its own, so that clearing the app's settings doesn't make a new device of it.
  const store = openSyncStore('device')
  const stored = store.getItem(UNIQUE_ID_KEY)
  if (stored) return stored
  const created = createUniqueId()
  store.setItem(UNIQUE_ID_KEY, created)
  return created
}

const { userAgent } = navigator
const browser = BROWSERS.find(([pattern]) => pattern.test(userAgent))?.[1] ?? 'Browser'
const system = readSystem()
// Babel puts the app's manifest here.
const { version = '0.0.0' } = JSON.parse(process.env.APP_MANIFEST || '{}') as { version?: string }
const { deviceMemory } = navigator as { deviceMemory?: number }

export const device: DeviceInfo = {
  bundleId: 'com.veltrazim',
  version,
  buildNumber: '1',
  manufacturer: '',
  model: browser,
  deviceId: browser,
  systemName: system.name,
  systemVersion: system.version,
  buildId: '',
  androidApiLevel: undefined,
  isEmulator: false,
  isLowEnd: deviceMemory !== undefined && deviceMemory < LOW_END_MEMORY_GB,
  isTablet: false,
  get uniqueId() {
    return (uniqueId ??= readUniqueId())
  },
}
