import {
  applyMiddleware,
  combineReducers,
  legacy_createStore,
  type Middleware,
  type Reducer,
  type Store,
} from 'redux'
import { persistStore } from 'redux-persist'
import { defer, mergeMap, retry } from 'rxjs'
import { whenDrawn } from '@veltra/platform/whenDrawn'
import type { Action } from './createAction'
import { createEffectsMiddleware } from './effectsMiddleware'
import { moduleManager, type createModuleManager } from './moduleManager'
import type { RootState } from './state'

const RETRY_DELAY_IN_MS = 3000

interface StoreOptions {
  middleware: readonly Middleware[]
  enhanceReducer: (reducer: Reducer<RootState, Action>) => Reducer<RootState, Action>
  /** Receives what an effect throws; the effect goes on. */
  recordError: (error: unknown) => void
  modules?: Pick<ReturnType<typeof createModuleManager>, 'getValuesForAllModules'>
}

/** One store of all packages: their reducers under their slice keys, their effects, and the persisted slices. */
export const createStore = ({
  middleware,
  enhanceReducer,
  recordError,
  modules = moduleManager,
}: StoreOptions) => {
  const reducers = Object.assign({}, ...modules.getValuesForAllModules('reducers'))
  const effects = createEffectsMiddleware(recordError)
  const store = legacy_createStore(
    enhanceReducer(combineReducers(reducers) as unknown as Reducer<RootState, Action>),
    applyMiddleware(...middleware, effects.middleware),
  )
  effects.run(modules.getValuesForAllModules('effects').flat())
  const laterEffects = modules.getValuesForAllModules('laterEffects')
  defer(whenDrawn)
    .pipe(
      mergeMap(() => Promise.all(laterEffects.map(load => load()))),
      // A browser may have lost its connection.
      retry({ delay: RETRY_DELAY_IN_MS }),
    )
    .subscribe(groups => effects.join(groups.flat()))
  return { store, persistor: persistStore(store as unknown as Store) }
}
