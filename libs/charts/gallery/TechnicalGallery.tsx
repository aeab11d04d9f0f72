/*
 * Shows the technical chart's page once for each chart type, once for each set of studies, with an
 * order, trades and an alert, and with bars of a minute. The pair, the interval and the chart type
 * reach the page as globals in a record. Studies and further calls go to it later, through the
 * ref, once it has sent `chartLoaded`. The colours inside those calls are picked here by theme.
 */
import { useRef } from 'react'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { TEXT_TONE_MAP } from '@veltra/design/text/tones'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { ChartType } from '@veltra/market-data/assetPairDetails'
import { OwnPage, type OwnPageHandle } from '@veltra/platform/ownPage'
import type { PageCall } from '@veltra/platform/pageCall'
import { chartPage } from '../technical/chartPage'
import { useChartColors } from '../technical/hooks/useChartColors'
import type { PageSurroundings } from '../technical/page/PageRecord'
import { createPageRecord } from '../technical/pageRecord'

/**
 * The cast lets three fields pass for a whole pair. Code that reads a further field finds
 * undefined here, without an error from the compiler.
 */
const PAIR = { name: 'XBTUSD', websockets_name: 'XBT/USD', pair_decimals: 1 } as AssetPair

const TYPES: readonly ChartType[] = [
  'candles',
  'line',
  'bar',
  'hollowcandles',
  'heikinashi',
  'area',
  'baseline',
]

/**
 * Each inner list is one sample, with its studies together in one chart.
 */
const STUDIES: readonly (readonly string[])[] = [
  ['Moving Average 9', 'Moving Average 20', 'Moving Average 50'],
  ['Moving Average Exponential', 'EMA Cross'],
  ['Bollinger Bands', 'Relative Strength Index'],
  ['52 Week High/Low'],
  ['MACD', 'Stochastic'],
  ['Accelerator Oscillator'],
]

const SURROUNDINGS: PageSurroundings = {
  feeds: { spot: buildConfig.VELTRA_WEBSOCKETS_V2_FRONTEND_URL },
  texts: { failed: 'We couldn’t load this chart.', retry: 'Try again' },
  language: 'en',
  isAlone: false,
}

/**
 * What sets one sample apart from the others; without any of it the sample is a candle chart with
 * bars of a day, 1440 minutes, and no studies but the volume.
 */
type SampleProps = {
  chartType?: ChartType
  studies?: readonly string[]
  /** Minutes of a bar. */
  interval?: number
  calls?: readonly PageCall[]
}

const Sample = ({ chartType = 'candles', studies = [], interval = 1440, calls = [] }: SampleProps) => {
  const theme = useTheme()
  const page = useRef<OwnPageHandle>(null)
  const record = createPageRecord({ pair: PAIR, interval, chartType, decimalSeparator: '.', theme })
  // Runs on `chartLoaded`. The studies are set first, with the volume in front of them, then the
  // calls follow in their given order. If the page is gone by then, the optional chaining skips
  // them.
  const fill = () => {
    page.current?.call({ name: 'updateStudies', args: [['Volume', ...studies]] })
    calls.forEach(call => page.current?.call(call))
  }
  return (
    <OwnPage
      ref={page}
      page={chartPage[theme]}
      origin={buildConfig.VELTRA_IAPI_URL}
      globals={{ veltraData: record, veltraPage: SURROUNDINGS }}
      title={[theme, chartType, interval, ...studies, calls.length].join(', ')}
      userAgent=""
      onMessage={message => message === 'chartLoaded' && fill()}
      style={{ width: '100%', height: 320 }}
    />
  )
}

/** The sandbox's prices wander, but not far. */
const AROUND = 100_000
const DAY = 86_400
/**
 * In seconds, so that whole days can be taken off it for the times of the trades.
 */
const NOW = Date.now() / 1000

/**
 * A hook, since the colours depend on the theme: the gallery has to call it on every render and
 * outside any condition or loop.
 */
const useOwn = (): readonly PageCall[] => {
  const theme = useTheme()
  const { positive, negative } = useChartColors()
  // The order lies 3 percent below the price of the trades, at 97,000, and the alert 3 percent
  // above, at 103,000, which keeps all of them within a narrow range of prices.
  const order = {
    orderId: 'A',
    price: 0.97 * AROUND,
    quantity: 0.25,
    side: 'Buy',
    type: 'Limit',
    sideColor: positive,
    bodyBackgroundColor: theme === 'dark' ? color.grey[1100] : color.grey[50],
    bodyTextColor: TEXT_TONE_MAP.primary[theme],
  }
  const alertLine = theme === 'dark' ? color.grey[700] : color.grey[300]
  // The sample that gets these calls has bars of a day, so the trades lie 20 and 9 bars back.
  return [
    { name: 'addOrder', args: [order] },
    { name: 'addTrade', args: ['1', AROUND, 'buy', 'limit', NOW - 20 * DAY, positive] },
    { name: 'addTrade', args: ['2', AROUND, 'sell', 'limit', NOW - 9 * DAY, negative] },
    { name: 'addPriceAlert', args: ['1', 1.03 * AROUND, alertLine, TEXT_TONE_MAP.primary[theme]] },
  ]
}

export const TechnicalGallery = () => (
  <>
    {TYPES.map(chartType => (
      <Specimens key={chartType} title={chartType}>
        <Sample chartType={chartType} />
      </Specimens>
    ))}
    {STUDIES.map(studies => (
      <Specimens key={studies.join()} title={studies.join(', ')}>
        <Sample studies={studies} />
      </Specimens>
    ))}
    <Specimens title="an order, trades and an alert">
      <Sample calls={useOwn()} />
    </Specimens>
    <Specimens title="live, a minute for each bar">
      <Sample interval={1} />
    </Specimens>
  </>
)
