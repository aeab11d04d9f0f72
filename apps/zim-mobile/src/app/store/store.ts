import { BehaviorSubject, type Observable } from 'rxjs'
import type { RootState, Selector } from '@veltra/framework/state'
import { configureStore } from './configureStore'
import { rootSaga } from './rootSaga'

export const createAppStore = () => {
  const { appStore, persistor } = configureStore(rootSaga)
  return { appStore, persistor }
}

const { appStore, persistor } = createAppStore()

export const store = appStore
export const storePersistor = persistor

const state$ = new BehaviorSubject(store.getState())
store.subscribe(() => state$.next(store.getState()))

/** The state tree over time, the current one first. */
export const store$: Observable<RootState> = state$

/** Reads the store once, for code outside a screen's render. */
export const getSelectorSnapshot = <Result>(selector: Selector<Result>) => selector(store.getState())
