import { startOfToday, startOfTomorrow } from 'date-fns'
import { useSyncExternalStore } from 'react'
import { defer, distinctUntilChanged, map, merge, repeat, startWith, timer } from 'rxjs'
import { appState$ } from '@veltra/platform/appState'

const getToday = () => startOfToday().getTime()

/** When the day of now began, told again with each new one. A phone that has slept learns of it on the user's return. */
export const today$ = merge(defer(() => timer(startOfTomorrow())).pipe(repeat()), appState$).pipe(
  startWith(undefined),
  map(getToday),
  distinctUntilChanged(),
)

const subscribe = (onChange: () => void) => {
  const subscription = today$.subscribe(onChange)
  return () => subscription.unsubscribe()
}

export const useToday = () => useSyncExternalStore(subscribe, getToday)
