/*
 * Shows a market's change in percent, coloured by its tone. hasLiveChange chooses the source: the
 * ticker, or the periodChange prop wrapped as a stream of one value, so that both take the same
 * way through toValue into StreamText.
 */
import { useTranslation } from 'react-i18next'
import { map, of } from 'rxjs'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { StreamText } from '../../StreamText'
import { getPercentChangeTone } from '../../trendline/getPercentChangeTone'
import { writePercentChange } from '../../trendline/writePercentChange'
import { toTickerSymbol, type Market } from '../market'
import { calmly } from './calmly'

/** The ticker tells the change of the last 24 hours; of futures no other is known. */
export const hasLiveChange = ({ instrument }: Market, period: TimePeriod) => !!instrument || period === '24h'

const toValue = (change?: number | null) => {
  // NaN and infinite changes count as unknown, like null; 0 is a change and is written.
  if (change === undefined || change === null || !Number.isFinite(change)) return undefined
  return { text: writePercentChange(change), tone: getPercentChangeTone(change) }
}

interface PercentChangeProps extends Market {
  period: TimePeriod
  /** Shown where the ticker doesn't tell the change. */
  periodChange?: number | null
  hasPerformanceError?: boolean
  testID?: string
}

/** How much a market's price has changed. */
export const PercentChange = ({
  base,
  quote,
  instrument,
  period,
  periodChange,
  hasPerformanceError = false,
  testID = 'change',
}: PercentChangeProps) => {
  const { t } = useTranslation()
  // Stays undefined without an error, so that an unknown change is still awaited and not called
  // missing.
  const missing = hasPerformanceError ? { text: t('missing-data'), tone: 'neutral' as const } : undefined
  const symbol = toTickerSymbol({ base, quote, instrument })
  const change$ = hasLiveChange({ base, quote, instrument }, period)
    ? getTickerStream(symbol, { subscribeTo: ['last24HrChange'] }).pipe(
        calmly(),
        map(ticker => ticker?.last24HrChange),
      )
    : of(periodChange)
  // A known change wins over the error: with a periodChange of 1.5 and hasPerformanceError set,
  // the 1.5 is shown.
  const value$ = change$.pipe(map(change => toValue(change) ?? missing))
  return <StreamText value$={value$} type="body2" placeholderWidth={40} testID={testID} />
}
