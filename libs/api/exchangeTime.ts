const KEY = 'exchangeTimeLead'

/** Times are under way for a while, and a phone that wakes up reads old ones first. Only a clock that was set is off by more. */
const LATEST_IN_MS = 60_000

/** By how many milliseconds the exchange's clock is ahead of this device's, as far as anybody knows. */
let lead = 0
let isOfThisRun = false

/** The sandbox exchange shares this file, and has no device to keep anything on. */
interface Store {
  getNumber: (key: string) => number | undefined
  set: (key: string, value: number) => void
}
let store: Store | undefined

/** Has what was learned outlive a restart. */
export const keepExchangeTime = (deviceStore: Store) => {
  store = deviceStore
  if (!isOfThisRun) lead = store.getNumber(KEY) ?? 0
}

/** Whoever counts down would begin anew with each smaller difference. */
const PRECISION_IN_MS = 1000

/** Takes the exchange's time of this moment. What comes latest is furthest behind, so the greatest lead is the truest. */
export const learnTime = (time: number) => {
  const seen = time - Date.now()
  if (Number.isNaN(seen)) return
  if (isOfThisRun && seen < lead + PRECISION_IN_MS && seen > lead - LATEST_IN_MS) return
  isOfThisRun = true
  lead = seen
  store?.set(KEY, lead)
}

/** An answer to a change comes from the exchange itself; any other may be a day old, out of a cache. */
export const learnExchangeTime = (method: string, { headers }: Pick<Response, 'headers'>) => {
  if (method !== 'GET') learnTime(Date.parse(headers.get('date') ?? ''))
}

/**
 * Milliseconds since the epoch by the exchange's clock. Whatever the exchange lets begin or expire is measured by it: the
 * device's own may be hours wrong.
 */
export const getExchangeTime = () => Date.now() + lead

/** What the device's clock shows at that moment, for who counts down to it. */
export const toDeviceTime = (exchangeTimeInMs: number) => exchangeTimeInMs - lead
