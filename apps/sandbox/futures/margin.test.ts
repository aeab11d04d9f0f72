// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import { createExchange, type Exchange } from '../createExchange'
import type { Body } from './order'

/**
 * In milliseconds. The exchange reads this clock through `now`, so time stands still until a test
 * adds to it.
 */
let time: number
let exchange: Exchange

const SYMBOL = 'PF_XBTUSD'
const desk = () => exchange.futuresOf(exchange.accounts[0]!)
const report = () => desk().report(exchange.seconds())
const free = () => report().available.toNumber()

function moveTo(prices: Record<string, number>) {
  time += 1000
  for (const [pair, price] of Object.entries(prices)) {
    exchange.market.prices.set(exchange.market.findPair(pair)!, price, exchange.seconds())
  }
  // The prices are set before these five seconds pass, so that they already hold at the moment for
  // which the exchange advances.
  time += 5000
  exchange.advance()
}

const place = (order: Body) =>
  desk().place({ symbol: SYMBOL, orderType: 'limit', side: 'buy', ...order }, exchange.seconds())
const setLeverage = (leverage: number) => desk().setLeverage(SYMBOL, leverage, exchange.seconds())

/** Starts without positions, with 2000 dollars. */
beforeEach(() => {
  time = Date.UTC(2026, 4, 20, 9, 30)
  exchange = createExchange({ now: () => time })
  moveTo({ 'BTC/USD': 50_000, 'ETH/USD': 2500, 'SOL/USD': 100 })
  // Without an id this cancels all waiting orders. The positions are then closed one by one with
  // market orders against them.
  desk().cancel(exchange.seconds())
  for (const { contract, balance } of report().positions) {
    const [side, size] = balance.gt(0) ? ['sell', balance] : ['buy', balance.multiply(-1)]
    place({ symbol: contract.symbol, orderType: 'market', side, size: size.toString() })
  }
  // Comes after the closings, because they change what the desk has earned. With −150 earned the
  // wallet gets 2150, and the two add up to 2000.
  const wallet = new Map([['USD', desk().earned().multiply(-1).add(2000).toString()]])
  exchange.fundingOf(exchange.accounts[0]!).futuresWallet = () => wallet
})

it('refuses a leverage at which the waiting orders lack margin, unless they lacked more before', () => {
  setLeverage(10)
  place({ size: 0.3, limitPrice: 48_000 })
  // The order is worth 0.3 × 48,000 = 14,400. It binds 1440 at leverage 10 but would bind 2880 at
  // 5, more than the 2000 there are. The next check shows that the refusal left the old leverage
  // in place.
  expect(() => setLeverage(5)).toThrow('INSUFFICIENT_MARGIN')
  expect(free()).toBeCloseTo(2000 - 1440)
  place({ symbol: 'PF_ETHUSD', orderType: 'market', size: 4 })
  moveTo({ 'ETH/USD': 2200 })
  expect(free()).toBe(0)
  // The ether position has lost 4 × 300 = 1200 and nothing is free, yet 11 passes, since the order
  // then needs about 1309 instead of 1440.
  setLeverage(11)
})

it('cancels an order for which no margin is left when its price comes, and keeps the positions', () => {
  setLeverage(10)
  place({ symbol: 'PF_ETHUSD', orderType: 'market', size: 4 })
  const order = place({ size: 0.3, limitPrice: 48_000 })
  // Both prices move in one step: the loss of 1200 leaves about 800 when the order, which needs
  // 1440, reaches its limit.
  moveTo({ 'ETH/USD': 2200, 'BTC/USD': 47_900 })
  expect(order).toMatchObject({ status: 'canceled', reason: 'insufficient_margin' })
  expect(report().positions.map(({ contract }) => contract.symbol)).toEqual(['PF_ETHUSD'])
})

it('lets nobody gain by a forced closing', () => {
  place({ orderType: 'market', size: 0.02 })
  place({ symbol: 'PF_ETHUSD', orderType: 'market', size: 3 })
  place({ symbol: 'PF_SOLUSD', orderType: 'market', size: 1 })
  // Bitcoin loses 300 and ether 3000, more than the wallet holds, while solana gains 10. The gain
  // has to be booked in full, and the cash may end at zero but not below.
  moveTo({ 'BTC/USD': 35_000, 'ETH/USD': 1500, 'SOL/USD': 110 })
  const closed = desk().log.filter(({ info }) => info === 'futures liquidation')
  expect(closed).toHaveLength(3)
  // The names rest on the log telling the closings in the order bitcoin, ether, solana.
  const [bitcoin, ether, solana] = closed.map(({ profit }) => profit!.toNumber())
  expect([bitcoin! <= 0, ether! <= 0]).toEqual([true, true])
  expect(solana).toBeCloseTo(10, 0)
  expect(report().cash.toNumber()).toBeCloseTo(0, 4)
})

it.each(['buy', 'sell'])('closes an isolated position (%s) at the price that it names all along', side => {
  setLeverage(5)
  place({ orderType: 'market', side, size: 0.02 })
  const named = () => report().positions[0]!.liquidation.toNumber()
  const before = named()
  // The buy gains 40 by this and the sell loses 40 of a margin of about 200, so both stay open and
  // must still name the same price.
  moveTo({ 'BTC/USD': 52_000 })
  expect(named()).toBeCloseTo(before, 4)
})
