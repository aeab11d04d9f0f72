export { DEFAULT_ASSET_PAIR_ID } from '@veltra/api/apiSlice/actions/tradeVolume'

/** Decimals of an amount whose asset or pair gives none. */
export const DEFAULT_DECIMAL_PRECISION = 8
/** How often a screen takes new values from a stream of prices. */
export const DEFAULT_THROTTLE_MS = 500
export const DEFAULT_QUOTE_CURRENCY = 'USD'
export const DISPLAY_NULL_NUMBER = '-'
/** Stands for an amount that the user keeps from being seen. */
export const DISPLAY_HIDDEN_BALANCES = '••••••'
/** From this slippage on, in percent, an order looks like a slip of the finger. */
export const HIGH_SLIPPAGE_THRESHOLD = 5

/** What a Canadian client may buy within a year, in Canadian dollars, by certification. Other clients have no limit. */
export const CANADA_ACQUISITION_TOTAL_LIMITS: Readonly<Record<string, number>> = {
  unset: 30_000,
  none: 30_000,
  eligible: 100_000,
}
/** The assets that this limit leaves out: it is about coins, and not about money. */
export const CAL_CURRENCIES_OUT_OF_SCOPE: readonly string[] = [
  'XBT',
  'ETH',
  'LTC',
  'BCH',
  'USD',
  'EUR',
  'GBP',
  'AUD',
  'CHF',
  'JPY',
  'CAD',
]

export const FUNDING_RATE_DECIMALS = 5
