import { buildEnvironment } from '@veltra/platform/buildEnvironment'

const text = (key: string) => buildEnvironment[key] ?? ''
const isOn = (key: string) => buildEnvironment[key] === 'true'

const apiOrigin = text('VELTRA_IAPI_URL')
const siteOrigin = text('VELTRA_URL') || apiOrigin
const feedOf = (key: string, path: string) => text(key) || apiOrigin.replace(/^http/, 'ws') + path

/** The build values that the packages share. The app's own stand in `config`. */
export const buildConfig = {
  VELTRA_IAPI_URL: apiOrigin,
  VELTRA_URL: siteOrigin,
  VELTRA_FUTURES_URL: text('VELTRA_FUTURES_URL') || apiOrigin,
  VELTRA_STATUS_API_URL: text('VELTRA_STATUS_API_URL') || apiOrigin,
  VELTRA_WEBSOCKETS_URL: feedOf('VELTRA_WEBSOCKETS_URL', '/ws/v1/public'),
  VELTRA_WEBSOCKETS_AUTH_URL: feedOf('VELTRA_WEBSOCKETS_AUTH_URL', '/ws/v1/private'),
  VELTRA_WEBSOCKETS_AUTH_V2_URL: feedOf('VELTRA_WEBSOCKETS_AUTH_V2_URL', '/ws/v2/private'),
  VELTRA_WEBSOCKETS_V2_FRONTEND_URL: feedOf('VELTRA_WEBSOCKETS_V2_FRONTEND_URL', '/ws/v2/frontend'),
  VELTRA_FUTURES_WEBSOCKETS_URL: feedOf('VELTRA_FUTURES_WEBSOCKETS_URL', '/ws/futures'),
  VELTRA_FUTURES_STATUS_WEBSOCKETS_URL: feedOf('VELTRA_FUTURES_STATUS_WEBSOCKETS_URL', '/ws/futures/status'),
  /** Where the content service tells what to be warned of on a network. */
  CMS_API_URL: text('CMS_API_URL'),
  /** Where banks lead the user back to. */
  PLAID_REDIRECT_URL: text('PLAID_REDIRECT_URL') || `${siteOrigin}/plaid/mobile-redirect/zim`,
  VELTRA_CF_ACCESS_CLIENT_ID: text('VELTRA_CF_ACCESS_CLIENT_ID'),
  VELTRA_CF_ACCESS_CLIENT_SECRET: text('VELTRA_CF_ACCESS_CLIENT_SECRET'),
  VELTRA_URL_OVERRIDDEN: isOn('VELTRA_URL_OVERRIDDEN'),
  PHRASE_DISTRIBUTION_ID: text('PHRASE_DISTRIBUTION_ID'),
  PHRASE_ENVIRONMENT_ID: text('PHRASE_ENVIRONMENT_ID'),
  PHRASE_ENVIRONMENT_ID_DEV: text('PHRASE_ENVIRONMENT_ID_DEV'),
  SHARED_PHRASE_DISTRIBUTION_ID: text('SHARED_PHRASE_DISTRIBUTION_ID'),
  SHARED_PHRASE_ENVIRONMENT_ID: text('SHARED_PHRASE_ENVIRONMENT_ID'),
  SHARED_PHRASE_ENVIRONMENT_ID_DEV: text('SHARED_PHRASE_ENVIRONMENT_ID_DEV'),
  E2E_MODE: isOn('E2E_MODE'),
  E2E_RANDOM_IP: text('E2E_RANDOM_IP'),
  LAUNCHDARKLY_MOBILE_KEY: text('LAUNCHDARKLY_MOBILE_KEY'),
  LAUNCHDARKLY_SECONDARY_KEYS: text('LAUNCHDARKLY_SECONDARY_KEYS'),
  SEGMENT_APP_KEYS: text('SEGMENT_APP_KEYS'),
  UID_SALT: text('UID_SALT'),
  VELTRA_SUPPORT_FUNDING_2FA_ARTICLE_ID: text('VELTRA_SUPPORT_FUNDING_2FA_ARTICLE_ID'),
} as const
