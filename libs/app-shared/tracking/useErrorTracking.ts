import { useEffect } from 'react'
import { trackEvent } from './trackEvent'

/** Sends an event when a screen shows an error: "Sign In Error" for the event "Sign In". */
export const useErrorTracking = ({ event, error }: { event: string; error: unknown }) => {
  useEffect(() => {
    if (event && error) trackEvent(`${event} Error`, { error })
  }, [event, error])
}
