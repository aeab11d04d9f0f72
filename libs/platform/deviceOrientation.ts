import { Accelerometer } from 'expo-sensors'
import { isAndroid } from './os'
import { readOrientation, type DeviceOrientation } from './readOrientation'

export type { DeviceOrientation }

const INTERVAL_IN_MS = 300
/** Android tells the push of the hand against gravity. */
const SIGN = isAndroid ? -1 : 1

/** Tells how the phone is held, at first and with every turn. `before` is missing the first time. */
export const watchDeviceOrientation = (
  listener: (now: DeviceOrientation, before?: DeviceOrientation) => void,
) => {
  let last: DeviceOrientation | undefined
  Accelerometer.setUpdateInterval(INTERVAL_IN_MS)
  const subscription = Accelerometer.addListener(({ x, y }) => {
    const now = readOrientation({ x: x * SIGN, y: y * SIGN })
    if (!now || now === last) return
    const before = last
    last = now
    listener(now, before)
  })
  return () => subscription.remove()
}
