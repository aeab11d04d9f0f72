import { addVwebRequestListener } from '@veltra/api/runtime/vwebRequest'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { requestConfig } from './requestConfig'
import { withErrorHandlers } from './withErrorHandlers'

const toError = (thrown: unknown) =>
  thrown instanceof Error ? thrown : new Error(`Unknown Api error thrown ${String(thrown)}`)

/** Points the operations at the exchange of this build. To be called once, before the first request. */
export const configureRequests = () => {
  setVwebRequestConfig({
    config: { ...requestConfig, isSameUser: async () => (await import('./isSameUser')).isSameUser() },
  })
  addVwebRequestListener({
    listener: ({ error, request }) => {
      if (error === undefined) return
      void withErrorHandlers(({ handleApiError }) => handleApiError(toError(error), request.path, request))
    },
  })
}
