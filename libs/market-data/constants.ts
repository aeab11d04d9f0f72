/** Decimals of an amount whose asset or pair gives none. */
export const DEFAULT_DECIMAL_PRECISION = 8
/** How often a screen takes new values from a stream of prices. */
export const DEFAULT_THROTTLE_MS = 500
export const DEFAULT_QUOTE_CURRENCY = 'USD'
/** The pair whose fees stand for all others. */
export const DEFAULT_ASSET_PAIR_ID = 'XBTUSD'
export const DISPLAY_NULL_NUMBER = '-'
