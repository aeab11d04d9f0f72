/*
 * Pairs every chart type with a function that adds the fitting series to a chart and one that
 * turns bars into the points of that series. Candles and bars get all four prices, while line,
 * area and baseline get the close alone. Hollow candles and Heikin Ashi use the ordinary
 * candlestick series and differ only in their points.
 */
import {
  AreaSeries,
  BarSeries,
  BaselineSeries,
  CandlestickSeries,
  LineSeries,
  type IChartApi,
  type ISeriesApi,
  type SeriesDataItemTypeMap,
  type SeriesType,
  type UTCTimestamp,
} from 'lightweight-charts'
import type { ChartType } from '@veltra/market-data/assetPairDetails'
import type { Bar } from './bars'
import type { PageColors } from './PageRecord'

export type Point = SeriesDataItemTypeMap<UTCTimestamp>[SeriesType]
export type PriceSeries = ISeriesApi<SeriesType, UTCTimestamp>

/**
 * Both functions of a kind belong together: points with only a value do not fit a candlestick
 * series, nor the other way round.
 */
type Kind = {
  add: (chart: IChartApi, colors: PageColors) => ISeriesApi<SeriesType>
  toPoints: (bars: readonly Bar[], colors: PageColors) => Point[]
}

/**
 * A cast for the type checker alone; the number must already be in seconds, as the chart library
 * expects.
 */
export const at = (time: number) => time as UTCTimestamp

/** A colour such as "#9576fb" with an opacity. */
export const fade = (color: string, opacity: number) =>
  color +
  Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0')

const toCandles = (bars: readonly Bar[]) =>
  bars.map(({ time, open, high, low, close }) => ({ time: at(time), open, high, low, close }))
const toCloses = (bars: readonly Bar[]) => bars.map(({ time, close }) => ({ time: at(time), value: close }))

/** Their body tells the way within the bar, their colour the way since the bar before. */
const toHollowCandles = (bars: readonly Bar[], { positive, negative }: PageColors) =>
  toCandles(bars).map((candle, index, candles) => {
    // The first bar has none before it and is measured against its own open, so its colour agrees
    // with its body.
    const before = candles[index - 1] ?? { close: candle.open }
    const color = candle.close >= before.close ? positive : negative
    // After a close of 12, a bar that opens at 9 and closes at 10 is hollow, as it rose within
    // itself, yet has the negative colour, as it lies below 12.
    const isHollow = candle.close >= candle.open
    // Colours given with a point override those set on the series by addCandles.
    return { ...candle, color: isHollow ? 'transparent' : color, borderColor: color, wickColor: color }
  })

/** Each opens in the middle of the one before and closes at its own average. */
export const toHeikinAshi = (bars: readonly Bar[]) => {
  // Holds the last computed candle, not the last bar. Each result therefore depends on all bars
  // before it, and a list that starts elsewhere gives other candles.
  let before: { open: number; close: number } | undefined
  return bars.map(bar => {
    const close = (bar.open + bar.high + bar.low + bar.close) / 4
    const open = before ? (before.open + before.close) / 2 : (bar.open + bar.close) / 2
    before = { open, close }
    // The open comes from the candle before and can lie outside the bar's own range. If it is 11
    // and the bar's low is 12, the low becomes 11, so the wick still encloses the body.
    const [high, low] = [Math.max(bar.high, open, close), Math.min(bar.low, open, close)]
    return { time: at(bar.time), open, high, low, close }
  })
}

const addCandles = (chart: IChartApi, { positive, negative }: PageColors) =>
  chart.addSeries(CandlestickSeries, {
    upColor: positive,
    downColor: negative,
    borderUpColor: positive,
    borderDownColor: negative,
    wickUpColor: positive,
    wickDownColor: negative,
  })

/** The ways to draw the price. */
const KINDS: Readonly<Record<ChartType, Kind>> = {
  candles: { add: addCandles, toPoints: toCandles },
  hollowcandles: { add: addCandles, toPoints: toHollowCandles },
  heikinashi: { add: addCandles, toPoints: toHeikinAshi },
  bar: {
    add: (chart, { positive, negative }) =>
      chart.addSeries(BarSeries, { upColor: positive, downColor: negative, thinBars: false }),
    toPoints: toCandles,
  },
  line: {
    add: (chart, { line }) => chart.addSeries(LineSeries, { color: line, lineWidth: 2 }),
    toPoints: toCloses,
  },
  area: {
    // An opacity of 0.4 becomes 102, which is 66 in hex and is appended to the colour; 0 becomes
    // 00 through the padding. This only works for colours of six hex digits.
    add: (chart, { line }) =>
      chart.addSeries(AreaSeries, {
        lineColor: line,
        lineWidth: 2,
        topColor: fade(line, 0.4),
        bottomColor: fade(line, 0),
      }),
    toPoints: toCloses,
  },
  baseline: {
    // The stronger fill lies farthest from the base value on either side: first above it, last
    // below it.
    add: (chart, { positive, negative }) =>
      chart.addSeries(BaselineSeries, {
        lineWidth: 2,
        topLineColor: positive,
        topFillColor1: fade(positive, 0.3),
        topFillColor2: fade(positive, 0.05),
        bottomLineColor: negative,
        bottomFillColor1: fade(negative, 0.05),
        bottomFillColor2: fade(negative, 0.3),
      }),
    toPoints: toCloses,
  },
}

/**
 * The record covers the whole ChartType union, so a new type does not compile until it has an
 * entry in KINDS.
 */
export const getKind = (type: ChartType) => KINDS[type]
