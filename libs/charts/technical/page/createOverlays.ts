import {
  createSeriesMarkers,
  LineStyle,
  type AutoscaleInfo,
  type ISeriesMarkersPluginApi,
  type SeriesMarker,
  type Time,
} from 'lightweight-charts'
import type { Bar } from './bars'
import type { PageOrder } from './PageRecord'
import { createOrderLabels } from './orderLabels'
import { at, type PriceSeries } from './priceSeries'

type PriceRange = NonNullable<AutoscaleInfo['priceRange']>
type TradeMarker = { time: number; isBuy: boolean; color: string }
type PriceAlert = { price: number; lineColor: string; textColor: string }
type Level = Parameters<PriceSeries['createPriceLine']>[0]

/** Fills of futures are told in milliseconds. */
const toSeconds = (time: number) => (time > 1e11 ? time / 1000 : time)

/** The bar of a time: the last one that had begun. */
const findBar = (bars: readonly Bar[], time: number) => {
  const next = bars.findIndex(bar => bar.time > time)
  return next < 0 ? bars.at(-1) : bars[next - 1]
}

/** One marker for all that was bought in a bar, and one for all that was sold. */
export const placeTrades = (trades: Iterable<TradeMarker>, bars: readonly Bar[]): SeriesMarker<Time>[] => {
  const markers = new Map<string, SeriesMarker<Time>>()
  for (const { time, isBuy, color } of trades) {
    const bar = findBar(bars, time)
    if (!bar) continue
    markers.set(`${bar.time} ${isBuy}`, {
      time: at(bar.time),
      color,
      position: isBuy ? 'belowBar' : 'aboveBar',
      shape: isBuy ? 'arrowUp' : 'arrowDown',
      size: 1.5,
    })
  }
  return [...markers.values()].sort((one, other) => Number(one.time) - Number(other.time))
}

const toOrderLevel = (order: PageOrder): Level => ({
  price: order.price,
  color: order.sideColor,
  lineWidth: 1,
  lineStyle: LineStyle.Solid,
  axisLabelVisible: true,
  axisLabelColor: order.bodyBackgroundColor,
  axisLabelTextColor: order.bodyTextColor,
  title: '',
})

const toAlertLevel = ({ price, lineColor, textColor }: PriceAlert): Level => ({
  price,
  color: lineColor,
  lineWidth: 1,
  lineStyle: LineStyle.Dashed,
  axisLabelVisible: true,
  axisLabelColor: lineColor,
  axisLabelTextColor: textColor,
  title: '',
})

/** The range with the levels that lie around it. Those further away would press the price flat. */
export const widen = ({ minValue, maxValue }: PriceRange, levels: readonly number[]): PriceRange => {
  const room = (maxValue - minValue) / 2
  const near = levels.filter(price => price > minValue - room && price < maxValue + room)
  return { minValue: Math.min(minValue, ...near), maxValue: Math.max(maxValue, ...near) }
}

/** The user's orders, trades and alerts. They come one by one, and are drawn together. */
export const createOverlays = () => {
  const orders = new Map<string, PageOrder>()
  const alerts = new Map<string, PriceAlert>()
  const trades = new Map<string, TradeMarker>()
  let place: { series: PriceSeries; bars: readonly Bar[]; move: (time: number) => number } | undefined
  let lines: ReturnType<PriceSeries['createPriceLine']>[] = []
  let labels: ReturnType<typeof createOrderLabels> | undefined
  let markers: ISeriesMarkersPluginApi<Time> | undefined
  let frame = 0

  const makeVisible = (getOwn: () => AutoscaleInfo | null) => {
    const own = getOwn()
    if (!own?.priceRange) return own
    const prices = [...orders.values(), ...alerts.values()].map(({ price }) => price)
    return { ...own, priceRange: widen(own.priceRange, prices) }
  }

  const draw = () => {
    frame = 0
    if (!place) return
    const { series, bars, move } = place
    // Asks for the range anew, since the levels may have changed.
    series.applyOptions({ autoscaleInfoProvider: makeVisible })
    lines.forEach(line => series.removePriceLine(line))
    const levels = [...[...alerts.values()].map(toAlertLevel), ...[...orders.values()].map(toOrderLevel)]
    lines = levels.map(level => series.createPriceLine(level))
    if (labels) series.detachPrimitive(labels)
    labels = createOrderLabels(series, [...orders.values()])
    series.attachPrimitive(labels)
    const placed = placeTrades(trades.values(), bars)
    markers?.setMarkers(placed.map(marker => ({ ...marker, time: at(move(Number(marker.time))) })))
  }
  const drawSoon = () => {
    frame ||= requestAnimationFrame(draw)
  }
  const change =
    <Args extends unknown[]>(run: (...args: Args) => void) =>
    (...args: Args) => {
      run(...args)
      drawSoon()
    }

  return {
    /** Draws them over another series, or other bars. The lines of the last series are gone with it. */
    attach(series: PriceSeries, bars: readonly Bar[], move: (time: number) => number) {
      if (series !== place?.series) {
        lines = []
        labels = undefined
        markers = createSeriesMarkers(series as never, [], {
          autoScale: false,
        }) as unknown as ISeriesMarkersPluginApi<Time>
      }
      place = { series, bars, move }
      draw()
    },
    /** Their series is about to go. They stay, and lie over the next one. */
    detach() {
      cancelAnimationFrame(frame)
      frame = 0
      place = undefined
    },
    functions: {
      removeAllOrders: change(() => orders.clear()),
      addOrder: change((order: PageOrder) => {
        // Orders at the market have no price, and some trailing stops none yet.
        if (order.price > 0) orders.set(order.orderId, order)
      }),
      removeAllTrades: change(() => trades.clear()),
      addTrade: change(
        (id: string, _price: number, side: string, _orderType: string, time: number, color: string) =>
          trades.set(id, { time: toSeconds(time), isBuy: side === 'buy', color }),
      ),
      removeAllPriceAlerts: change(() => alerts.clear()),
      addPriceAlert: change((id: string, price: number, lineColor: string, textColor: string) =>
        alerts.set(id, { price, lineColor, textColor }),
      ),
    },
  }
}
