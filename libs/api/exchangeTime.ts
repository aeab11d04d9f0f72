/** By how many milliseconds the exchange's clock is ahead of this device's, as far as anybody knows. */
let lead = 0

/** An answer to a change comes from the exchange itself; any other may be a day old, out of a cache. */
export const learnExchangeTime = (method: string, { headers }: Pick<Response, 'headers'>) => {
  const time = method === 'GET' ? NaN : Date.parse(headers.get('date') ?? '')
  if (!Number.isNaN(time)) lead = time - Date.now()
}

/**
 * Milliseconds since the epoch by the exchange's clock. Whatever the exchange lets expire is measured by it: the device's own
 * may be hours wrong.
 */
export const getExchangeTime = () => Date.now() + lead

/** What the device's clock shows at that moment, for who counts down to it. */
export const toDeviceTime = (exchangeTimeInMs: number) => exchangeTimeInMs - lead
