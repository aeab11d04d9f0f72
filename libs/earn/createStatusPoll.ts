import {
  asyncScheduler,
  catchError,
  concatMap,
  defer,
  EMPTY,
  exhaustMap,
  filter,
  groupBy,
  map,
  mergeMap,
  of,
  startWith,
  takeUntil,
  timeout,
  timer,
  withLatestFrom,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import { filterSignOutAction } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import {
  earnListAllocations,
  earnSetError,
  type earnAllocateStrategy,
  type earnPollAllocateStrategyStatus,
} from './actions'

const PAUSE_IN_MS = 1000
const TIMEOUT_IN_MS = 10_000
const MAX_RETRIES = 30

/** The error of a request on which the exchange still works after the last look. */
export const RETRIES_EXHAUSTED = 'Retry count exhausted'

type PollAction = (strategyId: string) => Omit<ReturnType<typeof earnPollAllocateStrategyStatus>, 'type'> & {
  type: string
}

/** Sends the request whose outcome is awaited. */
type MoveAction = (
  ...args: Parameters<typeof earnAllocateStrategy>
) => Omit<ReturnType<typeof earnAllocateStrategy>, 'type'> & { type: string }

type GetStatus = (request: {
  path: { strategyId: string }
}) => Promise<{ data: { result?: { pending?: boolean } } }>

/** Asks once a second whether the exchange has carried out a request, and then loads what has changed by it. */
export const createStatusPoll =
  (
    trigger: PollAction & { type: string },
    move: MoveAction & { type: string },
    getStatus: GetStatus,
    setPending: (pending: boolean) => Action,
    scheduler: SchedulerLike = asyncScheduler,
  ): Effect =>
  action$ => {
    const look = (type: string, strategyId: string, retries = 0): Observable<Action> =>
      defer(() => getStatus({ path: { strategyId } })).pipe(
        timeout({ each: TIMEOUT_IN_MS, scheduler }),
        concatMap(({ data }) => {
          if (data.result?.pending === false) return of(setPending(false), earnListAllocations())
          if (retries === MAX_RETRIES) return of(earnSetError(type, RETRIES_EXHAUSTED), earnListAllocations())
          return timer(PAUSE_IN_MS, scheduler).pipe(concatMap(() => look(type, strategyId, retries + 1)))
        }),
      )

    const poll = ({ type, payload: { strategyId } }: ReturnType<PollAction>) => {
      const latestMove$ = action$.pipe(
        ofType(move),
        map(({ payload }) => payload.strategyId),
        startWith(strategyId),
      )
      return look(type, strategyId).pipe(
        catchError((error: unknown) =>
          error instanceof SessionEnded
            ? EMPTY
            : of(earnSetError(type, parseApiError(error)), earnListAllocations()),
        ),
        withLatestFrom(latestMove$),
        // Who has turned to another strategy meanwhile would take this outcome for that one's.
        filter(([action, latest]) => latest === strategyId || action.type === earnListAllocations.type),
        map(([action]) => action),
        takeUntil(filterSignOutAction(action$)),
      )
    }

    return action$.pipe(
      ofType(trigger),
      groupBy(({ payload }) => payload.strategyId),
      mergeMap(ofOneStrategy$ => ofOneStrategy$.pipe(exhaustMap(poll))),
    )
  }
