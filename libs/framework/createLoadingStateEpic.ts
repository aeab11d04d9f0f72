import {
  asyncScheduler,
  catchError,
  concat,
  concatMap,
  defer,
  EMPTY,
  exhaustMap,
  filter,
  finalize,
  from,
  isObservable,
  map,
  mergeMap,
  NEVER,
  Observable,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
  throttleTime,
  timeout as failAfter,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { errorReporting } from '@veltra/platform/errorReporting'
import type { Action } from './createAction'
import {
  ofType,
  toActionStream,
  type ActionFrom,
  type Actions,
  type ActionSource,
  type Effect,
} from './effects'
import { addLoadingAction, markLoadingDone, markLoadingFailed, removeLoadingAction } from './loading'
import { respectPause } from './retryTimer'
import { sessionChange$ } from './session'
import { SessionEnded } from './SessionEnded'
import type { RootState } from './state'

type Hook<A> = (action: A, state: RootState) => Actions
export type ErrorHook<A> = (error: unknown, action: A, state: RootState) => Actions

export interface LoadingStateOptions<A> {
  /** Triggers for which this is false are ignored. */
  filter?: (action: A, state: RootState) => boolean
  /** Triggers within this time after one that passed are ignored, but for those of another session. */
  throttleMs?: number
  /** What happens with a trigger that comes while a request runs: a load keeps the newest, a submit the first, and of
   * writes each waits for the one before. */
  whileRunning?: 'restart' | 'ignore' | 'queue'
  /** Every trigger runs on its own, beside the others: for cancels, or loads that differ by their payload. */
  allowConcurrentExecution?: boolean
  /** The first output abandons what is running, without further actions. */
  cancelStream?: (action$: Observable<Action>) => Observable<unknown>
  /** Milliseconds after which one try fails. */
  timeout?: number
  /** Further tries after the first; `Infinity` never gives up. */
  retries?: number
  /** Milliseconds before a retry, or a function of its number, counted from 1. */
  retryDelay?: number | ((retryNumber: number) => number)
  /** Retrying stops when this is true. */
  retryUntil?: (error: unknown, tries: number) => boolean
  onBeforeAsyncAction?: Hook<A>
  /** After the request has settled, be it a success or a failure. */
  onAfterAsyncAction?: Hook<A>
  /** After each failed try. */
  onEachError?: ErrorHook<A>
  /** After the last failed try. */
  onCatchError?: ErrorHook<A>
  scheduler?: SchedulerLike
}

type Attempt<Result> = { result: Result } | { failure: unknown }

const toStream = <Result>(pending: Result | Promise<Result> | Observable<Result>): Observable<Result> => {
  if (isObservable(pending)) return pending.pipe(take(1))
  return pending instanceof Promise ? from(pending) : of(pending)
}

const flattenBy = ({ allowConcurrentExecution, whileRunning }: LoadingStateOptions<never>) => {
  if (allowConcurrentExecution || whileRunning === 'queue') return mergeMap
  return whileRunning === 'ignore' ? exhaustMap : switchMap
}

/**
 * An effect that runs a request for each trigger, keeps its loading state under the trigger's type, and turns the result
 * into actions. What moves money takes `createMoneyEpic` of the api package, which sends it once.
 *
 *   const loadPairs$ = createLoadingStateEpic(loadPairs, () => api.getPairs(), pairs => setPairs(pairs), {
 *     retries: Infinity,
 *     retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60000 }),
 *   })
 */
export const createLoadingStateEpic = <Source extends ActionSource, Result>(
  trigger: Source | readonly Source[],
  /** The signal aborts when nobody waits for the answer any more, as after the time-out. */
  request: (
    action: ActionFrom<Source>,
    state: RootState,
    signal: AbortSignal,
  ) => Result | Promise<Result> | Observable<Result>,
  onSuccess: (result: Result, action: ActionFrom<Source>, state: RootState) => Actions,
  options: LoadingStateOptions<ActionFrom<Source>> = {},
): Effect => {
  const { retries = 0, retryDelay = 0, retryUntil, timeout, scheduler = asyncScheduler } = options
  const sources = (Array.isArray(trigger) ? trigger : [trigger]) as readonly Source[]
  const delayOf = (retry: number, failure: unknown) =>
    respectPause(typeof retryDelay === 'function' ? retryDelay(retry) : retryDelay, failure)

  return (action$, state$) => {
    const attempt = (action: ActionFrom<Source>): Observable<Attempt<Result>> =>
      defer(() => {
        const controller = new AbortController()
        return toStream(request(action, state$.value, controller.signal)).pipe(
          timeout ? failAfter({ each: timeout, scheduler }) : tap(),
          finalize(() => controller.abort()),
        )
      }).pipe(
        map(result => ({ result })),
        catchError((failure: unknown) => of({ failure })),
      )

    const giveUp = (error: unknown, action: ActionFrom<Source>) =>
      toActionStream(options.onCatchError?.(error, action, state$.value))

    const succeed = (result: Result, action: ActionFrom<Source>) =>
      concat(
        defer(() => toActionStream(onSuccess(result, action, state$.value))),
        of(markLoadingDone(action.type)),
      ).pipe(
        catchError(error => {
          if (!options.onCatchError || error instanceof SessionEnded) throw error
          return concat(of(markLoadingFailed(action.type)), giveUp(error, action))
        }),
      )

    const tryUntilSettled = (action: ActionFrom<Source>, tries = 1): Observable<Action> =>
      attempt(action).pipe(
        concatMap(outcome => {
          if ('result' in outcome) return succeed(outcome.result, action)
          const { failure } = outcome
          if (failure instanceof SessionEnded) throw failure
          const mayRetry = tries <= retries && !retryUntil?.(failure, tries)
          return concat(
            of(markLoadingFailed(action.type)),
            toActionStream(options.onEachError?.(failure, action, state$.value)),
            mayRetry
              ? timer(delayOf(tries, failure), scheduler).pipe(
                  concatMap(() => tryUntilSettled(action, tries + 1)),
                )
              : defer(() => giveUp(failure, action)),
          )
        }),
      )

    const run = (action: ActionFrom<Source>) =>
      concat(
        defer(() => toActionStream(options.onBeforeAsyncAction?.(action, state$.value))),
        tryUntilSettled(action),
        defer(() => toActionStream(options.onAfterAsyncAction?.(action, state$.value))),
      ).pipe(
        // A fault in a hook ends this run alone: the effect goes on, and so do the runs beside it.
        catchError((fault: unknown) => {
          if (fault instanceof SessionEnded) return EMPTY
          errorReporting.captureException(fault)
          return of(markLoadingFailed(action.type))
        }),
      )

    let lastTurn = Promise.resolve()
    const runInTurn = (action: ActionFrom<Source>) =>
      defer(() => {
        const turn = lastTurn
        let endTurn = () => {}
        lastTurn = new Promise(resolve => (endTurn = resolve))
        return from(turn).pipe(
          concatMap(() => run(action)),
          finalize(endTurn),
        )
      })

    // The mark must go however the run ends. One that is abandoned can no longer emit, so it goes past the run.
    const runMarked = (action: ActionFrom<Source>, emit: (action: Action) => void): Observable<Action> =>
      defer(() => {
        emit(addLoadingAction(action.type))
        return (options.whileRunning === 'queue' ? runInTurn : run)(action).pipe(
          finalize(() => emit(removeLoadingAction(action.type))),
        )
      })

    const wanted$ = action$.pipe(
      ofType(...sources),
      filter(action => options.filter?.(action, state$.value) ?? true),
    )
    const { throttleMs } = options
    const trigger$ = throttleMs
      ? sessionChange$.pipe(
          startWith(undefined),
          switchMap(() => wanted$.pipe(throttleTime(throttleMs, scheduler))),
        )
      : wanted$
    const cancel$ = options.cancelStream?.(action$) ?? NEVER
    return new Observable(subscriber => {
      const emit = (action: Action) => subscriber.next(action)
      return trigger$
        .pipe(flattenBy(options)(action => runMarked(action, emit).pipe(takeUntil(cancel$))))
        .subscribe(subscriber)
    })
  }
}
