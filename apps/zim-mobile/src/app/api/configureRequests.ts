import { addVwebRequestListener } from '@veltra/api/runtime/vwebRequest'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { recordError } from '@veltra/app-shared/recordError'
import { requestConfig } from './requestConfig'
import { withErrorHandlers } from './withErrorHandlers'

const toError = (thrown: unknown) =>
  thrown instanceof Error ? thrown : new Error(`Unknown Api error thrown ${String(thrown)}`)

/**
 * Points the operations at the exchange of this build. To be called once, before the first request, which can fail before the
 * app's packages are there: without them there is no store, which those who deal with failures read.
 */
export const configureRequests = (loadPackages: () => Promise<unknown>) => {
  setVwebRequestConfig({
    config: { ...requestConfig, isSameUser: async () => (await import('./isSameUser')).isSameUser() },
  })
  addVwebRequestListener({
    listener: ({ error, request }) => {
      if (error === undefined) return
      const handle = () =>
        withErrorHandlers(({ handleApiError }) => handleApiError(toError(error), request.path, request))
      loadPackages().then(handle, recordError)
    },
  })
}
