import { getBrightnessAsync, restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness'
import { appState$ } from './appState'
import { isAndroid } from './os'

const raise = async () => {
  // Android changes the app alone and knows the way back by itself. Some of its phones can't tell how bright they are.
  const before = isAndroid ? undefined : await getBrightnessAsync()
  await setBrightnessAsync(1)
  return () => (before === undefined ? restoreSystemBrightnessAsync() : setBrightnessAsync(before))
}

/** Lights the display up, such as for a code that another phone scans, until the returned function is called. */
export const raiseBrightness = () => {
  let raised: ReturnType<typeof raise> | undefined = raise()
  let restored: Promise<unknown> = Promise.resolve()
  const restore = () => {
    // A display that can't be changed just stays as it is.
    if (raised) restored = raised.then(bringBack => bringBack()).catch(() => undefined)
    raised = undefined
  }
  // An iPhone would stay as bright in other apps.
  const subscription = appState$.subscribe(state => {
    if (state === 'active') raised ??= restored.then(raise)
    else restore()
  })
  return () => {
    subscription.unsubscribe()
    restore()
  }
}
