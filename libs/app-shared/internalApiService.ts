import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { appModuleConfig } from './appModule'

/** The hand-written API service of the app that this package runs in. */
export const internalApiService = createOnFirstUse(() => {
  const service = appModuleConfig('api')
  if (!service) throw new Error('The app package is configured without an API service')
  return service
})
