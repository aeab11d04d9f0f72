import { sessionChange$ } from '@veltra/framework/session'

/** The ids of the orders that a market's lists have shown since the user signed in. */
const known = new Map<string, Set<string>>()
sessionChange$.subscribe(() => known.clear())

export const knownOrders = {
  learn: (market: string, ids: readonly string[]) => {
    known.set(market, new Set([...(known.get(market) ?? []), ...ids]))
  },
  /** Those, and the ones that the feed tells of. Nothing as long as nobody has looked at the lists. */
  of: (market: string, live: readonly string[]) => {
    const ids = known.get(market)
    return ids ? [...new Set([...ids, ...live])] : null
  },
}
