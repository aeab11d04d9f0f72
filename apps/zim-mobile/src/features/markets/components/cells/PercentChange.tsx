import { map } from 'rxjs'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { StreamText } from '@veltra/common-components/StreamText'
import { getPercentChangeTone } from '@veltra/common-components/trendline/getPercentChangeTone'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { getSymbolFromParts } from '@veltra/market-data/tickers/tickerList'
import type { Market } from '../Market'

const toValue = (change?: number) => {
  if (change === undefined || !Number.isFinite(change)) return undefined
  const tone = getPercentChangeTone(change)
  return { text: formatPercentage(tone === 'neutral' ? 0 : change, true, true, true), tone }
}

/** How much a market's price has changed in 24 hours. */
export const PercentChange = ({ base, quote, testID = 'change' }: Market & { testID?: string }) => {
  const value$ = getTickerStream(getSymbolFromParts([base, quote]), { subscribeTo: ['last24HrChange'] }).pipe(
    map(ticker => toValue(ticker?.last24HrChange)),
  )
  return <StreamText value$={value$} type="body2" placeholderWidth={40} testID={testID} />
}
