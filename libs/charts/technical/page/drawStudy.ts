/*
 * Adds the series of one named study to the chart and feeds them bar by bar. The study's start
 * function gives a follower that turns each bar into one value per plot, and these values become
 * points of the series with the same index. The caller has to run update once after drawing, and
 * again whenever the shared array of bars has changed or grown. How many bars were shown is kept
 * between these calls, so that only the newest known bar and those after it are worked out again.
 */
import {
  HistogramSeries,
  LineSeries,
  LineStyle,
  type AutoscaleInfo,
  type IChartApi,
  type ISeriesApi,
  type SeriesType,
} from 'lightweight-charts'
import type { Bar } from './bars'
import { formatCompact, formatNumber } from './formatNumber'
import type { Market } from './Market'
import { at, fade } from './priceSeries'
import { STUDIES, type Study, type Value } from './studies'

export type DrawnStudy = {
  study: Study
  series: readonly ISeriesApi<SeriesType>[]
  /** Shows the bars that are new, and once more the newest that was there. */
  update: (bars: readonly Bar[]) => void
  remove: () => void
}

const DAY = 1440
const LINE = { priceLineVisible: false, lastValueVisible: false, crosshairMarkerVisible: false } as const
const COLUMNS = { priceLineVisible: false, lastValueVisible: false } as const

/**
 * A bar without a value still gives a point with its time alone, so a study's points keep the same
 * indices as the bars.
 */
const toPoint = (time: number, value: Value) => (value ? { time: at(time), ...value } : { time: at(time) })

/** The volume stands at the foot of the price. */
const addVolume = (chart: IChartApi, { locale, decimalSeparator }: Market) => {
  const series = chart.addSeries(HistogramSeries, {
    ...COLUMNS,
    priceScaleId: 'volume',
    priceFormat: { type: 'custom', minMove: 1e-8, formatter: formatCompact(locale, decimalSeparator) },
  })
  // The columns get the lowest 16% of the pane, just under the 18% that drawMarket leaves free
  // below the price.
  series.priceScale().applyOptions({ scaleMargins: { top: 0.84, bottom: 0 } })
  return series
}

const addPlot = (
  chart: IChartApi,
  { decimals, decimalSeparator, resolution }: Market,
  { ownPane, isFarAway }: Study,
  { kind, color }: Study['plots'][number],
  pane: number,
) => {
  // A study in its own pane may bring its own precision; 2 places give a smallest step of 0.01.
  const places = ownPane?.decimals ?? decimals
  const options = {
    color,
    priceFormat: {
      type: 'custom',
      minMove: 10 ** -places,
      formatter: formatNumber(places, decimalSeparator),
    },
    // Short bars lie close together: a year's extremes would press them flat.
    ...(isFarAway && resolution < DAY && { autoscaleInfoProvider: (): AutoscaleInfo | null => null }),
  } as const
  if (kind === 'columns') return chart.addSeries(HistogramSeries, { ...options, ...COLUMNS }, pane)
  const isDots = kind === 'dots'
  return chart.addSeries(
    LineSeries,
    {
      ...options,
      ...LINE,
      lineWidth: kind === 'line' ? 2 : 1,
      lineVisible: !isDots,
      pointMarkersVisible: isDots,
      pointMarkersRadius: 4,
    },
    pane,
  )
}

/** Draws a study over the price, or below it in a pane of its own. */
export const drawStudy = (
  chart: IChartApi,
  market: Market,
  name: string,
  weeks: readonly Bar[],
  move: (time: number) => number,
): DrawnStudy | undefined => {
  const study = STUDIES[name]
  if (!study) return undefined
  const isVolume = name === 'Volume'
  // One past the last pane, which makes the chart add a new one. It is read once before the plots
  // are added, so that they all share that pane.
  const pane = study.ownPane ? chart.panes().length : 0
  const series: ISeriesApi<SeriesType>[] = isVolume
    ? [addVolume(chart, market)]
    : study.plots.map(plot => addPlot(chart, market, study, plot, pane))

  for (const price of study.ownPane?.levels ?? []) {
    const color = fade(market.colors.label, 0.5)
    series[0]?.createPriceLine({
      price,
      color,
      lineWidth: 1,
      lineStyle: LineStyle.Dashed,
      axisLabelVisible: false,
    })
  }

  // The title stands at the top.
  if (study.ownPane) series[0]?.priceScale().applyOptions({ scaleMargins: { top: 0.3, bottom: 0.08 } })

  const { positive, negative } = market.colors
  const colors = isVolume
    ? { ...market.colors, positive: fade(positive, 0.4), negative: fade(negative, 0.4) }
    : market.colors
  const follow = study.start(colors, weeks)
  let shown = 0

  return {
    study,
    series,
    update(bars) {
      // Starts at the newest bar shown before, as it may have changed since. With 100 shown and
      // 101 there, it takes indices 99 and 100, and tells the follower that only 99 is a repeat.
      const from = Math.max(0, shown - 1)
      const news = bars.slice(from).map((bar, index) => ({ bar, values: follow(bar, from + index < shown) }))
      series.forEach((line, plot) => {
        const points = news.map(({ bar, values }) => toPoint(move(bar.time), values[plot]))
        // The first call sets everything at once. Later ones use update, which takes only the last
        // point or newer ones.
        if (shown === 0) line.setData(points)
        else points.forEach(point => line.update(point))
      })
      shown = bars.length
    },
    // A pane goes with its last line.
    remove: () => series.forEach(line => chart.removeSeries(line)),
  }
}
