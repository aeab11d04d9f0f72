import { createChart, CrosshairMode, LineStyle, type Logical } from 'lightweight-charts'
import type { ChartType } from '@veltra/market-data/assetPairDetails'
import type { Bar } from './bars'
import { createLegend, type LegendPart } from './createLegend'
import type { createOverlays } from './createOverlays'
import { drawStudy, type DrawnStudy } from './drawStudy'
import { formatNumber } from './formatNumber'
import type { Market } from './Market'
import { getKind, type PriceSeries } from './priceSeries'
import type { createTimes } from './times'

const DAY = 1440
/** What a phone shows at first, with some room for the next bars. */
const NEWEST_BARS = { from: -70, to: 4 }

type Drawing = {
  root: HTMLElement
  market: Market
  /** They grow in place. */
  bars: Bar[]
  times: ReturnType<typeof createTimes>
  overlays: ReturnType<typeof createOverlays>
  /** The bars in view, where the user has chosen them before. */
  range?: ViewedBars
  /** Else the screen around the chart scrolls up and down. */
  isAlone: boolean
}

/** Counted from the end of the bars: those loaded anew are others, and may be fewer. */
type ViewedBars = Readonly<Record<'from' | 'to', number>>

const createMarketChart = ({ root, market: { colors, resolution, locale }, times, isAlone }: Drawing) =>
  createChart(root, {
    autoSize: true,
    layout: {
      background: { color: colors.background },
      textColor: colors.label,
      fontFamily: getComputedStyle(root).fontFamily,
      fontSize: 11,
      panes: { separatorColor: colors.grid, enableResize: false },
    },
    grid: { vertLines: { color: colors.grid }, horzLines: { color: colors.grid } },
    crosshair: { mode: CrosshairMode.Normal },
    rightPriceScale: { borderVisible: false },
    timeScale: {
      borderVisible: false,
      timeVisible: resolution < DAY,
      tickMarkFormatter: times.formatMark,
      minBarSpacing: 2,
    },
    localization: { locale, timeFormatter: times.formatTime },
    handleScroll: { vertTouchDrag: isAlone },
  })

