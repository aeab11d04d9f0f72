import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { distinctUntilChanged, map } from 'rxjs'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { NumberSummarizer } from '@veltra/app-shared/formatting'
import { StreamText } from '@veltra/common-components/StreamText'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetValueConversionService } from '@veltra/market-data/conversion/AssetValueConversionService'
import { tickersService } from '@veltra/market-data/tickers/service'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { getSymbolFromParts } from '@veltra/market-data/tickers/tickerList'
import type { Market } from '../Market'

/** What a market has traded in 24 hours, in the currency in which the user sees values. */
export const Volume24Hours = ({ base, quote, testID = 'volume' }: Market & { testID?: string }) => {
  const { t } = useTranslation()
  const appQuote = useSelector(quoteSelector)
  const summarize = useParameterizedSelector(NumberSummarizer, { base: base + quote })

  const value$ = getTickerStream(getSymbolFromParts([base, quote]), { subscribeTo: ['volume'] }).pipe(
    map(ticker => {
      // Over the market's own price, so that the figures stand in the order of the list.
      const tickers = tickersService.getAllTickers()
      const quoteValue = assetValueConversionService.convertAssetPrice(quote, appQuote, tickers)
      if (ticker?.volume === undefined || ticker.price === undefined || quoteValue === null) return undefined
      return summarize(ticker.volume * ticker.price * quoteValue)
    }),
    distinctUntilChanged(),
    map(volume =>
      volume === undefined
        ? undefined
        : { text: t('Markets.assetValues.volume', { volume }), tone: 'neutral' as const },
    ),
  )
  return <StreamText value$={value$} type="body2" placeholderWidth={40} testID={testID} />
}
