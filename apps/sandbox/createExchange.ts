import { createMarket } from './market/createMarket'
import { seedOf } from './market/noise'

export type ExchangeOptions = {
  /** The same seed gives the same markets. */
  seed?: string
  /** Milliseconds since the epoch. */
  now?: () => number
}

export type Exchange = ReturnType<typeof createExchange>

/** What routes and feeds share: the clock and the markets. */
export function createExchange({ seed = 'veltra', now = Date.now }: ExchangeOptions) {
  return { now, seconds: () => now() / 1000, market: createMarket(seedOf(0, seed)) }
}
