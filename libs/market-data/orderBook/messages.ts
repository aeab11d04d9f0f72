import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { getSymbolFromParts } from '../tickers/tickerList'

/** A pair by the codes of its assets, or a future by its symbol. */
export interface BookMarket {
  base: string
  quote: string
  instrument?: string
}

export type MarketType = 'SPOT' | 'FUTURES'

export const getTypeSymbolByParams = ({ base, quote, instrument }: BookMarket) =>
  instrument
    ? { type: 'FUTURES' as const, symbol: instrument }
    : { type: 'SPOT' as const, symbol: getSymbolFromParts([base, quote]) }

/** The request for a book. The futures feed sends whole books, whatever the depth. */
export const getSubscriptionParams = (
  method: 'subscribe' | 'unsubscribe',
  type: MarketType,
  symbol: string,
  depth: number,
) =>
  type === 'FUTURES'
    ? { event: method, feed: 'book_ui_full_1', product_ids: [symbol] }
    : { method, params: { channel: 'book', snapshot: true, symbol: [symbol], depth, grouping: 1 } }

/** A quantity of 0 takes the level away. */
interface LevelChange {
  price: number
  qty: number
}

/** What a feed tells of a book: all of it, or what has changed. */
export interface BookNews {
  symbol: string
  isSnapshot: boolean
  asks: readonly LevelChange[]
  bids: readonly LevelChange[]
}

export const readSpotNews = ({ channel, type, data }: FeedMessage): BookNews | undefined => {
  if (channel !== 'book' || (type !== 'snapshot' && type !== 'update') || !Array.isArray(data))
    return undefined
  const [book] = data as (Partial<BookNews> | undefined)[]
  if (!book?.symbol) return undefined
  return {
    symbol: book.symbol,
    isSnapshot: type === 'snapshot',
    asks: book.asks ?? [],
    bids: book.bids ?? [],
  }
}

type FuturesLevels = readonly (readonly [price: number, qty: number])[]

const toLevelChanges = (levels: unknown) =>
  ((levels ?? []) as FuturesLevels).map(([price, qty]) => ({ price, qty }))

export const readFuturesNews = ({ feed, product_id, asks, bids }: FeedMessage): BookNews | undefined => {
  const isSnapshot = feed === 'book_ui_full_1_snapshot'
  if ((!isSnapshot && feed !== 'book_ui_full_1') || typeof product_id !== 'string') return undefined
  return { symbol: product_id, isSnapshot, asks: toLevelChanges(asks), bids: toLevelChanges(bids) }
}
