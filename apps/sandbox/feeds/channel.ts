import type { Exchange } from '../createExchange'

/** What a client follows: one market of a channel, or a channel as a whole. */
export type Topic = {
  snapshot: () => object[]
  /** What is new since the last call; mostly nothing. */
  update: () => object[]
  /** News that come in messages of another type. */
  others?: () => { type: string; data: object[] }[]
  /** The session for which it was opened has ended. */
  isOver?: () => boolean
}

/** One channel of a version-2 feed. */
export type Channel = {
  name: string
  /** Makes the topic of a symbol such as "BTC/USD"; throws a `FeedRefusal` when there is none. */
  follow: (exchange: Exchange, symbol: string, params: Record<string, unknown>) => Topic
  /** The channel has no symbols. */
  isWhole?: boolean
  /** Its messages carry one record in the place of a list. */
  isRecord?: boolean
}

export const INVALID_SESSION = 'ESession:Invalid session'

/** Its message is the text that the client gets as `error`. */
export class FeedRefusal extends Error {}

export function findPair(exchange: Exchange, symbol: string) {
  const pair = exchange.market.findPair(symbol)
  if (pair?.symbol !== symbol) throw new FeedRefusal(`Currency pair not supported ${symbol}`)
  return pair
}
