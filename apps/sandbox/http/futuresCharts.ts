/*
 * Serves candles for a futures contract by deriving them from those of its pair. The handler
 * settles the contract, candle length and span, takes the pair's candles up to the end of that
 * span, and shifts their prices by the premium that the futures market gives for the time. Trade
 * and mark get the same prices and differ in volume alone; spot stays unshifted.
 */
import type { FastifyInstance } from 'fastify'
import type { Exchange } from '../createExchange'
import { shareOf } from '../market/createFutures'

const MINUTE = 60
const DAY = 86_400
const MOST_CANDLES = 2000

const RESOLUTIONS: Record<string, number> = {
  '1m': MINUTE,
  '5m': 5 * MINUTE,
  '15m': 15 * MINUTE,
  '30m': 30 * MINUTE,
  '1h': 60 * MINUTE,
  '4h': 240 * MINUTE,
  '12h': 720 * MINUTE,
  '1d': DAY,
  '1w': 7 * DAY,
}

/** Of which price the candles are: what the contract traded at, its mark price, or the price of its pair. */
const TICK_TYPES = ['trade', 'mark', 'spot']

type Chart = {
  Params: { tickType: string; symbol: string; resolution: string }
  /** Unix seconds: the last day unless told otherwise. */
  Querystring: { from?: string; to?: string }
}

/** The candles of the contracts, oldest first. */
export function serveFuturesCharts(server: FastifyInstance, { market, seconds: now }: Exchange) {
  server.get<Chart>('/api/charts/v1/:tickType/:symbol/:resolution', ({ params, query }, reply) => {
    const { tickType, symbol, resolution } = params
    const contract = market.futures.contracts(now()).find(it => it.symbol === symbol)
    const seconds = RESOLUTIONS[resolution]
    if (!contract || !seconds || !TICK_TYPES.includes(tickType)) {
      return reply.code(404).send({ error: 'Not found' })
    }
    const to = Math.min(now(), Number(query.to) || Infinity)
    // Rounded up, and at least 1 even if `from` lies after `to`. Without `from` the span is a day,
    // so "1h" wants 86400 / 3600 = 24 candles.
    const wanted = Math.max(1, Math.ceil((to - (Number(query.from) || to - DAY)) / seconds))
    const { pair } = contract

    const premium = (time: number) => (tickType === 'spot' ? 0 : market.futures.premium(contract, time))
    const text = (price: number) => price.toFixed(pair.decimals)
    const candles = market.candles(pair, to, seconds, Math.min(MOST_CANDLES, wanted)).map(candle => {
      // Open takes the premium at the candle's start and close the one at its end, cut off at `to`
      // for a candle that is still running.
      const [first, last] = [premium(candle.time), premium(Math.min(to, candle.time + seconds))]
      return {
        time: candle.time * 1000,
        open: text(candle.open + first),
        high: text(candle.high + Math.max(first, last)),
        low: text(candle.low + Math.min(first, last)),
        close: text(candle.close + last),
        volume: tickType === 'trade' ? (candle.volume * shareOf(contract)).toFixed(4) : '0',
      }
    })
    return { candles, more_candles: wanted > MOST_CANDLES }
  })
}