/** Draws the bars of a market with their studies, until it is removed. */
export const drawMarket = (drawing: Drawing) => {
  const { root, market, bars, times, overlays } = drawing
  const { colors, decimals, decimalSeparator } = market
  const formatPrice = formatNumber(decimals, decimalSeparator)
  const formatPercentage = formatNumber(2, decimalSeparator)
  const chart = createMarketChart(drawing)
  const legend = createLegend(root, colors.label)
  const studies = new Map<string, DrawnStudy>()
  let kind = getKind(market.chartType)
  let price: PriceSeries | undefined
  let last: ReturnType<PriceSeries['createPriceLine']> | undefined
  let pointed: Logical | undefined

  /** As the chart takes them. */
  const toPoints = () =>
    kind.toPoints(
      bars.map(bar => ({ ...bar, time: times.move(bar.time) })),
      colors,
    )

  const getColor = ({ open, close }: Bar) => (close >= open ? colors.positive : colors.negative)

  /** The price itself, also where the chart draws averages. */
  const showLast = () => {
    const bar = bars.at(-1)
    if (bar) last?.applyOptions({ price: bar.close, color: getColor(bar) })
  }

  const describePrice = (index: number): LegendPart[][] => {
    const bar = bars[index]
    if (!bar) return []
    const before = bars[index - 1]?.close ?? bar.open
    // Rounded, so that no "-0.00" comes about.
    const change = Math.round((bar.close / before - 1) * 10_000) / 100 || 0
    const color = getColor(bar)
    const figures = { O: bar.open, H: bar.high, L: bar.low, C: bar.close }
    return [
      ...Object.entries(figures).map(([name, value]) => [
        { text: name },
        { text: formatPrice(value), color },
      ]),
      [{ text: `${formatPercentage(change)}%`, color }],
    ]
  }

  const describeStudy = ({ study, series }: DrawnStudy, index: number): LegendPart[] => [
    { text: study.title },
    ...study.plots.flatMap(({ kind: plotKind, color, name }, plot) => {
      const line = series[plot]
      const point = line?.dataByIndex(index)
      if (!line || !point || !('value' in point) || plotKind === 'dots') return []
      const text = line.priceFormatter().format(point.value)
      const ownColor = 'color' in point ? point.color?.slice(0, 7) : undefined
      return [...(name ? [{ text: name }] : []), { text, color: ownColor ?? color }]
    }),
  ]

  const showLegend = () => {
    const index = pointed ?? bars.length - 1
    const panes = chart.panes()
    const drawn = [...studies.values()]
    const boxes = panes.map((pane, paneIndex) => ({
      top: panes.slice(0, paneIndex).reduce((sum, above) => sum + above.getHeight() + 1, 0),
      height: pane.getHeight(),
      entries: [
        ...(paneIndex === 0 ? describePrice(index) : []),
        ...drawn
          .filter(({ series }) => series[0]?.getPane().paneIndex() === paneIndex)
          .map(study => describeStudy(study, index)),
      ],
    }))
    legend.show(boxes, chart.timeScale().width())
  }

  /** Keeps the price clear of the words over it. */
  const makeRoom = () => {
    showLegend()
    const top = Math.min(0.4, (legend.getHeight() + 8) / Math.max(1, chart.paneSize(0).height))
    chart.priceScale('right').applyOptions({ scaleMargins: { top, bottom: 0.18 } })
  }

  /** The panes have their heights once they are drawn. */
  let frame = 0
  const makeRoomSoon = () => {
    cancelAnimationFrame(frame)
    frame = requestAnimationFrame(makeRoom)
  }
  const sizes = new ResizeObserver(makeRoomSoon)

  /** Halfway between the highest and the lowest price in view. */
  const placeBaseline = () => {
    const range = chart.timeScale().getVisibleLogicalRange()
    if (price?.seriesType() !== 'Baseline' || !range) return
    const closes = bars
      .slice(Math.max(0, Math.floor(range.from)), Math.ceil(range.to) + 1)
      .map(bar => bar.close)
    if (closes.length === 0) return
    const middle = (Math.max(...closes) + Math.min(...closes)) / 2
    price.applyOptions({ baseValue: { type: 'price', price: middle } })
  }

  const setType = (type: ChartType) => {
    if (price) chart.removeSeries(price as never)
    kind = getKind(type)
    price = kind.add(chart, colors) as unknown as PriceSeries
    price.applyOptions({
      priceLineVisible: false,
      lastValueVisible: false,
      priceFormat: { type: 'custom', minMove: 10 ** -decimals, formatter: formatPrice },
    })
    price.setData(toPoints() as never)
    // Studies lie over the price.
    price.setSeriesOrder(0)
    last = price.createPriceLine({ price: 0, lineStyle: LineStyle.Dotted, lineWidth: 1 })
    showLast()
    overlays.attach(price, bars, times.move)
    placeBaseline()
    showLegend()
  }

  setType(market.chartType)
  const { from, to } = drawing.range ?? NEWEST_BARS
  chart.timeScale().setVisibleLogicalRange({ from: bars.length + from, to: bars.length + to })
  chart.timeScale().subscribeVisibleLogicalRangeChange(placeBaseline)
  // The time scale tells of its width alone, which changes with the prices beside it too.
  chart.timeScale().subscribeSizeChange(makeRoom)
  sizes.observe(root)
  chart.subscribeCrosshairMove(({ logical }) => {
    pointed = logical !== undefined && bars[logical] ? logical : undefined
    showLegend()
  })

  return {
    setType,
    getRange(): ViewedBars | undefined {
      const range = chart.timeScale().getVisibleLogicalRange()
      return range ? { from: range.from - bars.length, to: range.to - bars.length } : undefined
    },
    /** Shows these studies and no others. */
    setStudies(names: readonly string[], weeks: readonly Bar[]) {
      for (const [name, study] of studies) {
        if (names.includes(name)) continue
        // The chart may tell of its pointer in between, and the legend reads all studies that are there.
        studies.delete(name)
        study.remove()
      }
      for (const name of names) {
        const study = studies.has(name) ? undefined : drawStudy(chart, market, name, weeks, times.move)
        if (!study) continue
        study.update(bars)
        studies.set(name, study)
      }
      chart.panes().forEach((pane, index) => pane.setStretchFactor(index === 0 ? 3 : 1))
      makeRoomSoon()
    },
    /** After the newest bar has changed, or others have followed it. */
    update(countBefore: number) {
      toPoints()
        .slice(Math.max(0, countBefore - 1))
        .forEach(point => price?.update(point as never))
      showLast()
      studies.forEach(study => study.update(bars))
      showLegend()
    },
    remove() {
      sizes.disconnect()
      cancelAnimationFrame(frame)
      legend.remove()
      chart.remove()
    },
  }
}
