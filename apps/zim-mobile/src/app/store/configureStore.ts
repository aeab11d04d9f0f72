import type { Middleware } from 'redux'
import createSagaMiddleware, { type Saga } from 'redux-saga'
import { recordError } from '@veltra/app-shared/recordError'
import { changesSession } from '@veltra/authentication/sessionChange'
import type { Action } from '@veltra/framework/createAction'
import { createStore } from '@veltra/framework/createStore'
import { changeSession } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { createThrottleMiddleware } from '@veltra/framework/throttle'
import { resetOnLogout } from './resetOnLogout'

/** Ends what was begun for the last user before anything can be begun for the next. */
const watchSessions: Middleware<object, RootState> =
  ({ getState }) =>
  next =>
  action => {
    if (changesSession(action as Action, getState())) changeSession()
    return next(action)
  }

/** Screens need no batching of their own: the renderer draws all changes of one turn at once. */
export const createMiddleware = () => {
  const sagaMiddleware = createSagaMiddleware({ onError: error => recordError(error) })
  return { middleware: [watchSessions, createThrottleMiddleware(), sagaMiddleware], sagaMiddleware }
}

export const configureStore = (rootTask: Saga) => {
  const { middleware, sagaMiddleware } = createMiddleware()
  const { store, persistor } = createStore({ middleware, enhanceReducer: resetOnLogout, recordError })
  return { appStore: store, sagasManager: sagaMiddleware.run(rootTask), sagaMiddleware, persistor }
}
