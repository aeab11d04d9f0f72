// @vitest-environment node
import { expect, it } from 'vitest'
import { createExchange } from '../../createExchange'
import { MARKET_FEEDS } from './markets'

type BookMessage = { feed: string; asks: [number, number][]; bids: [number, number][] }

// Plays a subscriber who keeps a book from the messages alone, then compares its best prices with
// the ticker at the same moment.
it('tells a book once and then its changes, in step with the ticker', () => {
  let time = Date.UTC(2026, 4, 20, 9, 30)
  // The exchange reads its clock from time, so adding to it moves the market on by 30 seconds a
  // look, without waiting.
  const exchange = createExchange({ now: () => time })
  const [contract] = exchange.market.futures.contracts(time / 1000)
  const getNews = MARKET_FEEDS.book_ui_full_1!(exchange, contract!)
  const sides = { asks: new Map<number, number>(), bids: new Map<number, number>() }
  const feeds = Array.from({ length: 60 }, () => {
    time += 30_000
    const [message] = getNews() as BookMessage[]
    for (const side of ['asks', 'bids'] as const) {
      for (const [price, quantity] of message![side]) {
        // A quantity of 0 means that the price has left the book.
        if (quantity === 0) sides[side].delete(price)
        else sides[side].set(price, quantity)
      }
    }
    return message!.feed
  })
  // The set folds the 59 later names into one, which shows that no second snapshot came.
  expect([feeds[0], ...new Set(feeds.slice(1))]).toEqual(['book_ui_full_1_snapshot', 'book_ui_full_1'])
  const { bid, ask } = exchange.market.futures.ticker(contract!, time / 1000)
  expect([Math.max(...sides.bids.keys()), Math.min(...sides.asks.keys())]).toEqual([bid, ask])
})
