import {
  asyncScheduler,
  catchError,
  concat,
  concatMap,
  defer,
  EMPTY,
  filter,
  first,
  from,
  ignoreElements,
  merge,
  mergeMap,
  Subject,
  take,
  takeUntil,
  tap,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import type { Action } from '@veltra/framework/createAction'
import {
  createLoadingStateEpic,
  type ErrorHook,
  type LoadingStateOptions,
} from '@veltra/framework/createLoadingStateEpic'
import {
  ofType,
  toActionStream,
  typeOf,
  type ActionFrom,
  type Actions,
  type ActionSource,
  type Effect,
  type StateStream,
} from '@veltra/framework/effects'
import { getLoading } from '@veltra/framework/loading'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { errorReporting } from '@veltra/platform/errorReporting'
import { isRefusal } from './errorCodes/isRefusal'
import { createSearches, LEARNING_TIMEOUT, type Trace } from './lostMoney'
import { countUntilAnswered } from './moneyUnderWay'
import { SETTLED_AFTER_MS } from './sentSettings'

const getPause = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 30_000 })

/** Completes when everything that the actions load has arrived. What fails is asked for again. */
const loadAnew = (
  actions: readonly Action[],
  state$: StateStream,
  scheduler: SchedulerLike,
  tries = 1,
): Observable<Action> =>
  concat(
    from(actions),
    // The loads have begun once all effects have heard the actions.
    timer(0, scheduler).pipe(
      concatMap(() => state$),
      first(state => actions.every(({ type }) => getLoading(state, type).running === 0)),
      concatMap(state => {
        const failed = actions.filter(({ type }) => getLoading(state, type).hasFailed)
        if (failed.length === 0) return EMPTY
        return timer(getPause(tries), scheduler).pipe(
          concatMap(() => loadAnew(failed, state$, scheduler, tries + 1)),
        )
      }),
    ),
  )

/** An accepted request stays accepted, whatever goes wrong here afterwards. */
const reportFaults = (handle: () => Actions) =>
  defer(() => toActionStream(handle())).pipe(
    catchError((fault: unknown) => {
      errorReporting.captureException(fault)
      return EMPTY
    }),
  )

/** How a request that moves money has ended. `busy`: another one is under way, and nothing was sent. */
export type MoneyEnd<Result = unknown> =
  | { readonly name: 'accepted'; readonly result: Result }
  | { readonly name: 'refused' | 'unknown'; readonly error: unknown }
  | { readonly name: 'busy' }

/** Gets the end of a request once. Whoever sends one hands it over in the action, as `tell`. */
export type Tell<Result = unknown> = (end: MoneyEnd<Result>) => void

const tellSender = <Result>(action: unknown, end: MoneyEnd<Result>) => {
  const { payload } = action as { payload?: { tell?: Tell<Result> } }
  payload?.tell?.(end)
}

interface MoneyOptions<A> extends Pick<
  LoadingStateOptions<A>,
  'filter' | 'onBeforeAsyncAction' | 'onAfterAsyncAction' | 'timeout' | 'scheduler'
> {
  /** Loads what shows it: with its answer, and again when all lists have had their time to show it. */
  shownBy?: (action: A, state: RootState) => readonly Action[]
  /** Has the request looked for when its answer is lost, and the user told. */
  trace?: Trace<A>
  /** Nothing has moved: the exchange has said no, or never got the request. */
  onRefused: ErrorHook<A>
  /**
   * Nobody knows what became of the request. Tells the user so, and loads anew whatever shows it: open orders, balances,
   * statuses. These loads are made with `createLoadingStateEpic`, and ask the exchange whatever is cached.
   */
  onUnknown: (error: unknown, action: A, state: RootState) => readonly Action[]
}

/**
 * An effect for whatever moves money: orders, withdrawals, transfers. It sends once and never again by itself. Further
 * triggers are ignored until the outcome is known; when it stays unknown, until what shows it has been loaded anew. Who has
 * sent the action hears how it ended, by `useMoneyRequest`.
 *
 * The request is an operation of this package's `operations`, and takes the signal, so that nothing goes out after the
 * time-out.
 *
 *   const withdraw$ = createMoneyEpic(
 *     withdraw,
 *     ({ payload }, _state, signal) => createWithdrawal({ payload, options: { signal } }),
 *     () => withdrawalAccepted(),
 *     {
 *       onRefused: error => withdrawalRefused(getApiErrorCode(error)),
 *       onUnknown: () => [withdrawalUnknown(), loadWithdrawalStatuses(), loadBalances()],
 *     },
 *   )
 */
export const createMoneyEpic =
  <Source extends ActionSource, Result>(
    trigger: Source,
    send: (action: ActionFrom<Source>, state: RootState, signal: AbortSignal) => Promise<Result>,
    onAccepted: (result: Result, action: ActionFrom<Source>, state: RootState) => Actions,
    {
      onRefused,
      onUnknown,
      shownBy = () => [],
      trace,
      timeout = 30_000,
      scheduler = asyncScheduler,
      ...options
    }: MoneyOptions<ActionFrom<Source>>,
  ): Effect =>
  (action$, state$) => {
    const taken = new WeakSet<object>()
    const accepted = new Subject<ActionFrom<Source>>()
    const searches = trace && createSearches<ActionFrom<Source>>(typeOf(trigger), trace, scheduler)
    const run = createLoadingStateEpic(
      trigger,
      (action, state, signal) => {
        const request = () => send(action, state, signal)
        return countUntilAnswered(searches ? searches.sendAfter(action, state, signal, request) : request())
      },
      (result, action, state) => {
        tellSender(action, { name: 'accepted', result })
        return concat(
          reportFaults(() => onAccepted(result, action, state)),
          defer(() => {
            accepted.next(action)
            return EMPTY
          }),
        )
      },
      {
        ...options,
        timeout: timeout + (trace ? LEARNING_TIMEOUT : 0),
        scheduler,
        whileRunning: 'ignore',
        cancelStream: () => sessionChange$,
        onBeforeAsyncAction: (action, state) => {
          taken.add(action)
          return options.onBeforeAsyncAction?.(action, state)
        },
        onCatchError: (error, action, state) => {
          const isRefused = isRefusal(error)
          tellSender(action, { name: isRefused ? 'refused' : 'unknown', error })
          if (isRefused) return onRefused(error, action, state)
          searches?.begin(action, state, () => shownBy(action, state$.value))
          return loadAnew(onUnknown(error, action, state), state$, scheduler)
        },
      },
    )
    // Hears each trigger after the request has begun with it, or has ignored it.
    const tellIgnored$ = action$.pipe(
      ofType(trigger),
      filter(action => !taken.has(action)),
      tap(action => tellSender(action, { name: 'busy' })),
      ignoreElements(),
    )
    // The next request needn't wait for the lists.
    const show$ = accepted.pipe(
      mergeMap(action =>
        timer(0, SETTLED_AFTER_MS, scheduler).pipe(
          take(2),
          mergeMap(() => shownBy(action, state$.value)),
          takeUntil(sessionChange$),
        ),
      ),
    )
    return merge(run(action$, state$), tellIgnored$, show$, searches?.searches$ ?? EMPTY)
  }
