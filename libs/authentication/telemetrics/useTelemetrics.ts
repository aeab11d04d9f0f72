import { createContext, useContext } from 'react'
import { createTelemetrics } from './createTelemetrics'

export const TelemetricsContext = createContext(createTelemetrics())

/**
 * Tells the fraud-risk service what happens in a form. Until it has started, all of this does nothing; then the
 * functions change once, so that an effect which depends on them says again what the user is doing.
 */
export const useTelemetrics = () => useContext(TelemetricsContext)

interface VendorSession {
  isReady: boolean
  /** Goes along with the requests to sign in and to sign up, by which the exchange finds their telemetry. */
  slid?: string
}

export const VendorSessionContext = createContext<VendorSession>({ isReady: false })

export const useVendorSession = () => useContext(VendorSessionContext)
