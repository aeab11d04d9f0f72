import {
  catchError,
  concatMap,
  defer,
  distinctUntilChanged,
  EMPTY,
  exhaustMap,
  filter,
  map,
  retry,
  takeUntil,
  throwError,
  timer,
} from 'rxjs'
import { isAccountAwaitedSelector, NO_ANSWER } from '@veltra/authentication/zimAuth'
import type { Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer, respectPause } from '@veltra/framework/retryTimer'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { offerRetry, restoreOrFail } from './session.effects'

const getPause = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 30_000 })

const isSilence = (error: unknown): error is Error => error instanceof Error && error.message === NO_ANSWER

/** The start got no answer about the stored session, and has opened the markets. The account follows by itself. */
export const awaitAccount$: Effect = (_action$, state$) => {
  const isAwaited$ = state$.pipe(map(isAccountAwaitedSelector), distinctUntilChanged())
  return isAwaited$.pipe(
    filter(Boolean),
    exhaustMap(() =>
      defer(() => restoreOrFail(state$.value)).pipe(
        retry({
          delay: (error, count) =>
            isSilence(error) ? timer(respectPause(getPause(count), error.cause)) : throwError(() => error),
        }),
        // Such as by a new sign-in.
        takeUntil(isAwaited$.pipe(filter(isAwaited => !isAwaited))),
        catchError(error => (error instanceof SessionEnded ? EMPTY : [offerRetry(error)])),
        concatMap(actions => actions),
      ),
    ),
  )
}
