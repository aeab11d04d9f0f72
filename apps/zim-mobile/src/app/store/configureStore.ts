import createSagaMiddleware, { type Saga } from 'redux-saga'
import { recordError } from '@veltra/app-shared/recordError'
import { createStore } from '@veltra/framework/createStore'
import { createThrottleMiddleware } from '@veltra/framework/throttle'
import { resetOnLogout } from './resetOnLogout'

/** Screens need no batching of their own: the renderer draws all changes of one turn at once. */
export const createMiddleware = () => {
  const sagaMiddleware = createSagaMiddleware({ onError: error => recordError(error) })
  return { middleware: [createThrottleMiddleware(), sagaMiddleware], sagaMiddleware }
}

export const configureStore = (rootTask: Saga) => {
  const { middleware, sagaMiddleware } = createMiddleware()
  const { store, persistor } = createStore({ middleware, enhanceReducer: resetOnLogout, recordError })
  return { appStore: store, sagasManager: sagaMiddleware.run(rootTask), sagaMiddleware, persistor }
}
