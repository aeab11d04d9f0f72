import type { DeviceInfo } from './device'
import { openSyncStore } from './storage'
import { createUniqueId } from './uniqueId'

const UNIQUE_ID_KEY = 'deviceUniqueId'
const LOW_END_MEMORY_GB = 2

// The first match holds: browsers also carry the names of those that they resemble.
const BROWSERS: [RegExp, string][] = [
  [/Edg\/([\d.]+)/, 'Edge'],
  [/Firefox\/([\d.]+)/, 'Firefox'],
  [/Chrome\/([\d.]+)/, 'Chrome'],
  [/Version\/([\d.]+).*Safari/, 'Safari'],
]

const MACHINES: [RegExp, string][] = [
  [/iPhone/, 'iPhone'],
  [/iPad/, 'iPad'],
  [/Android/, 'Android'],
  [/Windows/, 'Windows'],
  [/Mac OS X/, 'Mac'],
  [/CrOS/, 'Chromebook'],
  [/Linux/, 'Linux'],
]

const find = (names: [RegExp, string][]) => {
  for (const [pattern, name] of names) {
    const match = pattern.exec(navigator.userAgent)
    if (match) return { name, version: match[1] ?? '' }
  }
  return { name: '', version: '' }
}

const readUniqueId = () => {
  // A store of its own, so that clearing the app's settings doesn't make a new device of it.
  const store = openSyncStore('device')
  const stored = store.getItem(UNIQUE_ID_KEY)
  if (stored) return stored
  const created = createUniqueId()
  store.setItem(UNIQUE_ID_KEY, created)
  return created
}

const browser = find(BROWSERS)
const machine = find(MACHINES)
// Babel puts the app's manifest here.
const { version = '0.0.0' } = JSON.parse(process.env.APP_MANIFEST || '{}') as { version?: string }
const { deviceMemory } = navigator as { deviceMemory?: number }
let uniqueId: string | undefined

export const device: DeviceInfo = {
  bundleId: 'com.veltrazim',
  version,
  buildNumber: '1',
  manufacturer: '',
  name: [browser.name, machine.name].filter(Boolean).join(', '),
  model: machine.name,
  deviceId: machine.name,
  // To the app the browser is the system it runs on. The version of a computer's own system would pass for that of an
  // old phone.
  systemName: browser.name,
  systemVersion: browser.version,
  buildId: '',
  androidApiLevel: undefined,
  isEmulator: false,
  isLowEnd: deviceMemory !== undefined && deviceMemory < LOW_END_MEMORY_GB,
  isTablet: false,
  get uniqueId() {
    return (uniqueId ??= readUniqueId())
  },
}
