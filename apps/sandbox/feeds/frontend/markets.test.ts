// @vitest-environment node
import { expect, it } from 'vitest'
import { createExchange } from '../../createExchange'
import type { Terms } from '../../trading/order'
import { bookChannel } from './book'
import { tradeChannel } from './trade'

type Book = Record<'asks' | 'bids', { price: number; qty: number }[]>

it('shows everybody the orders that accounts have waiting, and what they trade', () => {
  let time = Date.UTC(2026, 4, 20, 9, 30)
  const exchange = createExchange({ now: () => time })
  const { market, seconds } = exchange
  const pair = market.findPair('KSM/USD')!
  const getBook = () => bookChannel.follow(exchange, pair.symbol, { depth: 10 }).snapshot()[0] as Book
  const trades = tradeChannel.follow(exchange, pair.symbol, {})
  trades.snapshot()
  const trading = exchange.tradingOf(exchange.accounts.find(({ username }) => username === 'grace')!)
  const place = (terms: Partial<Terms>) => {
    const rest = { isInQuote: false, isReduceOnly: false, isPostOnly: false, isImmediate: false }
    const order: Terms = {
      ...rest,
      pair,
      side: 'buy',
      type: 'limit',
      volume: '4',
      feeIn: 'quote',
      signal: 'last',
      ...terms,
    }
    return trading.place(order, seconds())
  }

  const [, level] = getBook().bids
  const { bid, ask } = market.prices.best(pair, seconds())
  const between = market.prices.round(pair, (bid + ask) / 2)
  place({ price: String(level!.price) })
  place({ price: String(between), type: 'iceberg', volume: '9', displayVolume: '3' })
  place({ price: '99', type: 'stop-loss-limit', price2: String(level!.price) })
  const { bids } = getBook()
  expect(bids).toHaveLength(10)
  expect(bids[0]).toEqual({ price: between, qty: 3 })
  expect(bids[2]).toEqual({ price: level!.price, qty: expect.closeTo(level!.qty + 4, 8) })

  time += 1000
  market.prices.set(pair, bid * 0.9, seconds())
  exchange.advance()
  expect(trades.update()).toContainEqual(expect.objectContaining({ side: 'sell', price: between, qty: 3 }))
  expect(trades.update()).toEqual([])
})
