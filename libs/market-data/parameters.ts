import type { RootState } from '@veltra/framework/state'
import type { TimePeriod } from './markets/timePeriods'
import type { TickerMap } from './tickers/Ticker'

/** What selectors are asked with. */
export interface SelectorParameters {
  assetId: string
  base: string
  quote: string
  assetPairId: string
  /** The symbol of a future. */
  instrument?: string
  tickers: TickerMap
  /** The asset's price in the currency of the user, null while it can't be told. */
  convertedPrice?: number | null
  getConvertedPrice: (assetId: string) => number | null
  amount: string | number
  price: string | number
  period: TimePeriod
  positionId: string
  transactionId: string
  /** The field of the asset record that tells the decimals. */
  decimalPrecision?: 'decimals' | 'display_decimals' | 'funding_decimals'
  numDecimals?: number
  ignoreCurrencySymbol?: boolean
  shouldPadDecimals?: boolean
  shouldTruncate?: boolean
}

/** Reads one parameter, as an input of `createSelector`. */
const read =
  <Name extends keyof SelectorParameters>(name: Name) =>
  (_state: RootState, parameters: Readonly<Pick<SelectorParameters, Name>>) =>
    parameters[name]

export const assetIdFromProps = read('assetId')
export const baseFromProps = read('base')
export const quoteFromProps = read('quote')
export const assetPairIdFromProps = read('assetPairId')
export const instrumentFromProps = read('instrument')
export const tickersFromProps = read('tickers')
export const convertedPriceFromProps = read('convertedPrice')
export const getConvertedPriceFromProps = read('getConvertedPrice')
export const amountFromProps = read('amount')
export const priceFromProps = read('price')
export const periodFromProps = read('period')
export const positionIdFromProps = read('positionId')
export const transactionIdFromProps = read('transactionId')
export const decimalsPrecisionFromProps = read('decimalPrecision')
export const numDecimalsFromProps = read('numDecimals')
export const ignoreCurrencySymbolFromProps = read('ignoreCurrencySymbol')
export const shouldPadDecimalsFromProps = read('shouldPadDecimals')
export const shouldTruncateFromProps = read('shouldTruncate')
