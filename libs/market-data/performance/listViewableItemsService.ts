import { keyOf, type MarketPeriod } from './market'

type Listener = (isVisible: boolean) => void

const listeners = new Map<string, Set<Listener>>()
const visible = new Set<string>()

/** Tells the rows of a list which of them are seen. */
export const listViewableItemsService = {
  emit: (market: MarketPeriod, isVisible: boolean) => {
    const key = keyOf(market)
    if (isVisible) visible.add(key)
    else visible.delete(key)
    listeners.get(key)?.forEach(listener => listener(isVisible))
  },

  /** A row that comes later than its list's report hears it at once. */
  subscribe: (market: MarketPeriod, listener: Listener) => {
    const key = keyOf(market)
    const ofMarket = listeners.get(key) ?? new Set()
    listeners.set(key, ofMarket.add(listener))
    if (visible.has(key)) listener(true)
    return () => {
      ofMarket.delete(listener)
      if (ofMarket.size === 0) listeners.delete(key)
    }
  },
}
