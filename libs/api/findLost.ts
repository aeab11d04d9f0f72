import {
  asyncScheduler,
  catchError,
  concat,
  defer,
  exhaustMap,
  filter,
  ignoreElements,
  map,
  of,
  scan,
  takeUntil,
  takeWhile,
  timeout,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { respectPause } from '@veltra/framework/retryTimer'

/** What a look at the exchange's lists has shown of a request whose answer was lost. */
export interface Look<Found> {
  /** What the request has made, beyond doubt. */
  readonly found?: Found
  /** What is new and may be it. */
  readonly candidates: readonly Found[]
}

/** How the search for it stands. It may still be found after it was missing: lists can be very late. */
export type SearchEnd<Found> =
  | { readonly name: 'found'; readonly found: Found }
  | { readonly name: 'missing' }
  | { readonly name: 'unclear'; readonly candidates: readonly Found[] }

const PAUSE_IN_MS = 2000
const LONGEST_LOOK_IN_MS = 10_000
/** Lists that have had so many chances to show it don't have it. */
const ENOUGH_LOOKS = 10
const PATIENCE_IN_MS = 3 * 60 * 1000

interface Search<Found> {
  readonly looks: number
  readonly candidates: readonly Found[]
  readonly end?: SearchEnd<Found>
  /** The end hasn't been told yet. */
  readonly isNew: boolean
}

const conclude = <Found>({ candidates }: Search<Found>, isOver: boolean): SearchEnd<Found> =>
  candidates.length > 0 || isOver ? { name: 'unclear', candidates } : { name: 'missing' }

const goOn = <Found>(search: Search<Found>, look: Look<Found> | 'over'): Search<Found> => {
  if (look === 'over') return { ...search, end: search.end ?? conclude(search, true), isNew: !search.end }
  const { found, candidates } = look
  if (found) return { ...search, end: { name: 'found', found }, isNew: true }
  const next = { ...search, candidates, looks: search.looks + 1, isNew: false }
  const isEnough = !next.end && next.looks >= ENOUGH_LOOKS
  return isEnough ? { ...next, end: conclude(next, false), isNew: true } : next
}

/**
 * Looks for what a request has made whose answer was lost, for three minutes, and never takes one that was there before: `look`
 * knows their ids. Looks that fail tell nothing. What was missing, or unclear, may still be found later, which is told too.
 */
export const findLost = <Found>(
  look: () => Promise<Look<Found>>,
  scheduler: SchedulerLike = asyncScheduler,
): Observable<SearchEnd<Found>> => {
  const looks$ = timer(0, PAUSE_IN_MS, scheduler).pipe(
    exhaustMap(() =>
      defer(look).pipe(
        timeout({ first: LONGEST_LOOK_IN_MS, scheduler }),
        // Until then no other look begins.
        catchError((error: unknown) => timer(respectPause(0, error), scheduler).pipe(ignoreElements())),
      ),
    ),
    takeUntil(timer(PATIENCE_IN_MS, scheduler)),
  )
  return concat(looks$, of('over' as const)).pipe(
    scan(goOn<Found>, { looks: 0, candidates: [], isNew: false }),
    filter(({ isNew }) => isNew),
    map(({ end }) => end as SearchEnd<Found>),
    takeWhile(({ name }) => name !== 'found', true),
  )
}
