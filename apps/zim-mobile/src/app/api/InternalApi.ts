import { InternalApiService } from '@veltra/api/internalApi/InternalApiService'
import type { InternalApiRequestOptions } from '@veltra/api/internalApi/InternalApiConnection'
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { setLogoutHandler, type LogoutHandler } from './logout'
import { accessPair, requestConfig } from './requestConfig'
import { withErrorHandlers } from './withErrorHandlers'

export class ZimInternalApiService extends InternalApiService {
  /** What a failed request calls when it tells that the session has ended, on whichever way it was sent. */
  setLogout(handler: LogoutHandler) {
    setLogoutHandler(handler)
  }

  override async fetchResponse<Body = unknown>(path: string, options: InternalApiRequestOptions = {}) {
    try {
      return await super.fetchResponse<Body>(path, options)
    } catch (error) {
      await withErrorHandlers(({ handleFailure }) =>
        handleFailure([error as Error, path, options], { isReportedWithoutLogout: true }),
      )
      throw error
    }
  }
}

const { channel, device, product } = requestConfig.segmentation

/** The app's one hand-written service. Libs reach it as `internalApiService`. */
export const InternalApi = createOnFirstUse(
  () =>
    new ZimInternalApiService(requestConfig.domain, {
      userAgent: requestConfig.requestDefaults.headers['User-Agent'],
      channelID: channel,
      deviceType: device,
      product,
      ...accessPair,
    }),
)
