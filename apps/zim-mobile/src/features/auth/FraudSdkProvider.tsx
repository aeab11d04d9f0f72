import type { ReactNode } from 'react'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { isFraudSdkEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { TelemetricsProvider } from '@veltra/authentication/telemetrics/TelemetricsProvider'

const VENDOR = { clientId: config.SARDINE_CLIENT_ID, environment: config.SARDINE_ENVIRONMENT }

/** Reports the signs of fraud at sign-in and sign-up, where that is switched on. */
export const FraudSdkProvider = ({ children }: { children: ReactNode }) => (
  <TelemetricsProvider isEnabled={useSelector(isFraudSdkEnabledSelector)} vendor={VENDOR}>
    {children}
  </TelemetricsProvider>
)
