import { useQuery } from '@tanstack/react-query'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { getSlid } from '@veltra/api/operations/sessions'
import { queryOf } from '@veltra/api/queryOf'
import { LONGEST_TIMER_IN_MS } from '@veltra/framework/retryTimer'

const MS_IN_SECS = 1000
const TWENTY_SIX_MINUTES = 1560
const LEAD_IN_SECONDS = 120

/** How many milliseconds before the session has to be renewed, given when it ends in Unix seconds. */
export const getRefetchDelay = (expiryUnixTs?: number, preempt = 0) => {
  const usual = TWENTY_SIX_MINUTES * MS_IN_SECS
  if (!expiryUnixTs) return usual
  const now = Math.round(getExchangeTime() / MS_IN_SECS)
  const delay = Math.round((expiryUnixTs - now - preempt) * MS_IN_SECS)
  // A session that is as good as over must neither stop the renewals nor set off one after the other.
  return delay > 0 ? Math.min(delay, LONGEST_TIMER_IN_MS) : usual
}

/** The telemetry's session at the exchange, renewed before it ends. */
export const useTelemetrySlid = (enabled: boolean) =>
  useQuery({
    ...queryOf(getSlid),
    enabled,
    refetchOnWindowFocus: false,
    // A sign-in empties the cache, and whoever waits for data alone would never hear that it has to be asked for anew.
    notifyOnChangeProps: 'all',
    refetchInterval: ({ state }) => getRefetchDelay(state.data?.result.expires, LEAD_IN_SECONDS),
  })
