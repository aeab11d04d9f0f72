import * as Updates from 'expo-updates'
import { device } from './device'

interface Manifest {
  extra?: { expoClient?: { version?: string } }
}

/**
 * The scripts that run: those that were installed with the app, or a newer version that came over the air. The system's
 * side looks for one at each start, and runs it from the next start on.
 */
export const runningCode = {
  isOverTheAir: Updates.isEnabled && !Updates.isEmbeddedLaunch,
  version: (Updates.manifest as Manifest).extra?.expoClient?.version ?? device.version,
}
