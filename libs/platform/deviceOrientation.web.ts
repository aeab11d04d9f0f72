import type { DeviceOrientation } from './readOrientation'

export type { DeviceOrientation }

/** A page turns with its phone by itself. */
export const watchDeviceOrientation =
  (_listener: (now: DeviceOrientation, before?: DeviceOrientation) => void) => () =>
    undefined
