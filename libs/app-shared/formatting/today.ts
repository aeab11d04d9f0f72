import { startOfToday, startOfTomorrow } from 'date-fns'
import { useEffect, useState } from 'react'
import {
  defer,
  distinctUntilChanged,
  filter,
  map,
  merge,
  repeat,
  startWith,
  timer,
  type Observable,
} from 'rxjs'
import { getExchangeTime, toDeviceTime } from '@veltra/api/exchangeTime'
import { appState$, getAppState } from '@veltra/platform/appState'

/**
 * When the day of now began, told again with each new one. Screens load what it brings, so an app in the background learns of
 * it on the user's return, as does a phone that has slept.
 */
const followDays = (getDay: () => number, getNext: () => Date) =>
  merge(defer(() => timer(getNext())).pipe(repeat()), appState$).pipe(
    filter(() => getAppState() !== 'background'),
    startWith(undefined),
    map(getDay),
    distinctUntilChanged(),
  )

const createDayHook = (getDay: () => number, day$: Observable<number>) => () => {
  const [day, setDay] = useState(getDay)
  useEffect(() => {
    const subscription = day$.subscribe(setDay)
    return () => subscription.unsubscribe()
  }, [])
  return day
}

const getToday = () => startOfToday().getTime()

/** The day of the user, by which screens write and group dates. */
export const today$ = followDays(getToday, startOfTomorrow)
export const useToday = createDayHook(getToday, today$)

const DAY_IN_MS = 86_400_000
const getExchangeDay = () => Math.floor(getExchangeTime() / DAY_IN_MS) * DAY_IN_MS

/** The day of the exchange, which ends at midnight UTC. */
export const useExchangeDay = createDayHook(
  getExchangeDay,
  followDays(getExchangeDay, () => new Date(toDeviceTime(getExchangeDay() + DAY_IN_MS))),
)
