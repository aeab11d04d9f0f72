/** For a market whose own decimals are not known. */
export const DEFAULT_FUTURES_ORDER_DECIMALS = {
  quantityDecimals: 4,
  priceDecimals: 4,
  volumeInQuoteDecimals: 2,
} as const
export const DEFAULT_INSTRUMENT_PRECISION = 4
export const DEFAULT_QUOTE_PRECISION = 4
export const DEFAULT_QUOTE_DISPLAY = 2
export const DEFAULT_PNL_CURRENCY = 'USD'

/** The exchange is told of a leverage only then: a slider sends each step on its way, and the last one counts. */
export const LEVERAGE_PAUSE_IN_MS = 250

/** What is wrong with a field. The first one is 0: ask whether a flag is null. */
export enum FuturesFormErrorFlags {
  IS_MISSING_VALUE,
  IS_UNDER_MIN,
  IS_OVER_MAX,
  IS_NOT_POSITIVE,
  IS_ABOVE_PRICE,
  IS_BELOW_PRICE,
}

export type FuturesFormField = 'size' | 'total' | 'limit' | 'stop' | 'trailingStopDeviation'
export type FuturesFormValidationFlags = Readonly<Record<FuturesFormField, FuturesFormErrorFlags | null>>

export const DEFAULT_FORM_ERRORS: FuturesFormValidationFlags = Object.freeze({
  size: null,
  total: null,
  limit: null,
  stop: null,
  trailingStopDeviation: null,
})

/** What the exchange did with an order is not known: neither may it be sent as a new one, nor count as refused. */
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN'
