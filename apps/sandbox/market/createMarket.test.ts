// @vitest-environment node
import { describe, expect, it } from 'vitest'
import { createMarket } from './createMarket'

const DAY = 86_400
const TIME = Date.UTC(2026, 4, 20, 9, 30) / 1000

describe('the simulated markets', () => {
  const market = createMarket(1)

  it('are the same for the same seed and time, however one got there', () => {
    const other = createMarket(1)
    for (const pair of other.pairs) other.ticker(pair, TIME - 7000)
    const tickers = market.pairs.map(pair => market.ticker(pair, TIME))
    expect(other.pairs.map(pair => other.ticker(pair, TIME))).toEqual(tickers)
    expect(createMarket(2).ticker(market.pairs[0]!, TIME)).not.toEqual(tickers[0])
  })

  it('agree with each other: every cross rate follows from the prices in dollars', () => {
    for (const pair of market.pairs) {
      const { bid, ask } = market.ticker(pair, TIME)
      const expected = market.prices.usd(pair.base, TIME) / market.prices.usd(pair.quote, TIME)
      expect(Math.abs((bid + ask) / 2 / expected - 1)).toBeLessThan(0.003)
    }
  })

  it('make sense in every pair: no crossed book, and a day whose range holds its last price', () => {
    for (const pair of market.pairs) {
      const { bid, ask, last, low, high, volume } = market.ticker(pair, TIME)
      expect({
        pair: pair.name,
        isSound: bid > 0 && bid < ask && low <= last && last <= high && volume > 0,
      }).toEqual({
        pair: pair.name,
        isSound: true,
      })
      const { asks, bids } = market.orderBook(pair, TIME, 30)
      const prices = [...asks.toReversed(), ...bids].map(level => level.price)
      expect(prices).toEqual([...new Set(prices)].toSorted((one, other) => other - one))
      // Beside longer prices, the app shows amounts without decimals.
      const least = Math.min(...[...asks, ...bids].map(({ amount }) => amount))
      expect(pair.decimals < 8 || least > 0.5, pair.name).toBe(true)
    }
  })

  it('remember every trade of the day in its peaks, and keep them in its candle, also when the day is over', () => {
    for (const name of ['BTC/USD', 'ETH/CAD', 'KSM/USD']) {
      const pair = market.findPair(name)!
      const midnight = Math.ceil(TIME / DAY) * DAY
      const day = Array.from({ length: 4320 }, (_, n) => market.trades.last(pair, midnight - n * 20).price)
      const { high, low, last } = market.ticker(pair, midnight)
      expect(high).toBeGreaterThanOrEqual(Math.max(...day))
      expect(low).toBeLessThanOrEqual(Math.min(...day))
      const [candle] = market.candles(pair, midnight + 3600, DAY, 2)
      expect(candle).toMatchObject({ high, low, close: last })
    }
  })

  it('have weeks that are made of their days', () => {
    const pair = market.findPair('BTC/USD')!
    const [week] = market.candles(pair, TIME, 7 * DAY, 2)
    const days = market.candles(pair, week!.time + 7 * DAY - 1, DAY, 7)
    const volume = days.reduce((sum, day) => sum + day.volume, 0)
    expect(week).toMatchObject({
      open: days[0]!.open,
      high: Math.max(...days.map(({ high }) => high)),
      low: Math.min(...days.map(({ low }) => low)),
    })
    expect(week!.volume / volume).toBeCloseTo(1, 3)
  })

  it('trade futures as steadily: the volume of a day doesn’t jump on the hour', () => {
    const hour = Math.ceil(TIME / 3600) * 3600
    for (const contract of market.futures.contracts(hour)) {
      const [before, after] = [hour - 1, hour].map(time => market.futures.ticker(contract, time).volumeQuote)
      expect(after! / before!).toBeCloseTo(1, 2)
    }
  })

  it('keep a price that was set by hand, and let the asset’s other markets follow', () => {
    const moved = createMarket(1)
    const [dollars, euros] = [moved.findPair('BTC/USD')!, moved.findPair('BTC/EUR')!]
    const before = moved.prices.middle(euros, TIME) / moved.prices.middle(dollars, TIME)
    moved.prices.set(dollars, 250_000, TIME)
    expect(moved.ticker(dollars, TIME).last).toBeCloseTo(250_000, -2)
    expect(moved.ticker(euros, TIME).last).toBeCloseTo(250_000 * before, -2)
  })
})
