import { localOrigin } from './localOrigin'

type BuildValues = Readonly<Record<string, string | undefined>>

/** What every build needs, and may name otherwise. */
const DEFAULTS: BuildValues = {
  VELTRA_USER_AGENT: 'VeltraZim',
  DEFAULT_POLLING_INTERVAL_MS: '10000',
}

/** Makes a build run against the sandbox exchange with every feature switched on. */
const SANDBOX_VALUES: BuildValues = {
  SANDBOX_URL: localOrigin,
  VELTRA_IAPI_URL: localOrigin,
  VELTRA_STATUS_PAGE_URL: `${localOrigin}/status`,
  VELTRA_FUTURES_RESTRICTED_URL: `${localOrigin}/legal/futures-restrictions`,
  VELTRA_POST_STAKING_AT_VELTRA: `${localOrigin}/legal/staking-restrictions`,
  VELTRA_TERMS_CRYPTO_LOAN_JP_1_URL: `${localOrigin}/legal/jp/crypto-loan-terms`,
  VELTRA_TERMS_CRYPTO_LOAN_JP_2_URL: `${localOrigin}/legal/jp/crypto-loan-notes`,
  VELTRA_TERMS_CRYPTO_LOAN_JP_ETH_1_URL: `${localOrigin}/legal/jp/crypto-loan-terms-ether`,
  VELTRA_AGREEMENT_STAKING_JP_URL: `${localOrigin}/legal/jp/staking-agreement`,
  ENABLE_FUNDING_CRYPTO: 'true',
  ENABLE_FUNDING_FIAT: 'true',
  ENABLE_PUSH_NOTIFICATIONS: 'true',
  ENABLE_REQUEST_SIGN_IN_TFA_ON_WITHDRAW: 'true',
  ENABLE_STAKING: 'true',
  ENABLE_FUNDING_PLAID_PAYMENT_INITIATION: 'true',
  ENABLE_NATIVE_ONBOARDING: 'true',
  QA_MODE: 'true',
  VELTRA_NEW_TICKET_ARTICLE_ID: 'contact-support',
  // The stand-ins of outside services take any key; without one the app would count them as not configured.
  SENTRY_DSN: 'sandbox',
  SENTRY_ENV: 'sandbox',
  SEGMENT_APP_KEYS: 'sandbox',
  LAUNCHDARKLY_MOBILE_KEY: 'sandbox',
  LAUNCHDARKLY_SECONDARY_KEYS: '{"funding":"sandbox"}',
  PHRASE_DISTRIBUTION_ID: 'translation',
  PHRASE_ENVIRONMENT_ID: 'prod',
  PHRASE_ENVIRONMENT_ID_DEV: 'dev',
  SHARED_PHRASE_DISTRIBUTION_ID: 'shared',
  SHARED_PHRASE_ENVIRONMENT_ID: 'prod',
  SHARED_PHRASE_ENVIRONMENT_ID_DEV: 'dev',
}

const ownValues = JSON.parse(process.env.EXPO_PUBLIC_BUILD_VALUES || '{}') as BuildValues

/**
 * The values that a build is made with, by key. A release hands its own over as one JSON text:
 * `EXPO_PUBLIC_BUILD_VALUES='{"VELTRA_IAPI_URL":"https://…"}' npm run bundle`.
 * With `UPDATES_URL` it looks there for newer versions of itself. They carry no signature: who can write there can change
 * every app.
 * A build for another exchange takes nothing from the sandbox: neither its addresses nor its developer tools.
 */
export const buildEnvironment: BuildValues = {
  ...DEFAULTS,
  ...(!ownValues.VELTRA_IAPI_URL && SANDBOX_VALUES),
  ...ownValues,
}
