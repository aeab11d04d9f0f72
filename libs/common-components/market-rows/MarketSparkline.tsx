/*
 * Draws a row's price line in the colour of its change. The points come as a prop; the colour
 * follows the live ticker where that tells the change of the period, and periodChange elsewhere.
 * The drawing component is loaded lazily, and whether it animates is settled once, when the
 * sparkline mounts.
 */
import { distinctUntilChanged, map } from 'rxjs'
import { Foundation } from '@veltra/design/Foundation'
import { useConst } from '@veltra/design/hooks'
import { useTheme } from '@veltra/design/theme'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { performanceService } from '@veltra/market-data/performance/service'
import { tickersService } from '@veltra/market-data/tickers/service'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { useLiveValue } from '@veltra/market-data/tickers/useLiveValue'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { getPercentChangeTone } from '../trendline/getPercentChangeTone'
import { hasLiveChange } from './cells/PercentChange'
import { toTickerSymbol, type Market } from './market'

/** Its points come later than the first prices, too. */
const Trendline = lazyPart(() => import('../trendline/Trendline').then(module => module.Trendline))

const { grey, green, red } = Foundation.color

/**
 * The keys are the tones that getPercentChangeTone gives, so each theme needs all of them.
 */
const COLORS = {
  light: { neutral: grey[700], positive: green[500], negative: red[500] },
  dark: { neutral: grey[500], positive: green[200], negative: red[300] },
}

interface MarketSparklineProps {
  market: Market
  period: TimePeriod
  periodChange?: number | null
  trendline: readonly number[]
  hasError?: boolean
}

/** Renders when the change turns from gain to loss, not with each of its steps. */
const useChangeTone = (market: Market, period: TimePeriod, periodChange?: number | null) => {
  const isLive = hasLiveChange(market, period)
  const symbol = toTickerSymbol(market)
  // Called for every market, since a hook can't be left out on some renders; enabled switches it
  // off where periodChange decides.
  const liveTone = useLiveValue({
    key: symbol,
    // The change is mapped to its tone before it is compared. The other way round, each new figure
    // would pass, even one with the same tone as the last.
    createStream: () =>
      getTickerStream(symbol, { subscribeTo: ['last24HrChange'] }).pipe(
        map(ticker => getPercentChangeTone(ticker?.last24HrChange)),
        distinctUntilChanged(),
      ),
    // Uses the same mapping as the stream, so that a value read directly and a streamed one agree.
    read: () =>
      getPercentChangeTone(
        tickersService.getTicker(market.base, market.quote, market.instrument)?.last24HrChange,
      ),
    enabled: isLive,
  })
  return isLive ? liveTone : getPercentChangeTone(periodChange)
}

/** The course of the price, in the colour of its change. */
export const MarketSparkline = ({
  market,
  period,
  periodChange,
  trendline,
  hasError,
}: MarketSparklineProps) => {
  const color = COLORS[useTheme()][useChangeTone(market, period, periodChange)]
  const { base, quote, instrument } = market
  // Keeps the answer of the first render. Asked again once the points are cached, the service
  // would answer differently and the flag would turn while the line is shown. BaseListItem's key
  // mounts a new sparkline for another market or period, which asks anew.
  const isNew = useConst(
    () =>
      !performanceService.isCached(
        instrument ? { futuresSymbol: instrument, period } : { base, quote, period },
      ),
  )
  return <Trendline data={trendline} color={color} hasError={hasError} shouldAnimateTrendline={isNew} />
}
