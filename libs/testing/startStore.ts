import {
  applyMiddleware,
  combineReducers,
  legacy_createStore,
  type Middleware,
  type Reducer,
  type UnknownAction,
} from 'redux'
import { PAUSE, PERSIST, REHYDRATE } from 'redux-persist'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import { createEffectsMiddleware } from '@veltra/framework/effectsMiddleware'
import { moduleManager } from '@veltra/framework/moduleManager'
import type { RootState } from '@veltra/framework/state'
import './packages'

/** Tells all persisted slices at once that the device holds nothing, and keeps them from writing to it. */
const restoreNothing = (dispatch: (action: UnknownAction) => void) => {
  const keys: string[] = []
  dispatch({ type: PERSIST, register: (key: string) => keys.push(key), rehydrate: () => undefined })
  dispatch({ type: PAUSE })
  for (const key of keys) dispatch({ type: REHYDRATE, key })
}

const fail = (error: unknown) => {
  throw error
}

/**
 * The real store, with the state tree of all packages. Only the given effects run in it. `dispatched` holds all actions
 * since the start, those of the effects among them.
 *
 *   const { store, dispatched } = startStore(tradeEffects)
 *   store.dispatch(cancelOrder('A'))
 *   expect(dispatched).toContainEqual(orderCancelled('A'))
 */
export const startStore = (effects: readonly Effect[] = []) => {
  const dispatched: Action[] = []
  const record: Middleware = () => next => action => {
    dispatched.push(action as Action)
    return next(action)
  }
  const reducers = Object.assign({}, ...moduleManager.getValuesForAllModules('reducers'))
  const { middleware, run } = createEffectsMiddleware(fail)
  const store = legacy_createStore(
    combineReducers(reducers) as unknown as Reducer<RootState, Action>,
    applyMiddleware(record, middleware),
  )
  restoreNothing(store.dispatch)
  dispatched.length = 0
  run(effects)
  return { store, dispatched }
}

/** The state tree after these actions. */
export const stateAfter = (...actions: readonly Action[]) => {
  const { store } = startStore()
  actions.forEach(store.dispatch)
  return store.getState()
}
