import { BehaviorSubject, distinctUntilChanged, map } from 'rxjs'

/** Screens whose user waits for an answer, such as what became of their money. */
const waiting$ = new BehaviorSubject(0)

/**
 * Whether notices and links have to wait, now and as that changes: what they open would close the screen that tells how it
 * ended.
 */
export const areNoticesHeld$ = waiting$.pipe(
  map(count => count > 0),
  distinctUntilChanged(),
)

export const areNoticesHeld = () => waiting$.value > 0

/** Holds them until the function that it returns is called. */
export const holdNotices = () => {
  waiting$.next(waiting$.value + 1)
  return () => waiting$.next(waiting$.value - 1)
}
