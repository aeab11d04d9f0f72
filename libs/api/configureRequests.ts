import { buildConfig } from '@veltra/framework/buildConfig'
import { CF_ACCESS_CLIENT_ID_HEADER, CF_ACCESS_CLIENT_SECRET_HEADER, type HeaderRecord } from './headers'
import { setVwebRequestConfig } from './runtime/requestConfig'
import { segmentation } from './segmentation'

/** Both or neither: half of the pair opens no door. */
const getAccessHeaders = (): HeaderRecord => {
  const { VELTRA_CF_ACCESS_CLIENT_ID: id, VELTRA_CF_ACCESS_CLIENT_SECRET: secret } = buildConfig
  return id && secret ? { [CF_ACCESS_CLIENT_ID_HEADER]: id, [CF_ACCESS_CLIENT_SECRET_HEADER]: secret } : {}
}

/** Points the operations at the exchange of this build. The app calls it once, before its first request. */
export const configureRequests = (userAgent: string) =>
  setVwebRequestConfig({
    config: {
      domain: buildConfig.VELTRA_IAPI_URL,
      segmentation,
      requestDefaults: {
        headers: { Referer: `${buildConfig.VELTRA_URL}/`, 'User-Agent': userAgent, ...getAccessHeaders() },
      },
    },
  })
