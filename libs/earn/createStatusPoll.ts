import {
  asyncScheduler,
  catchError,
  concatMap,
  defer,
  EMPTY,
  exhaustMap,
  of,
  takeUntil,
  timeout,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import { filterSignOutAction } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { earnListAllocations, earnSetError, type earnPollAllocateStrategyStatus } from './actions'

const PAUSE_IN_MS = 1000
const TIMEOUT_IN_MS = 10_000
const MAX_RETRIES = 30

/** The error of a request on which the exchange still works after the last look. */
export const RETRIES_EXHAUSTED = 'Retry count exhausted'

type PollAction = (strategyId: string) => Omit<ReturnType<typeof earnPollAllocateStrategyStatus>, 'type'> & {
  type: string
}

type GetStatus = (request: {
  path: { strategyId: string }
}) => Promise<{ data: { result?: { pending?: boolean } } }>

/** Asks once a second whether the exchange has carried out a request, and then loads what has changed by it. */
export const createStatusPoll =
  (
    trigger: PollAction & { type: string },
    getStatus: GetStatus,
    setPending: (pending: boolean) => Action,
    scheduler: SchedulerLike = asyncScheduler,
  ): Effect =>
  action$ =>
    action$.pipe(
      ofType(trigger),
      exhaustMap(({ type, payload: { strategyId } }) => {
        const look = (retries: number): Observable<Action> =>
          defer(() => getStatus({ path: { strategyId } })).pipe(
            timeout({ each: TIMEOUT_IN_MS, scheduler }),
            concatMap(({ data }) => {
              if (data.result?.pending === false) return of(setPending(false), earnListAllocations())
              if (retries === MAX_RETRIES) return of(earnSetError(type, RETRIES_EXHAUSTED))
              return timer(PAUSE_IN_MS, scheduler).pipe(concatMap(() => look(retries + 1)))
            }),
          )
        return look(0).pipe(
          catchError((error: unknown) =>
            error instanceof SessionEnded ? EMPTY : of(earnSetError(type, parseApiError(error))),
          ),
          takeUntil(filterSignOutAction(action$)),
        )
      }),
    )
