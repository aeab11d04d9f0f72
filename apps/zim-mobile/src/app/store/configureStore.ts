import { unstable_batchedUpdates as batch } from 'react-native'
import createSagaMiddleware, { type Saga } from 'redux-saga'
import { recordError } from '@veltra/app-shared/recordError'
import { createStore } from '@veltra/framework/createStore'
import { createThrottleMiddleware } from '@veltra/framework/throttle'
import { resetOnLogout } from './resetOnLogout'

interface SagaEffect {
  type?: string
}

export const createMiddleware = () => {
  const sagaMiddleware = createSagaMiddleware({
    onError: error => recordError(error),
    effectMiddlewares: [
      next => (effect: SagaEffect | undefined) => {
        if (effect?.type === 'ALL') batch(() => next(effect))
        else next(effect)
      },
    ],
  })
  return { middleware: [createThrottleMiddleware(), sagaMiddleware], sagaMiddleware }
}

export const configureStore = (rootTask: Saga) => {
  const { middleware, sagaMiddleware } = createMiddleware()
  const { store, persistor } = createStore({ middleware, enhanceReducer: resetOnLogout, recordError })
  return { appStore: store, sagasManager: sagaMiddleware.run(rootTask), sagaMiddleware, persistor }
}
