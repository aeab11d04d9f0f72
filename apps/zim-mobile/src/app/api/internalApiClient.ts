import { InternalApiClient } from '@veltra/api/resourceClient/InternalApiClient'
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { requestConfig } from './requestConfig'
import { withErrorHandlers } from './withErrorHandlers'

/** The app's one resource client. */
export const internalApiClient = createOnFirstUse(() => {
  const client = new InternalApiClient(requestConfig)
  client.addRequestListener(({ error, path, options }) => {
    if (!error) return
    void withErrorHandlers(({ handleFailure }) =>
      handleFailure([error, path, options], { isReportedWithoutLogout: false }),
    )
  })
  return client
})
