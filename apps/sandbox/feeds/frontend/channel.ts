import type { Exchange } from '../../createExchange'

/** What one client follows: one market of a channel, or the whole channel. */
export type Topic = {
  snapshot: () => object
  /** What has changed since the last call, or nothing. */
  update: () => object | undefined
}

export type Channel = {
  name: string
  /** Makes the topic of a symbol such as "BTC/USD"; throws a `FeedRefusal` when there is none. */
  follow: (symbol: string, params: Record<string, unknown>, exchange: Exchange) => Topic
  /** The channel has one topic, without symbols. */
  isWhole?: boolean
}

/** Its message is the text that the client gets as `error`. */
export class FeedRefusal extends Error {}

export function pairOf(exchange: Exchange, symbol: string) {
  const pair = exchange.market.pairs.find(it => it.symbol === symbol)
  if (!pair) throw new FeedRefusal(`Currency pair not supported ${symbol}`)
  return pair
}
