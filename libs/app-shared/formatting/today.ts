import { startOfToday, startOfTomorrow } from 'date-fns'
import { useEffect, useState } from 'react'
import { defer, distinctUntilChanged, filter, map, merge, repeat, startWith, timer } from 'rxjs'
import { appState$, getAppState } from '@veltra/platform/appState'

const getToday = () => startOfToday().getTime()

/**
 * When the day of now began, told again with each new one. Screens load what it brings, so an app in the background learns of
 * it on the user's return, as does a phone that has slept.
 */
export const today$ = merge(defer(() => timer(startOfTomorrow())).pipe(repeat()), appState$).pipe(
  filter(() => getAppState() !== 'background'),
  startWith(undefined),
  map(getToday),
  distinctUntilChanged(),
)

export const useToday = () => {
  const [today, setToday] = useState(getToday)
  useEffect(() => {
    const subscription = today$.subscribe(setToday)
    return () => subscription.unsubscribe()
  }, [])
  return today
}
