import { useEffect } from 'react'
import { errorReporting } from '@veltra/platform/errorReporting'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Tells us, however often the screen is drawn, that the exchange sends what the app can't show. */
export const useReportOnce = (message: string | undefined, extra?: Record<string, unknown>) => {
  const report = useEffectEvent(() => {
    if (message) errorReporting.captureMessage(message, { level: 'warning', extra })
  })
  useEffect(() => report(), [message])
}
