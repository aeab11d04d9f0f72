import { toCome } from '@veltra/framework/toCome'

export const MarketTrades = toCome('The recent trades of a market', () => null)
