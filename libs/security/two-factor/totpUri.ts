import type { CreateTfaResult } from '@veltra/api/operations/secondFactorRecords'
import { buildConfig } from '@veltra/framework/buildConfig'
import { client } from '@veltra/platform/client'
import { isGoogleAuthTotpResult } from './tfaMethods'

const LABEL = 'Veltra - Sign-in'

type TotpResult = Extract<CreateTfaResult, { type: 'google_auth_totp' }>

const toUri = (label: string, issuer: string, { data, params }: Partial<TotpResult>) => {
  const query = new URLSearchParams({
    secret: data ?? '',
    issuer,
    ...(params && { algorithm: params.algo.toUpperCase(), digits: String(params.otplen) }),
    ...(params?.interval && { period: String(params.interval) }),
  })
  return `otpauth://totp/${encodeURIComponent(label)}?${query.toString()}`
}

const getDomain = () => (buildConfig.VELTRA_URL ? new URL(buildConfig.VELTRA_URL).hostname : '')

const getIssuer = () => client.host?.split('.').slice(-2).join('.') || getDomain()

interface Registration {
  /** Goes into a QR code. It holds the secret: never log or store it. */
  qrCodeUri: string
  /** For who can't scan. */
  secretCode: string
}

/** What an authenticator app needs to give codes for the account. */
export const getAuthenticatorRegistrationData = ({
  email,
  createTfaResult,
}: {
  email: string
  createTfaResult: TotpResult
}): Registration => ({
  qrCodeUri: toUri(`${LABEL} ${email}`, getIssuer(), createTfaResult),
  secretCode: createTfaResult.data,
})

/** The same address for the set-up of the sign-in, which names the user. */
export const buildTOTPUri = (result: CreateTfaResult, { username }: { username?: string } = {}) =>
  toUri(
    username ? `${LABEL} (${username})` : LABEL,
    getDomain(),
    isGoogleAuthTotpResult(result) ? result : {},
  )
