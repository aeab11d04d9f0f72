/*
 * Renders the line chart and the parts of the interactive chart in their states: scrubbed, with
 * bars, loading, failed, empty, moving and plain. The entries are made once, when the module
 * loads, so the interactive charts get the same arrays with each render and can keep what they
 * derived from them. Two samples hold state: one the last event and the time frame, the other
 * which shape is shown.
 */
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Text } from '@veltra/design/text'
import {
  ChartInteractions,
  ChartLoadingInfo,
  DEFAULT_LINE_CHART_HEIGHT,
  LineChart,
  LineChartTimeFrames,
  type ChartActiveEvent,
} from '../line'

const DAY = 86_400
/**
 * In seconds, like `DAY`, since both go into the same sum.
 */
const NOW = Date.now() / 1000
/**
 * A slow and a quick wave on a line that rises by 8 with each entry, beginning at 1000. Nothing is
 * random, so the curve has the same shape with each load.
 */
const wave = (index: number) => 1000 + 8 * index + 120 * Math.sin(index / 4) + 40 * Math.sin(index * 1.7)
/**
 * The last value lies at `NOW` and each one before it a day earlier: of 12 values the first is 11
 * days old.
 */
const toEntries = (values: number[]) =>
  values.map((y, index) => ({ x: NOW - (values.length - 1 - index) * DAY, y }))

const BALANCES = toEntries(Array.from({ length: 60 }, (_, index) => wave(index)))
/**
 * Values on both sides of zero, and a zero itself, so the bars show both colours and the thin
 * line.
 */
const PROFITS = toEntries([4, -2, 7, 3, -5, -1, 0, 6, 9, -3, 2, 5])
const TIME_FRAMES = ['1M', '3M', '6M', '1Y', 'ALL'].map(id => ({ id, label: id, tone: 'primary' as const }))
/**
 * One array for all renders; a literal in the JSX would be new each time and set off the memos
 * that depend on the data.
 */
const NONE: never[] = []
const ignore = () => undefined

const Wide = ({ children, testID }: { children: ReactNode; testID?: string }) => (
  <View testID={testID} style={{ width: '100%', height: DEFAULT_LINE_CHART_HEIGHT }}>
    {children}
  </View>
)

/**
 * The chart's events go into the state, and the text above it shows `valueFormatted` while a
 * finger is on the chart and `initialValueFormatted` at rest. Choosing a time frame only moves the
 * selection; the entries stay the same.
 */
const ScrubSample = () => {
  const [event, setEvent] = useState<ChartActiveEvent>()
  const [timeFrame, setTimeFrame] = useState('3M')
  // There is no event before the chart's first report, and taking fields out of undefined would
  // throw.
  const { isActive, percentageChange } = event ?? {}
  return (
    <View style={{ width: '100%' }}>
      <Text type="labelMono1" testID="change">
        {isActive ? percentageChange?.valueFormatted : percentageChange?.initialValueFormatted}
      </Text>
      <Wide testID="balances">
        <ChartInteractions data={BALANCES} locale="en-GB" onActive={setEvent}>
          <ChartInteractions.ScrubberChart hasGradient />
          <ChartInteractions.Line />
          <ChartInteractions.Pointer />
          <ChartInteractions.Label yesterdayText="Yesterday" />
        </ChartInteractions>
      </Wide>
      <LineChartTimeFrames timeFrames={TIME_FRAMES} selectedTimeFrameId={timeFrame} onPress={setTimeFrame} />
    </View>
  )
}

/**
 * Four points and five, so the change between them is also one in the number of points.
 */
const SHAPES = [
  [3, 5, 4, 6],
  [6, 2, 5, 3, 4],
]

/**
 * The button flips the index between 0 and 1. The same mounted chart then gets the other shape,
 * which gives it an old and a new line to move between.
 */
const MovingSample = () => {
  const [index, setIndex] = useState(0)
  return (
    <View style={{ width: '100%' }}>
      <LineChart points={SHAPES[index]} height={80} contentInset={{ top: 4, bottom: 4 }} animateChange />
      <Button size="sm" text="Change" onPress={() => setIndex(1 - index)} />
    </View>
  )
}

export const LineGallery = () => (
  <>
    <Specimens title="scrubbed by a finger that rests or moves sideways">
      <ScrubSample />
    </Specimens>
    <Specimens title="highest and lowest value, in a colour of its own">
      <Wide>
        <ChartInteractions data={PROFITS} color={Foundation.color.blue[500]} locale="en-GB">
          <ChartInteractions.ScrubberChart />
          <ChartInteractions.HighLow />
        </ChartInteractions>
      </Wide>
    </Specimens>
    <Specimens title="bars: at rest, updating, loading">
      {[{}, { isUpdating: true }, { isLoading: true }].map((state, index) => (
        <Wide key={index}>
          <ChartInteractions data={PROFITS} enableBarChartCorrection locale="en-GB">
            <ChartInteractions.BarChart {...state} />
            <ChartInteractions.Label />
          </ChartInteractions>
        </Wide>
      ))}
    </Specimens>
    <Specimens title="loading, failed, empty">
      <Wide>
        <ChartLoadingInfo isLoading hasError={false} />
      </Wide>
      <Wide>
        <ChartLoadingInfo isLoading={false} hasError onRetry={ignore} />
      </Wide>
      <Wide>
        <ChartInteractions data={NONE}>
          <ChartInteractions.ScrubberChart hasGradient />
        </ChartInteractions>
      </Wide>
    </Specimens>
    <Specimens title="moving to new values">
      <MovingSample />
    </Specimens>
    <Specimens title="plain line: a single value, an area over the background">
      <View style={{ width: '100%' }}>
        <LineChart points={[5]} height={40} />
        <LineChart points={[3, 5, 4, 6]} height={80} useArea contentInset={{ top: 4, bottom: 16 }} />
      </View>
    </Specimens>
  </>
)
