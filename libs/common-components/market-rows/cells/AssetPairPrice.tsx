/*
 * Streams a market's price as formatted text. The store gives a formatter for the pair, with a
 * future's own number of decimals where there is one; each ticker then passes through calmly and
 * becomes a text for StreamText, or undefined while no price is known.
 */
import { map } from 'rxjs'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { StreamText } from '../../StreamText'
import { toTickerSymbol, type Market } from '../market'
import { calmly } from './calmly'

/** The live price of a market, in its quote. */
export const AssetPairPrice = ({
  base,
  quote,
  instrument,
  testID = 'price',
}: Market & { testID?: string }) => {
  const numDecimals = useParameterizedSelector(futureInstrumentSelector, {
    symbol: instrument,
  })?.priceDecimals
  const formatter = useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals,
    isInList: true,
  })
  const symbol = toTickerSymbol({ base, quote, instrument })
  // Only undefined counts as no price: a price of 0 is formatted like any other.
  const value$ = getTickerStream(symbol, { subscribeTo: ['price'] }).pipe(
    calmly(),
    map(ticker => (ticker?.price === undefined ? undefined : { text: formatter.format(ticker.price) })),
  )
  return <StreamText value$={value$} placeholderWidth={80} testID={testID} />
}
