import { AUTH_REDUCER_KEY } from '@veltra/authentication/auth'
import { ZIM_AUTH_REDUCER_KEY } from '@veltra/authentication/zimAuth'
import { forgetRecords } from '@veltra/framework/persist'
import { restartApp } from '@veltra/platform/restartApp'
import { storePersistor } from './store'

/** The session with its lock. */
const NO_SETTINGS = [AUTH_REDUCER_KEY, ZIM_AUTH_REDUCER_KEY]

export const startWithoutSettings = async () => {
  storePersistor.pause()
  // What waits to be written would bring the records back.
  await storePersistor.flush()
  await forgetRecords(NO_SETTINGS)
  await restartApp()
}
