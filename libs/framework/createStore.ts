import {
  applyMiddleware,
  combineReducers,
  legacy_createStore,
  type Middleware,
  type Reducer,
  type Store,
} from 'redux'
import { persistStore } from 'redux-persist'
import { defer, mergeMap, retry, timer } from 'rxjs'
import { pageEnd$ } from '@veltra/platform/pageEnd'
import { whenDrawn } from '@veltra/platform/whenDrawn'
import type { Action } from './createAction'
import { createEffectsMiddleware } from './effectsMiddleware'
import { moduleManager, type createModuleManager } from './moduleManager'
import type { RootState } from './state'
import { setPersistor, storeState } from './storeState'
import { followOtherTabs } from './tabNews'

const RETRY_DELAY_IN_MS = 3000

interface StoreOptions {
  middleware: readonly Middleware[]
  enhanceReducer: (reducer: Reducer<RootState, Action>) => Reducer<RootState, Action>
  /** Receives what an effect throws, at its start too; the effect goes on. */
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
  let lastFailure: string | undefined
  defer(whenDrawn)
    .pipe(
      mergeMap(() => Promise.all(laterEffects.map(load => load()))),
      retry({
        delay: error => {
          // A browser may have lost its connection. What fails for good does so each time, and is recorded once.
          if (lastFailure !== String(error)) recordError(error)
          lastFailure = String(error)
          return timer(RETRY_DELAY_IN_MS)
        },
      }),
    )
    .subscribe(groups => effects.join(groups.flat()))
  const persistor = persistStore(store as unknown as Store)
  setPersistor(persistor)
  pageEnd$.subscribe(() => void storeState().catch(recordError))
  followOtherTabs(store.dispatch)
  return { store, persistor }
}
