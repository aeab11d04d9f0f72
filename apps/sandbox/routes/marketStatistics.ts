import {
  getAssetVolumesWindow,
  getMarketCap,
  getPairsVolatility,
  getPairTickHistory,
  getPairVolumesWindow,
} from '@veltra/api/operations/markets'
import { notFound, invalidArgument } from '../http/Refusal'
import { readNumber } from '../http/read'
import { anyone } from '../http/route'
import { commonCode } from '../market/assets'

const MINUTE = 60
const DAY_IN_MINUTES = 1440
const YEAR = 365 * 86_400
const MOST_CANDLES = 1000
const MOST_RETURNS = 400

export const marketStatisticsRoutes = [
  anyone(getPairTickHistory, ({ exchange, params, query }) => {
    const pair = exchange.market.findPair(params.pair)
    if (!pair) throw notFound()
    const interval = readNumber(query, 'interval', 15)
    const count = Math.min(MOST_CANDLES, readNumber(query, 'count', 96))
    if (interval < 1) throw invalidArgument('interval', interval)
    const price = (value: number) => value.toFixed(pair.decimals)
    const data = exchange.market.candles(pair, exchange.seconds(), interval * MINUTE, count).map(candle => ({
      time: candle.time,
      open: price(candle.open),
      high: price(candle.high),
      low: price(candle.low),
      close: price(candle.close),
      vwap: price(candle.average),
      volume: candle.volume.toFixed(8),
      count: candle.trades,
    }))
    return { data }
  }),

  anyone(getPairVolumesWindow, ({ exchange, query }) => {
    const { market } = exchange
    const time = exchange.seconds()
    const seconds = readNumber(query, 'timeframe', DAY_IN_MINUTES) * MINUTE
    const items = market.pairs.map(pair => {
      const turnover = market.turnover(pair, time, seconds)
      const volume = turnover / market.prices.usd(pair.base, time)
      return [pair.name, { volume: volume.toFixed(8), volume_quote: turnover.toFixed(2) }] as const
    })
    return { items: Object.fromEntries(items) }
  }),

  anyone(getAssetVolumesWindow, ({ exchange, query }) => {
    const { market } = exchange
    const time = exchange.seconds()
    const seconds = readNumber(query, 'timeframe', DAY_IN_MINUTES) * MINUTE
    const items = market.assets.map(asset => {
      const pairs = market.pairs.filter(pair => pair.base === asset)
      const turnover = pairs.reduce((sum, pair) => sum + market.turnover(pair, time, seconds), 0)
      const volume = turnover / market.prices.usd(asset, time)
      return [asset.code, { volume: volume.toFixed(8), volume_quote: turnover.toFixed(2) }] as const
    })
    return { items: Object.fromEntries(items) }
  }),

  /** Yearly volatility in percent, from the price changes of each interval of the time looked back on. */
  anyone(getPairsVolatility, ({ exchange, query }) => {
    const { market } = exchange
    const interval = readNumber(query, 'interval', 900)
    const lookback = readNumber(query, 'lookback', 86_400)
    if (interval < 1 || lookback < interval) throw invalidArgument('interval', interval)
    const count = Math.min(MOST_RETURNS, Math.floor(lookback / interval))
    const time = exchange.seconds()
    const times = Array.from({ length: count + 1 }, (_, n) => time - (count - n) * interval)
    const logs = new Map(
      market.assets.map(asset => [asset, times.map(at => Math.log(market.prices.usd(asset, at)))] as const),
    )
    const data = market.pairs.map(pair => {
      const base = logs.get(pair.base) ?? []
      const quote = logs.get(pair.quote) ?? []
      const prices = base.map((log, n) => log - (quote[n] ?? 0))
      const changes = prices.slice(1).map((log, n) => log - (prices[n] ?? 0))
      const variance = changes.reduce((sum, change) => sum + change ** 2, 0) / changes.length
      const volatility = 100 * Math.sqrt((variance * YEAR) / interval)
      return [pair.name, { volatility: [Number(volatility.toFixed(2))] }]
    })
    return { data: Object.fromEntries(data) }
  }),

  anyone(getMarketCap, ({ exchange }) => {
    const coins = exchange.market.assets.filter(asset => !asset.isFiat)
    const data = coins.map(
      (asset, index) => [commonCode(asset.code), { market_cap_rank: index + 1 }] as const,
    )
    return { data: Object.fromEntries(data), global: { active_cryptocurrencies: coins.length } }
  }),
]
