import { useSelector } from 'react-redux'
import { distinctUntilChanged, map } from 'rxjs'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { assetValueConversionService } from '@veltra/market-data/conversion/AssetValueConversionService'
import { tickersService } from '@veltra/market-data/tickers/service'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { StreamText } from '../../StreamText'
import { toTickerSymbol, type Market } from '../market'
import { calmly } from './calmly'
import { useVolumeText } from './useVolumeText'

interface LiveVolumeProps extends Market {
  /** The currency in which the market's volume is told. */
  currency: string
  getVolume: (ticker: Ticker) => number | undefined
  testID?: string
}

const LiveVolume = ({ currency, getVolume, testID, ...market }: LiveVolumeProps) => {
  const appQuote = useSelector(quoteSelector)
  const toText = useVolumeText(market.base + market.quote)
  const value$ = getTickerStream(toTickerSymbol(market), { subscribeTo: ['volume', 'volumeQuote'] }).pipe(
    calmly(),
    map(ticker => {
      const volume = ticker && getVolume(ticker)
      const price = assetValueConversionService.convertAssetPrice(
        currency,
        appQuote,
        tickersService.getAllTickers(),
      )
      if (volume === undefined || price === null) return undefined
      return toText(volume * price)
    }),
    distinctUntilChanged(),
    map(text => (text === undefined ? undefined : { text, tone: 'neutral' as const })),
  )
  return <StreamText value$={value$} type="body2" placeholderWidth={40} testID={testID} />
}

/** Over the market's own price, so that the figures stand in the order of the list. */
const getPairVolume = ({ volume, price }: Ticker) =>
  volume === undefined || price === undefined ? undefined : volume * price
const getFutureVolume = ({ volumeQuote }: Ticker) => volumeQuote

/** What a pair has traded in 24 hours, in the currency in which the user sees values. */
export const Volume24Hours = ({ base, quote, testID = 'volume' }: Market & { testID?: string }) => (
  <LiveVolume base={base} quote={quote} currency={quote} getVolume={getPairVolume} testID={testID} />
)

/** The same of a future, which tells it in US dollars. */
export const VolumeFutures = ({ testID = 'volume', ...market }: Market & { testID?: string }) => (
  <LiveVolume {...market} currency="USD" getVolume={getFutureVolume} testID={testID} />
)
