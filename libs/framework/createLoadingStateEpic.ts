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
  switchMap,
  take,
  takeUntil,
  tap,
  throttleTime,
  timeout as failAfter,
  timer,
  type SchedulerLike,
} from 'rxjs'
import type { Action } from './createAction'
import {
  ofType,
  toActionStream,
  type ActionFrom,
  type Actions,
  type ActionSource,
  type Effect,
} from './effects'
import { addLoadingAction, removeLoadingAction } from './loading'
import type { RootState } from './state'

type Hook<A> = (action: A, state: RootState) => Actions
type ErrorHook<A> = (error: unknown, action: A, state: RootState) => Actions

export interface LoadingStateOptions<A> {
  /** Triggers for which this is false are ignored. */
  filter?: (action: A, state: RootState) => boolean
  /** Triggers within this time after one that passed are ignored. */
  throttleMs?: number
  /** What happens with a trigger that comes while a request runs: a load keeps the newest, a submit the first. */
  whileRunning?: 'restart' | 'ignore'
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
  if (allowConcurrentExecution) return mergeMap
  return whileRunning === 'ignore' ? exhaustMap : switchMap
}

/**
 * An effect that runs a request for each trigger, marks its type as loading meanwhile, and turns the result into
 * actions. A request that moves money takes no `retries` and `whileRunning: 'ignore'`, so that it is sent once.
 *
 *   const loadPairs$ = createLoadingStateEpic(loadPairs, () => api.getPairs(), pairs => setPairs(pairs), {
 *     retries: Infinity,
 *     retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60000 }),
 *   })
 */
export const createLoadingStateEpic = <Source extends ActionSource, Result>(
  trigger: Source | readonly Source[],
  request: (action: ActionFrom<Source>, state: RootState) => Result | Promise<Result> | Observable<Result>,
  onSuccess: (result: Result, action: ActionFrom<Source>, state: RootState) => Actions,
  options: LoadingStateOptions<ActionFrom<Source>> = {},
): Effect => {
  const { retries = 0, retryDelay = 0, retryUntil, timeout, scheduler = asyncScheduler } = options
  const sources = (Array.isArray(trigger) ? trigger : [trigger]) as readonly Source[]
  const delayOf = (retry: number) => (typeof retryDelay === 'function' ? retryDelay(retry) : retryDelay)

  return (action$, state$) => {
    const attempt = (action: ActionFrom<Source>): Observable<Attempt<Result>> =>
      defer(() => toStream(request(action, state$.value))).pipe(
        timeout ? failAfter({ each: timeout, scheduler }) : tap(),
        map(result => ({ result })),
        catchError((failure: unknown) => of({ failure })),
      )

    const giveUp = (error: unknown, action: ActionFrom<Source>) =>
      toActionStream(options.onCatchError?.(error, action, state$.value))

    const succeed = (result: Result, action: ActionFrom<Source>) =>
      defer(() => toActionStream(onSuccess(result, action, state$.value))).pipe(
        // Without a hook, an exception in the mapping is a fault of the program and goes to the effects middleware.
        options.onCatchError ? catchError(error => giveUp(error, action)) : tap(),
      )

    const tryUntilSettled = (action: ActionFrom<Source>, tries = 1): Observable<Action> =>
      attempt(action).pipe(
        concatMap(outcome => {
          if ('result' in outcome) return succeed(outcome.result, action)
          const { failure } = outcome
          const mayRetry = tries <= retries && !retryUntil?.(failure, tries)
          return concat(
            toActionStream(options.onEachError?.(failure, action, state$.value)),
            mayRetry
              ? timer(delayOf(tries), scheduler).pipe(concatMap(() => tryUntilSettled(action, tries + 1)))
              : defer(() => giveUp(failure, action)),
          )
        }),
      )

    // The mark must go however the run ends. One that is abandoned can no longer emit, so it goes past the run.
    const runMarked = (action: ActionFrom<Source>, emit: (action: Action) => void): Observable<Action> =>
      defer(() => {
        let isMarked = true
        const unmark = () => {
          if (isMarked) emit(removeLoadingAction(action.type))
          isMarked = false
        }
        emit(addLoadingAction(action.type))
        return concat(
          defer(() => toActionStream(options.onBeforeAsyncAction?.(action, state$.value))),
          tryUntilSettled(action),
          defer(() => toActionStream(options.onAfterAsyncAction?.(action, state$.value))),
          defer(() => (unmark(), EMPTY)),
        ).pipe(finalize(unmark))
      })

    const trigger$ = action$.pipe(
      ofType(...sources),
      filter(action => options.filter?.(action, state$.value) ?? true),
      options.throttleMs ? throttleTime(options.throttleMs, scheduler) : tap(),
    )
    const cancel$ = options.cancelStream?.(action$) ?? NEVER
    return new Observable(subscriber => {
      const emit = (action: Action) => subscriber.next(action)
      return trigger$
        .pipe(flattenBy(options)(action => runMarked(action, emit).pipe(takeUntil(cancel$))))
        .subscribe(subscriber)
    })
  }
}
