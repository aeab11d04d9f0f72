import {
  asyncScheduler,
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  ignoreElements,
  merge,
  mergeMap,
  Subject,
  take,
  takeUntil,
  tap,
  timer,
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
} from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { errorReporting } from '@veltra/platform/errorReporting'
import { isRefusal } from './errorCodes/isRefusal'
import { createSearches, type Trace } from './lostMoney'
import { countUntilAnswered } from './moneyUnderWay'
import { SETTLED_AFTER_MS } from './sentSettings'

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
  'filter' | 'onBeforeAsyncAction' | 'onAfterAsyncAction' | 'scheduler'
> {
  /** Loads what shows it unless it was refused: at once, and again when all lists have had their time to show it. */
  shownBy?: (action: A, state: RootState) => readonly Action[]
  /** Has the request looked for when its answer is lost, and the user told. */
  trace?: Trace<A>
  /** Nothing has moved: the exchange has said no, or never got the request. */
  onRefused: ErrorHook<A>
  /** Nobody knows what became of the request. */
  onUnknown?: ErrorHook<A>
}

/**
 * An effect for whatever moves money: orders, withdrawals, transfers. It sends once and never again by itself. Further
 * triggers are ignored until it has an answer, or nobody waits for one any more; `trace` has the user asked before another
 * one follows. Who has sent the action hears how it ended, by `useMoneyRequest`.
 *
 * The request is an operation of this package's `operations`, each of which gives up by itself, and takes the signal, so that
 * nothing goes out once the session is over.
 *
 *   const withdraw$ = createMoneyEpic(
 *     withdraw,
 *     ({ payload }, _state, signal) => createWithdrawal({ payload, options: { signal } }),
 *     () => withdrawalAccepted(),
 *     {
 *       onRefused: error => withdrawalRefused(getApiErrorCode(error)),
 *       onUnknown: () => withdrawalUnknown(),
 *       shownBy: () => [loadWithdrawalStatuses(), loadBalances()],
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
      scheduler = asyncScheduler,
      ...options
    }: MoneyOptions<ActionFrom<Source>>,
  ): Effect =>
  (action$, state$) => {
    const taken = new WeakSet<object>()
    /** Requests that have moved money, or may have. */
    const moved = new Subject<ActionFrom<Source>>()
    const searches = trace && createSearches<ActionFrom<Source>>(typeOf(trigger), trace, scheduler)
    const run = createLoadingStateEpic(
      trigger,
      (action, state, signal) => {
        const request = () => send(action, state, signal)
        return countUntilAnswered(searches ? searches.sendAfter(action, state, request) : request(), signal)
      },
      (result, action, state) => {
        tellSender(action, { name: 'accepted', result })
        return concat(
          reportFaults(() => onAccepted(result, action, state)),
          defer(() => {
            moved.next(action)
            return EMPTY
          }),
        )
      },
      {
        ...options,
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
          moved.next(action)
          return onUnknown?.(error, action, state)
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
    const show$ = moved.pipe(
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
