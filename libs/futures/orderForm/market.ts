import type { OrderSide } from '@veltra/api/enumerations'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import type { FuturesInstrument } from '../symbols/createFuturesSymbol'

export interface TickerSource {
  getTicker(base: string, quote: string, instrument?: string): Ticker | undefined
}

/** What an order trades at right now; 0 while nobody knows. */
export const getMarketPrice = (
  tickers: TickerSource,
  instrument: FuturesInstrument | undefined,
  side: OrderSide | undefined,
) => {
  const [base = '', quote = ''] = instrument?.pair.split('/') ?? []
  const ticker = instrument && tickers.getTicker(base, quote, instrument.symbol)
  return new NumberValue((side === 'sell' ? ticker?.bid : ticker?.ask) ?? 0)
}
