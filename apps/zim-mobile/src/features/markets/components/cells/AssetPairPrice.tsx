import { map } from 'rxjs'
import { AssetPriceFormatter } from '@veltra/app-shared/formatting'
import { StreamText } from '@veltra/common-components/StreamText'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { getSymbolFromParts } from '@veltra/market-data/tickers/tickerList'
import type { Market } from '../Market'

/** The live price of a market, in its quote. */
export const AssetPairPrice = ({ base, quote, testID = 'price' }: Market & { testID?: string }) => {
  const formatter = useParameterizedSelector(AssetPriceFormatter, { base, quote })
  const value$ = getTickerStream(getSymbolFromParts([base, quote]), { subscribeTo: ['price'] }).pipe(
    map(ticker => (ticker?.price === undefined ? undefined : { text: formatter.format(ticker.price) })),
  )
  return <StreamText value$={value$} placeholderWidth={80} testID={testID} />
}
