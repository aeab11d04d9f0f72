import { toCome } from '@veltra/framework/toCome'

/** What the user is doing while the signs of fraud are collected. */
export const RiskFlow = { SIGN_IN: 'login', SIGN_UP: 'signup' } as const

interface TelemetricsConfig {
  flow: (typeof RiskFlow)[keyof typeof RiskFlow]
}

const updateTelemetricsConfig = toCome(
  'The signs of fraud, told what the user does',
  (_config: TelemetricsConfig) => undefined,
)

export const useTelemetrics = () => ({ updateTelemetricsConfig })
