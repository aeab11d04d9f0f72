/** What the user is doing while the signs of fraud are collected. */
export const RiskFlow = { SIGN_IN: 'login', SIGN_UP: 'signup' } as const

interface TelemetricsConfig {
  flow: (typeof RiskFlow)[keyof typeof RiskFlow]
}

/** The kit ignores what it is told before it runs; then it offers a new function. */
const ignore = (_config: TelemetricsConfig) => undefined

export const useTelemetrics = () => ({ updateTelemetricsConfig: ignore })
