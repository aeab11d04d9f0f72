import { defer, Observable, Subject } from 'rxjs'
import type { Dispatch, Middleware } from 'redux'
import type { Action } from './createAction'
import type { Effect, StateStream } from './effects'
import { createExponentialBackoffRetryTimer } from './retryTimer'
import type { RootState } from './state'

type RecordError = (error: unknown) => void

const createStateStream = (getState: () => RootState) => {
  const change$ = new Subject<RootState>()
  const state$ = new Observable<RootState>(subscriber => {
    subscriber.next(getState())
    return change$.subscribe(subscriber)
  })
  Object.defineProperty(state$, 'value', { get: getState })
  return { change$, state$: state$ as StateStream }
}

/** An effect that fails sooner after its start fails at once. */
const SOON_IN_MS = 1000
const getPause = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 100, maxDelay: 10_000 })

/**
 * Runs an effect for the life of the store. An exception is recorded and the effect starts again; one that fails at once
 * each time is given growing pauses, since it would leave no time for anything else.
 */
const runEffect = (
  effect: Effect,
  action$: Observable<Action>,
  state$: StateStream,
  dispatch: (action: Action) => void,
  recordError: RecordError,
) => {
  let failuresInARow = 0
  const start = () => {
    const startedAt = Date.now()
    const fail = (error: unknown) => {
      recordError(error)
      failuresInARow = Date.now() - startedAt < SOON_IN_MS ? failuresInARow + 1 : 1
      if (failuresInARow === 1) start()
      else setTimeout(start, getPause(failuresInARow - 1))
    }
    defer(() => effect(action$, state$)).subscribe({ next: dispatch, error: fail })
  }
  start()
}

export const createEffectsMiddleware = (recordError: RecordError) => {
  const action$ = new Subject<Action>()
  const running = new Set<Effect>()
  /** All actions until the effects that start later have heard them. */
  let past: Action[] | undefined = []
  let launch: (effects: readonly Effect[], from$?: Observable<Action>) => void = () => undefined

  const middleware: Middleware<object, RootState, Dispatch<Action>> = store => {
    const { change$, state$ } = createStateStream(store.getState)
    const dispatch = (action: Action) => void store.dispatch(action)
    launch = (effects, from$ = action$) => {
      for (const effect of effects) {
        if (running.has(effect)) continue
        running.add(effect)
        runEffect(effect, from$, state$, dispatch, recordError)
      }
    }

    // Effects answer actions with actions. Each is announced only when all effects have seen the one before it.
    const announcements: { state: RootState; action: Action }[] = []
    let isAnnouncing = false
    let lastState: RootState | undefined
    const announce = () => {
      if (isAnnouncing) return
      isAnnouncing = true
      try {
        for (let next = announcements.shift(); next; next = announcements.shift()) {
          if (next.state !== lastState) change$.next((lastState = next.state))
          past?.push(next.action)
          action$.next(next.action)
        }
      } finally {
        isAnnouncing = false
      }
    }
    return next => action => {
      const result = next(action)
      announcements.push({ state: store.getState(), action: action as Action })
      announce()
      return result
    }
  }

  /** Starts effects that come later, once. They hear first all that was done without them, in its order. */
  const join = (effects: readonly Effect[]) => {
    const late$ = new Subject<Action>()
    launch(effects, late$)
    // What they answer is added on the way.
    for (const action of past ?? []) late$.next(action)
    past = undefined
    action$.subscribe(late$)
  }

  return { middleware, run: (effects: readonly Effect[]) => launch(effects), join }
}
