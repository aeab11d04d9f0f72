import { CF_ACCESS_CLIENT_ID_HEADER, CF_ACCESS_CLIENT_SECRET_HEADER } from '@veltra/api/headers'
import { segmentation } from '@veltra/api/segmentation'
import { USER_AGENT } from '@veltra/app-shared/userAgent'
import { buildConfig } from '@veltra/framework/buildConfig'

const { VELTRA_CF_ACCESS_CLIENT_ID: clientId, VELTRA_CF_ACCESS_CLIENT_SECRET: clientSecret } = buildConfig

/** Both or neither: half of the pair opens no door. */
export const accessPair = clientId && clientSecret ? { clientId, clientSecret } : undefined

export const accessHeaders = accessPair && {
  [CF_ACCESS_CLIENT_ID_HEADER]: accessPair.clientId,
  [CF_ACCESS_CLIENT_SECRET_HEADER]: accessPair.clientSecret,
}

/** The exchange of this build, and what every request to it tells. */
export const requestConfig = {
  domain: buildConfig.VELTRA_IAPI_URL,
  segmentation,
  requestDefaults: {
    headers: { Referer: `${buildConfig.VELTRA_URL}/`, 'User-Agent': USER_AGENT, ...accessHeaders },
  },
}
