import * as Updates from 'expo-updates'
import { device } from './device'
import { isAndroid } from './os'

interface Manifest {
  extra?: {
    expoClient?: { version?: string; ios?: { buildNumber?: string }; android?: { versionCode?: number } }
  }
}

const isOverTheAir = Updates.isEnabled && !Updates.isEmbeddedLaunch
const { version, ios, android } = (isOverTheAir && (Updates.manifest as Manifest).extra?.expoClient) || {}
const build = isAndroid ? android?.versionCode : ios?.buildNumber

/**
 * The scripts that run: those that were installed with the app, or a newer version that came over the air. The system's
 * side looks for one at each start, and runs it from the next start on.
 */
export const runningCode = {
  isOverTheAir,
  version: version ?? device.version,
  buildNumber: String(build ?? device.buildNumber),
}
