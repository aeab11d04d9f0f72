import type { AlertMarket } from './actions'

/** A future and the pair of its assets are different markets. */
export const getMarketKey = ({ base, quote, instrument }: AlertMarket) => instrument ?? `${base}/${quote}`
