import { getBrightnessAsync, restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness'
import { isAndroid } from './os'

const raise = async () => {
  const before = await getBrightnessAsync()
  await setBrightnessAsync(1)
  // Android changes the app alone and knows the way back by itself.
  return () => (isAndroid ? restoreSystemBrightnessAsync() : setBrightnessAsync(before))
}

/** Lights the display up, such as for a code that another phone scans, until the returned function is called. */
export const raiseBrightness = () => {
  const raised = raise()
  return () => {
    // A display that can't be changed just stays as it is.
    raised.then(restore => restore()).catch(() => undefined)
  }
}
