import { Appearance } from 'react-native'
import { BehaviorSubject, Observable, distinctUntilChanged, filter, map, merge, share } from 'rxjs'

export type ColorMode = 'dark' | 'light'

const readMode = (): ColorMode => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light')

/** The device's colour mode when the app was launched. */
export const initialMode = readMode()

/** The mode in which phones show the app in place of their own, which can't be read as long. */
export const chosenMode$ = new BehaviorSubject<ColorMode | undefined>(undefined)

const changes$ = new Observable<unknown>(subscriber => {
  const subscription = Appearance.addChangeListener(change => subscriber.next(change))
  return () => subscription.remove()
})

/** The device's colour mode each time it changes, and once it can be read again. */
export const darkMode$ = merge(changes$, chosenMode$).pipe(
  filter(() => !chosenMode$.value),
  map(readMode),
  distinctUntilChanged(),
  share(),
)
