import { isEqual } from 'es-toolkit/predicate'
import {
  asyncScheduler,
  concat,
  defer,
  distinctUntilChanged,
  filter,
  map,
  of,
  repeat,
  retry,
  takeWhile,
  timer,
  withLatestFrom,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { createExponentialBackoffRetryTimer, respectPause } from '@veltra/framework/retryTimer'

/** What a look at the exchange's lists has shown of a request whose answer was lost. */
export interface Look<Found> {
  /** What the request has made, beyond doubt. */
  readonly found?: Found
  /** What is new and may be it. */
  readonly candidates: readonly Found[]
}

/** What the lists have shown so far. They can be very late: what is missing may still be found. */
export type SearchEnd<Found> =
  | { readonly name: 'found'; readonly found: Found }
  | { readonly name: 'missing'; readonly candidates: readonly Found[] }

/** Most lists show it by then. */
const MISSING_AFTER_MS = 30_000
export const PATIENCE_IN_MS = 10 * 60_000

const getPause = createExponentialBackoffRetryTimer({ base: 1.1, startingDelay: 2000, maxDelay: 30_000 })

/**
 * Looks for what a request has made whose answer was lost, and never takes one that was there before: `look` knows their ids.
 * Looks that fail tell nothing. What is missing is looked for on, and whatever the lists show of it later is told, too.
 */
export const findLost = <Found>(
  look: () => Promise<Look<Found>>,
  scheduler: SchedulerLike = asyncScheduler,
): Observable<SearchEnd<Found>> => {
  const after = <Phase>(milliseconds: number, phase: Phase) =>
    timer(milliseconds, scheduler).pipe(map(() => phase))
  const phase$ = concat(
    of('early'),
    after(MISSING_AFTER_MS, 'late'),
    after(PATIENCE_IN_MS - MISSING_AFTER_MS, 'over'),
  )
  return defer(look).pipe(
    retry({ delay: (error, count) => timer(respectPause(getPause(count), error), scheduler) }),
    repeat({ delay: count => timer(getPause(count), scheduler) }),
    map(({ found, candidates }): SearchEnd<Found> =>
      found ? { name: 'found', found } : { name: 'missing', candidates },
    ),
    withLatestFrom(phase$),
    takeWhile(([{ name }, phase]) => name !== 'found' && phase !== 'over', true),
    filter(([{ name }, phase]) => name === 'found' || phase !== 'early'),
    map(([end]) => end),
    distinctUntilChanged<SearchEnd<Found>>(isEqual),
  )
}
