import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react'
import { errorReporting } from '@veltra/platform/errorReporting'
import { isAndroid } from '@veltra/platform/os'
import { createTelemetrics } from './createTelemetrics'
import { TelemetricsContext, VendorSessionContext } from './useTelemetrics'
import { useTelemetrySlid } from './useTelemetrySlid'

interface Vendor {
  clientId?: string
  environment?: string
}

/** Starts the kit of the fraud-risk service, which no start of the app waits for. */
export const telemetricsSetup = async (clientId: string, slid: string, environment = '') => {
  const { riskTelemetry } = await import('@veltra/platform/riskTelemetry')
  if (riskTelemetry === 'unavailable') return createTelemetrics()
  try {
    await riskTelemetry.setupSDK({
      clientId,
      sessionKey: slid,
      environment,
      enableBehaviorBiometrics: true,
      enableClipboardTracking: isAndroid,
      enableFieldTracking: true,
    })
  } catch (error) {
    errorReporting.captureException(error)
  }
  return createTelemetrics(riskTelemetry)
}

const useStartedTelemetrics = (isEnabled: boolean, { clientId, environment }: Vendor, slid?: string) => {
  const [telemetrics, setTelemetrics] = useState(() => createTelemetrics())
  const hasStarted = useRef(false)

  useEffect(() => {
    if (!isEnabled || !clientId || !slid || hasStarted.current) return
    hasStarted.current = true
    telemetricsSetup(clientId, slid, environment).then(setTelemetrics, errorReporting.captureException)
  }, [isEnabled, clientId, environment, slid])

  return telemetrics
}

/** Ties what the user does in the forms of sign-in and sign-up to a session that the exchange knows. */
export const TelemetricsProvider = ({
  isEnabled,
  vendor,
  children,
}: {
  isEnabled: boolean
  vendor: Vendor
  children: ReactNode
}) => {
  const { data } = useTelemetrySlid(isEnabled)
  // The kit keeps the session that it was started with, so the requests name that one too, however often it is renewed.
  const [slid, setSlid] = useState<string>()
  if (slid === undefined && data?.slid) setSlid(data.slid)

  const session = useMemo(() => ({ isReady: slid !== undefined, slid }), [slid])
  const telemetrics = useStartedTelemetrics(isEnabled, vendor, slid)

  return (
    <VendorSessionContext value={session}>
      <TelemetricsContext value={telemetrics}>{children}</TelemetricsContext>
    </VendorSessionContext>
  )
}
