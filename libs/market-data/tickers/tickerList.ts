import { getCommonAssetName } from '@veltra/api/assetNames'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { Ticker } from './Ticker'

/** How code names a market: by its two assets, or by the symbol of a future. */
export type TickerListEntry = readonly [base: string, quote: string] | readonly [instrument: string]
export type TickerList = readonly TickerListEntry[]

/** The symbol under which the feeds know a market: "BTC/USD" for ["XBT", "USD"]. */
export const getSymbolFromParts = ([base, quote]: TickerListEntry) =>
  quote === undefined ? base.toUpperCase() : `${getCommonAssetName(base)}/${getCommonAssetName(quote)}`

/** The symbol made of the caller's own codes: "XBT/USD". */
export const getNaiveSymbolFromParts = (entry: TickerListEntry) => entry.join('/')

/** Any symbol in the form of the feeds. */
export const toFeedSymbol = (symbol: string) =>
  getSymbolFromParts(symbol.split('/', 2) as unknown as TickerListEntry)

export const getConvertedTickerList = (tickerList?: TickerList): readonly string[] =>
  tickerList?.length
    ? tickerList.map(entry => (entry.length === 2 ? getSymbolFromParts(entry) : entry[0]))
    : EMPTY_ARRAY

/** Whether every market of a combined list has data. */
export const checkEvery = (tickers: readonly (Ticker | undefined)[]): tickers is readonly Ticker[] =>
  tickers.every(ticker => ticker !== undefined)
