import { localOrigin } from './localOrigin'

/** Makes a build run against the sandbox exchange with every feature switched on. */
const SANDBOX_VALUES: Record<string, string | undefined> = {
  VELTRA_IAPI_URL: localOrigin,
  ENABLE_FUNDING_CRYPTO: 'true',
  ENABLE_FUNDING_FIAT: 'true',
  ENABLE_PUSH_NOTIFICATIONS: 'true',
  ENABLE_REQUEST_SIGN_IN_TFA_ON_WITHDRAW: 'true',
  ENABLE_STAKING: 'true',
  ENABLE_FUNDING_PLAID_PAYMENT_INITIATION: 'true',
  ENABLE_NATIVE_ONBOARDING: 'true',
  QA_MODE: 'true',
  DEFAULT_POLLING_INTERVAL_MS: '10000',
}

/**
 * The values that a build is made with, by key. A release hands its own over as one JSON text:
 * `EXPO_PUBLIC_BUILD_VALUES='{"VELTRA_IAPI_URL":"https://…"}' npm run bundle`.
 */
export const buildEnvironment: Readonly<Record<string, string | undefined>> = {
  ...SANDBOX_VALUES,
  ...(JSON.parse(process.env.EXPO_PUBLIC_BUILD_VALUES || '{}') as Record<string, string>),
}
