import { device } from './device'

/** A browser always has the version that the site serves. */
export const runningCode = { isOverTheAir: false, version: device.version, buildNumber: device.buildNumber }
