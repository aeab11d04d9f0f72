import { Observable, Subject, Subscription, take } from 'rxjs'
import type { Dispatch, Middleware } from 'redux'
import type { Action } from './createAction'
import type { Effect, StateStream } from './effects'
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

/**
 * Runs an effect for the life of the store. An exception is recorded and the effect starts again; one that fails
 * while it starts waits for the next action, so that a bad state cannot spin.
 */
const runEffect = (
  effect: Effect,
  action$: Observable<Action>,
  state$: StateStream,
  dispatch: (action: Action) => void,
  recordError: RecordError,
): Subscription => {
  const running = new Subscription()
  const start = () => {
    let isStarting = true
    const fail = (error: unknown) => {
      recordError(error)
      if (isStarting) running.add(action$.pipe(take(1)).subscribe(start))
      else start()
    }
    try {
      running.add(effect(action$, state$).subscribe({ next: dispatch, error: fail }))
    } catch (error) {
      fail(error)
    }
    isStarting = false
  }
  start()
  return running
}

export const createEffectsMiddleware = (recordError: RecordError) => {
  const action$ = new Subject<Action>()
  let launch: (effects: readonly Effect[]) => Subscription = () => Subscription.EMPTY

  const middleware: Middleware<object, RootState, Dispatch<Action>> = store => {
    const { change$, state$ } = createStateStream(store.getState)
    const dispatch = (action: Action) => void store.dispatch(action)
    launch = effects => {
      const all = new Subscription()
      for (const effect of effects) all.add(runEffect(effect, action$, state$, dispatch, recordError))
      return all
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

  return { middleware, run: (effects: readonly Effect[]) => launch(effects) }
}
