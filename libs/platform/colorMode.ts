import { Appearance } from 'react-native'
import { Observable, distinctUntilChanged, share } from 'rxjs'

export type ColorMode = 'dark' | 'light'

const toMode = (scheme: unknown): ColorMode => (scheme === 'dark' ? 'dark' : 'light')

/** The device's colour mode when the app was launched. */
export const initialMode = toMode(Appearance.getColorScheme())

/** The device's colour mode each time it changes. */
export const darkMode$ = new Observable<ColorMode>(subscriber => {
  const subscription = Appearance.addChangeListener(({ colorScheme }) => subscriber.next(toMode(colorScheme)))
  return () => subscription.remove()
}).pipe(distinctUntilChanged(), share())
