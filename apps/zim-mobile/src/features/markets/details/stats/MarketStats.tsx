import { toCome } from '@veltra/framework/toCome'

export const MarketStats = toCome('The figures of a market', () => null)
