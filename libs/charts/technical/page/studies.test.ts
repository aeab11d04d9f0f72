/*
 * Checks the calculations behind the chart without drawing anything: studies, loading of candles,
 * trades joining bars, trade marks, the price range and order labels. The studies run over
 * generated daily bars together with weekly bars that start at the same time zero, so day 7 × n
 * opens week n. The other tests bring small inputs of their own whose results can be worked out by
 * hand.
 */
import { expect, it, vi } from 'vitest'
import { addTrade, loadBars, type Bar } from './bars'
import { placeTrades, widen } from './createOverlays'
import type { Market } from './Market'
import { placeLabels } from './orderLabels'
import { toHeikinAshi } from './priceSeries'
import { STUDIES } from './studies'

const WEEK = 604_800
const DAY = 86_400

const createBars = (count: number, seconds: number): Bar[] =>
  Array.from({ length: count }, (_, index) => {
    // Each bar opens where the one before closed, because the close takes the sine of the next
    // index. High and low lie 1 beyond the body, so they always differ from open and close.
    const open = 100 + 20 * Math.sin(index / 9)
    const close = 100 + 20 * Math.sin((index + 1) / 9)
    const [high, low] = [Math.max(open, close) + 1, Math.min(open, close) - 1]
    return { time: index * seconds, open, high, low, close, volume: index }
  })

/**
 * 420 days fill exactly the weeks 0 to 59, and are enough for the longest average to settle.
 */
const BARS = createBars(420, DAY)
const WEEKS = createBars(61, WEEK)
const COLORS = { background: '', grid: '', label: '', line: '', positive: '#00ff00', negative: '#ff0000' }

it.each(Object.keys(STUDIES))('%s is the same whether its last bar came once or changed on the way', name => {
  const { start, plots } = STUDIES[name]!
  // Each start call has its own state, so the two runs cannot influence each other.
  const [once, often] = [start(COLORS, WEEKS), start(COLORS, WEEKS)]
  for (const bar of BARS) {
    const expected = once(bar, false)
    // The bar as it looks at its first trade, with all prices at the open. The second call must
    // replace it; a study that counted it as a further bar would drift from the other run.
    const halfway = { ...bar, high: bar.open, low: bar.open, close: bar.open }
    often(halfway, false)
    expect(often(bar, true)).toEqual(expected)
    // Also holds while a study has too few bars: it then gives undefined for each plot, not a
    // shorter list.
    expect(expected).toHaveLength(plots.length)
  }
})

it('tells the extremes of the 52 weeks that end with a bar', () => {
  const follow = STUDIES['52 Week High/Low']!.start(COLORS, WEEKS)
  const values = BARS.map(bar => follow(bar, false))
  // Day 350 opens week 50, when only the 50 weeks from 0 to 49 are complete, one short of the 51
  // needed.
  expect(values[50 * 7]).toEqual([undefined, undefined])
  // Day 413 opens week 59. The 51 complete weeks before it are 8 to 58, and of the present week
  // only that day itself counts, not the whole weekly bar.
  const year = WEEKS.slice(60 - 52, 59)
  expect(values[59 * 7]).toEqual([
    { value: Math.max(...year.map(({ high }) => high), BARS[59 * 7]!.high) },
    { value: Math.min(...year.map(({ low }) => low), BARS[59 * 7]!.low) },
  ])
})

it('leaves out candles that lack a figure', async () => {
  const candle = { time: 60, open: '10', high: '12', low: '9', close: '11', volume: '1' }
  // Out of order on purpose, with one missing candle and one without a low: two should remain,
  // sorted by time and with numbers instead of strings.
  const data = [{ ...candle, time: 120 }, null, { ...candle, time: 180, low: null }, candle]
  vi.stubGlobal('fetch', async () => Response.json({ result: { data } }))
  const market = { symbol: 'XBTUSD', resolution: 1, isFutures: false } as Market
  expect((await loadBars(market)).map(({ time, low }) => [time, low])).toEqual([
    [60, 9],
    [120, 9],
  ])
  vi.unstubAllGlobals()
})

it('takes trades into the last bar, opens bars for later ones and leaves out those that came late', () => {
  const bars: Bar[] = [{ time: 60, open: 10, high: 12, low: 9, close: 11, volume: 1 }]
  // Second 119 still belongs to the bar from 60 to 119, whose high and close rise to 13.
  addTrade(bars, { time: 119, price: 13, amount: 2 }, 60)
  // Second 185 opens the bar of 180 at the last close of 13. No bar is made for 120, in which
  // nothing was traded.
  addTrade(bars, { time: 185, price: 12, amount: 1 }, 60)
  // By now the last bar starts at 180, so a trade at 130 is too late, and its price of 99 must
  // leave no trace.
  expect(addTrade(bars, { time: 130, price: 99, amount: 1 }, 60)).toBe(false)
  expect(bars).toEqual([
    { time: 60, open: 10, high: 13, low: 9, close: 13, volume: 3 },
    { time: 180, open: 13, high: 13, low: 12, close: 12, volume: 1 },
  ])
})

it('opens each Heikin Ashi candle in the middle of the one before', () => {
  const bars = [
    { time: 0, open: 10, high: 14, low: 8, close: 12, volume: 0 },
    { time: 60, open: 12, high: 13, low: 11, close: 12, volume: 0 },
  ]
  // The first candle closes at (10 + 14 + 8 + 12) / 4 = 11 and, with none before it, opens at (10
  // + 12) / 2 = 11. The second opens at (11 + 11) / 2 = 11, although its bar opened at 12.
  expect(toHeikinAshi(bars)).toEqual([
    { time: 0, open: 11, high: 14, low: 8, close: 11 },
    { time: 60, open: 11, high: 13, low: 11, close: 12 },
  ])
})

it('marks what was bought and sold at the bar of its time, once a bar', () => {
  // Two purchases fall into the bar of day 2 and share a mark, the sale at second 1 belongs to day
  // 0, and the one at -1 lies before the first bar and is dropped. The marks come sorted by time.
  const trades = [
    { time: 2.5 * DAY, isBuy: true, color: 'green' },
    { time: 2.6 * DAY, isBuy: true, color: 'green' },
    { time: 1, isBuy: false, color: 'red' },
    { time: -1, isBuy: false, color: 'red' },
  ]
  expect(placeTrades(trades, BARS.slice(0, 3))).toMatchObject([
    { time: 0, position: 'aboveBar', shape: 'arrowDown', color: 'red' },
    { time: 2 * DAY, position: 'belowBar', shape: 'arrowUp', color: 'green' },
  ])
})

it('makes room for levels near the price alone', () => {
  // Levels 5 beyond either end stretch the range; 200 and 0 would squeeze the bars and are passed
  // over.
  expect(widen({ minValue: 100, maxValue: 120 }, [95, 125, 200, 0])).toEqual({ minValue: 95, maxValue: 125 })
})

it('puts the labels of orders side by side where their lines lie close together', () => {
  const labels = [10, 14, 60].map(y => ({ y, width: 50 }))
  expect(placeLabels(labels).map(({ x }) => x)).toEqual([4, 58, 4])
})
