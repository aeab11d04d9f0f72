export { DEFAULT_ASSET_PAIR_ID } from '@veltra/api/apiSlice/actions/tradeVolume'

/** Decimals of an amount whose asset or pair gives none. */
export const DEFAULT_DECIMAL_PRECISION = 8
/** How often a screen takes new values from a stream of prices. */
export const DEFAULT_THROTTLE_MS = 500
export const DEFAULT_QUOTE_CURRENCY = 'USD'
export const DISPLAY_NULL_NUMBER = '-'
