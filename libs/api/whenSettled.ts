import { map, mergeMap, takeUntil, timer, type MonoTypeOperatorFunction, type SchedulerLike } from 'rxjs'
import { sessionChange$ } from '@veltra/framework/session'
import { SETTLED_AFTER_MS } from './sentSettings'

/** Passes each change on once all lists have had their time to show it, but not into another session. */
export const whenSettled = <Change>(scheduler?: SchedulerLike): MonoTypeOperatorFunction<Change> =>
  mergeMap(change =>
    timer(SETTLED_AFTER_MS, scheduler).pipe(
      map(() => change),
      takeUntil(sessionChange$),
    ),
  )
