import { AUTH_REDUCER_KEY } from '@veltra/authentication/auth'
import { ZIM_AUTH_REDUCER_KEY } from '@veltra/authentication/zimAuth'
import { forgetRecords } from '@veltra/framework/persist'
import { ORDER_ATTEMPTS_KEY } from '@veltra/order-form/attempts'
import { restartApp } from '@veltra/platform/restartApp'
import { storePersistor } from './store'

/** Neither the session with its lock, nor the orders of which nobody knows yet whether the exchange has them. */
const NO_SETTINGS = [AUTH_REDUCER_KEY, ZIM_AUTH_REDUCER_KEY, ORDER_ATTEMPTS_KEY]

export const startWithoutSettings = async () => {
  storePersistor.pause()
  // What waits to be written would bring the records back.
  await storePersistor.flush()
  await forgetRecords(NO_SETTINGS)
  await restartApp()
}
