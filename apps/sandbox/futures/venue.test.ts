// @vitest-environment node
import { beforeEach, describe, expect, it } from 'vitest'
import type { BalancesMessage } from '@veltra/futures/balances/FuturesBalancesService'
import { valueAt, walletsOf } from '../accounts/balanceHistory'
import { ACCOUNT_FEEDS } from '../feeds/futures/account'
import { createExchange, type Exchange } from '../createExchange'
import { listExecutions } from '../http/futuresHistory'
import type { Body } from './order'

/**
 * In milliseconds, while the exchange's own `seconds()` is what the desk is asked with. Only the
 * tests move it.
 */
let time: number
let exchange: Exchange

const [SYMBOL, HOUR] = ['PF_XBTUSD', 3_600_000]
const maya = () => exchange.accounts[0]!
const desk = () => exchange.futuresOf(maya())
/**
 * Asks for a new report at each call, so a position found before a move has to be looked up again
 * after it.
 */
const positionIn = (symbol = SYMBOL) =>
  desk()
    .report(exchange.seconds())
    .positions.find(({ contract }) => contract.symbol === symbol)
/**
 * Below zero for a short position, and 0 where there is none.
 */
const sizeOf = (symbol?: string) => positionIn(symbol)?.balance.toNumber() ?? 0

/** Moves the market and lets a few seconds pass. */
function moveTo(price: number) {
  time += 1000
  exchange.market.prices.set(exchange.market.findPair('BTC/USD')!, price, exchange.seconds())
  time += 5000
  exchange.advance()
}

/**
 * By default a limit buy of 0.01. The fields of `order` come last and win, so a test names just
 * what differs.
 */
const place = (order: Body) =>
  desk().place({ symbol: SYMBOL, orderType: 'limit', side: 'buy', size: 0.01, ...order }, exchange.seconds())

beforeEach(() => {
  time = Date.UTC(2026, 4, 20, 9, 30)
  exchange = createExchange({ now: () => time })
  moveTo(50_000)
  desk().cancel(exchange.seconds())
  const before = sizeOf()
  // Closes the bitcoin position only; the account's others stay open. The account has to open with
  // one, because a size of 0 is refused.
  place({ orderType: 'market', side: before > 0 ? 'sell' : 'buy', size: Math.abs(before), reduceOnly: true })
})

it('opens with positions that have won and lost', () => {
  // A fresh exchange, since the setup has already closed a position in the shared one.
  const fresh = createExchange({ now: () => time })
  const { positions } = fresh.futuresOf(fresh.accounts[0]!).report(fresh.seconds())
  expect(new Set(positions.map(({ pnl }) => pnl.gt(0)))).toEqual(new Set([true, false]))
})

it('tells of the past what led to the wallet and the positions of now', () => {
  const now = exchange.seconds()
  const { cash, positions } = desk().report(now)
  const gained = positions.reduce((sum, { pnl }) => sum + pnl.toNumber(), 0)
  // The gain up to now has to match the open profit of all positions together, and a hundred days
  // back, before any trade, it has to be 0.
  expect(desk().gainedAt(now).toNumber()).toBeCloseTo(gained, 4)
  expect(
    desk()
      .gainedAt(now - 100 * 86_400)
      .toNumber(),
  ).toBe(0)

  const dollar = exchange.market.findAsset('USD')!
  // The wallet's history is put together from the books and the desk's log, so its last value
  // agrees with the reported cash only if the log has left nothing out.
  const wallet = walletsOf(exchange.booksOf(maya()), exchange.market, desk().log)['multi-futures-cash']!
  expect(valueAt(exchange.market, wallet, dollar, now)?.toNumber()).toBeCloseTo(cash.toNumber(), 4)
})

describe('an order', () => {
  // The first number is a market price at which the order fills, the second one at which it must
  // still wait; both start from 50,000. The trailing stop of 2 percent follows the lowest price,
  // so it goes off near 51,000: 50,500 leaves it waiting and 51,500 fills it.
  it.each<[Body, fills: number, triggers: number]>([
    [{ limitPrice: 48_000 }, 47_500, 49_000],
    [{ orderType: 'post', limitPrice: 48_000 }, 47_500, 49_000],
    [{ orderType: 'stop', stopPrice: 52_000 }, 52_500, 51_000],
    [{ orderType: 'stop', stopPrice: 52_000, limitPrice: 53_000 }, 52_500, 51_000],
    [{ orderType: 'take_profit', stopPrice: 48_000 }, 47_500, 49_000],
    [{ orderType: 'take_profit', stopPrice: 48_000, limitPrice: 48_500 }, 47_500, 49_000],
    [
      { orderType: 'trailing_stop', trailingStopMaxDeviation: 2, trailingStopDeviationUnit: 'percent' },
      51_500,
      50_500,
    ],
  ])('%j waits for its price', (order, reached, notReached) => {
    place(order)
    // Goes first to the price that is not enough, so that an order which fills too early is
    // noticed.
    moveTo(notReached)
    expect([desk().waiting().length, sizeOf()]).toEqual([1, 0])
    moveTo(reached)
    expect([desk().waiting().length, sizeOf()]).toEqual([0, 0.01])
  })

  it('that finds too little waits with the rest, or drops it when it may not wait', () => {
    const [contract] = exchange.market.futures.contracts(exchange.seconds())
    // This ask becomes the limit of an order in SYMBOL, so the first contract listed has to be
    // that one.
    const price = exchange.market.futures.ticker(contract!, exchange.seconds()).ask
    const size = 40
    // Enough for both orders: 40 at about 50,000 with leverage 50 binds some 40,000, so it is the
    // offers that run short and not the margin.
    exchange.fundingOf(maya()).futuresWallet = () => new Map([['USD', '200000']])
    const { executed } = place({ limitPrice: price, size })
    expect([executed.gt(0), executed.lt(size), desk().waiting().length]).toEqual([true, true, 1])
    // The status is that of the rest, which is dropped instead of waiting.
    expect(place({ orderType: 'ioc', limitPrice: price, size }).status).toBe('canceled')
  })

  // Each body breaks one rule. A size of 15 fails where the contract is traded in tens, as 1.5
  // steps are not whole. The size of 50 would bind 50 × 48,000 / 50 = 48,000 dollars.
  it.each<[Body, reason: string]>([
    [{ limitPrice: 48_000.123 }, 'BAD_PRICE'],
    [{ limitPrice: 48_000, size: 0.00001 }, 'QUANTITY_NOT_RESPECTED'],
    [{ symbol: 'PF_XDGUSD', orderType: 'market', size: 15 }, 'QUANTITY_NOT_RESPECTED'],
    [{ limitPrice: 60_000 }, 'OUTSIDE_PRICE_COLLAR'],
    [{ limitPrice: 50_500, orderType: 'post' }, 'POST_WOULD_EXECUTE'],
    [{ limitPrice: 48_000, orderType: 'ioc' }, 'IOC_WOULD_NOT_EXECUTE'],
    [{ limitPrice: 48_000, reduceOnly: true }, 'WOULD_NOT_REDUCE_POSITION'],
    [{ limitPrice: 48_000, size: 50 }, 'INSUFFICIENT_MARGIN'],
  ])('%j is refused: %s', (order, reason) => {
    expect(() => place(order)).toThrow(reason)
    // A refused order must leave no trace, so the checks have to come before it is put among the
    // waiting ones.
    expect(desk().waiting()).toEqual([])
  })

  it('is taken once under its client’s id', () => {
    place({ limitPrice: 48_000, cliOrdId: 'mine' })
    // The first order is still waiting under this id, and the second is refused although its terms
    // are the same.
    expect(() => place({ limitPrice: 48_000, cliOrdId: 'mine' })).toThrow('CLIENT_ORDER_ID_IN_USE')
  })

  it('that may only reduce never opens a position', () => {
    place({ orderType: 'market', size: 0.01 })
    // Of the 0.05 only the 0.01 that is held may be sold; without the cut the account would end at
    // −0.04.
    place({ orderType: 'market', size: 0.05, side: 'sell', reduceOnly: true })
    expect(sizeOf()).toBe(0)
  })

  it('binds margin when those before it close the whole position', () => {
    place({ orderType: 'market' })
    const free = () => desk().report(exchange.seconds()).available.toNumber()
    const before = free()
    place({ side: 'sell', limitPrice: 60_000 })
    // This sell would just close the 0.01 that is held, so it binds nothing, to the last digit.
    expect(free()).toBe(before)
    // The first sell has used up the position, so this one would open a short and binds 0.01 ×
    // 60,000 / 50 = 12.
    place({ side: 'sell', limitPrice: 60_000 })
    expect(before - free()).toBeCloseTo((0.01 * 60_000) / 50)
  })

  // A size of 0 stands for no market order: there the fall to 47,500 sets off the stop itself, and
  // the take-profit order has to go with the position. Selling 0.03 turns the long 0.01 into a
  // short 0.02, which a sell can't reduce.
  it.each<[how: string, size: number, price: number]>([
    ['closed', 0.01, 50_000],
    ['reversed', 0.03, 50_000],
    ['closed by one of them', 0, 47_500],
  ])('that may only reduce ends with its position, once that is %s', (_how, size, price) => {
    place({ orderType: 'market' })
    const exit = { side: 'sell', reduceOnly: true }
    place({ ...exit, orderType: 'take_profit', stopPrice: 52_000 })
    place({ ...exit, orderType: 'stop', stopPrice: 48_000 })
    moveTo(50_000)
    // As long as the position is open, a move that reaches neither price must leave both orders
    // alone.
    expect(desk().waiting()).toHaveLength(2)
    if (size) place({ orderType: 'market', side: 'sell', size })
    moveTo(price)
    // The second move gives the exchange one more step in which to drop an order whose position
    // ended in the first.
    moveTo(price)
    expect(desk().waiting()).toEqual([])
  })

  it('is edited in its place, and the feed tells it', () => {
    const getNews = ACCOUNT_FEEDS.open_orders!(exchange, maya())
    const { id } = place({ limitPrice: 48_000 })
    // A feed tells what is new since its last call. This one takes the new order away, so that the
    // next tells only of the edit.
    getNews()
    desk().edit({ orderId: id, size: 0.02, limitPrice: 47_000 }, exchange.seconds())
    // The order keeps its id through the edit, so the client can replace its row instead of adding
    // one.
    expect(getNews()).toMatchObject([{ order: { order_id: id, qty: 0.02, limit_price: 47_000 } }])
    desk().cancel(exchange.seconds(), id)
    expect(getNews()).toEqual([{ feed: 'open_orders', order_id: id, is_cancel: true }])
  })
})

describe('a position', () => {
  it('brings its profit to the wallet, less the fees', () => {
    const before = desk().earned()
    place({ orderType: 'market', size: 0.01 })
    const { entryPrice } = positionIn()!
    moveTo(51_000)
    place({ orderType: 'market', size: 0.01, side: 'sell' })
    // The last two fills are those of this test; the setup has left earlier ones.
    const [bought, sold] = desk().fills.slice(-2)
    const profit = sold!.price.subtract(entryPrice).multiply('0.01')
    const expected = profit.subtract(bought!.fee).subtract(sold!.fee)
    // About 0.01 × 1000 = 10 dollars less both fees, compared exactly and not rounded.
    expect(desk().earned().subtract(before).eq(expected)).toBe(true)
    // The log's last entry is the sale alone, so only the sale's fee counts here. The fee for
    // buying was booked with the purchase.
    expect(
      desk().log.at(-1)!.newBalance.subtract(desk().log.at(-1)!.oldBalance).eq(profit.subtract(sold!.fee)),
    ).toBe(true)
  })

  it('brings its profit in the currency that the user has chosen', () => {
    desk().pnlCurrencies.set(SYMBOL, 'BTC')
    place({ orderType: 'market', size: 0.1 })
    moveTo(60_000)
    place({ orderType: 'market', size: 0.1, side: 'sell' })
    // The currency is chosen as BTC but earned under the code XBT. The profit of 0.1 × 10,000 =
    // 1000 dollars is changed at the closing price and comes to about 0.0167.
    const bought = desk().earned('XBT')
    expect(bought.toNumber()).toBeCloseTo(1000 / 60_000, 3)
  })

  it('with isolated margin is closed when that is lost, and takes nothing else along', () => {
    desk().setLeverage(SYMBOL, 20, exchange.seconds())
    place({ orderType: 'market', size: 0.02 })
    // One above the highest leverage. The refusal has to leave the 20 in place, on which the rest
    // of the test depends.
    expect(() => desk().setLeverage(SYMBOL, 51, exchange.seconds())).toThrow('MAX_LEVERAGE_OUT_OF_BOUNDS')
    const others = sizeOf('PF_SOLUSD')
    const getFills = ACCOUNT_FEEDS.fills!(exchange, maya())
    // Takes the opening fill out of the feed, so that only the liquidation is left to tell.
    getFills()
    // The margin is 0.02 × 50,000 / 20 = 50 dollars. A loss of about 42 is already enough to close
    // the position, before all of it is gone.
    moveTo(47_900)
    expect([sizeOf(), sizeOf('PF_SOLUSD')]).toEqual([0, others])
    expect(desk().log.at(-1)?.info).toBe('futures liquidation')
    expect(getFills()).toMatchObject([{ fills: [{ order_type: 'liquidation', buy: false }] }])
    expect(listExecutions(desk()).at(-1)?.event).toMatchObject({
      execution: { execution: { order: { orderType: 'Liquidation', quantity: '0', filled: '0.02' } } },
    })
  })

  it('with isolated margin and the rest of the wallet come to the whole', () => {
    desk().setLeverage(SYMBOL, 5, exchange.seconds())
    place({ orderType: 'market', size: 0.05 })
    moveTo(53_000)
    const [news] = ACCOUNT_FEEDS.balances!(exchange, maya())() as [BalancesMessage]
    const { cross = {}, isolated, ...whole } = news.flex_futures
    const { initial_margin: margin = 0, pnl = 0 } = isolated![SYMBOL]!
    // Makes sure that there is a profit, about 0.05 × 3000 = 150, since the sums below would prove
    // little with 0.
    expect(pnl).toBeGreaterThan(100)
    // The balance counts the isolated margin but not the open profit; the equity further down
    // counts both.
    expect(cross.balance_value! + margin).toBeCloseTo(whole.balance_value!, 3)
    expect(cross.balance_value! + cross.pnl!).toBeCloseTo(cross.margin_equity!, 3)
    expect(cross.margin_equity! + margin + pnl).toBeCloseTo(whole.margin_equity!, 3)
  })

  it('never loses more than its own margin, or else the wallet, however far the market jumps', () => {
    desk().setLeverage(SYMBOL, 10, exchange.seconds())
    place({ orderType: 'market', size: 0.1 })
    // Read after the purchase, so that its fee doesn't count as part of the loss.
    const [before, { initialMargin }] = [desk().earned(), positionIn()!]
    moveTo(20_000)
    // The fall would cost 0.1 × 30,000 = 3000 dollars, but only the margin of about 500 may go.
    expect(before.subtract(desk().earned()).toNumber()).toBeCloseTo(initialMargin.toNumber(), 4)
    // Without a leverage of its own the position draws on the whole wallet again, which the next
    // fall has to empty without taking it below zero.
    desk().setLeverage(SYMBOL, undefined, exchange.seconds())
    place({ orderType: 'market', size: 0.5 })
    moveTo(8000)
    expect(desk().report(exchange.seconds()).cash.toNumber()).toBeCloseTo(0, 4)
  })

  it('sells other assets for a loss that the dollars don’t cover', () => {
    exchange.fundingOf(maya()).futuresWallet = () => new Map([['USDT', '90000']])
    place({ orderType: 'market', size: 1 })
    moveTo(20_000)
    // Read while the position is still open, to be compared with the cash after the loss of about
    // 30,000 has been realized.
    const { cash } = desk().report(exchange.seconds())
    place({ orderType: 'market', side: 'sell', size: 1, reduceOnly: true })
    // Lets the exchange advance once after the closing, so that it can sell USDT for the missing
    // dollars.
    moveTo(20_000)
    // The wallet holds no dollars of its own, so what was earned in them has to come back to zero
    // once the debt is covered.
    expect(desk().earned().toNumber()).toBeCloseTo(0, 6)
    expect(desk().earned('USDT').toNumber()).toBeLessThan(-25_000)
    expect(cash.subtract(desk().report(exchange.seconds()).cash).toNumber()).toBeGreaterThan(25_000)
  })

  it('pays or earns funding once an hour', () => {
    place({ orderType: 'market', size: 0.01 })
    const count = desk().log.length
    time += 2 * HOUR
    // A single step has to catch up on both hours and book them one by one.
    exchange.advance()
    const paid = desk()
      .log.slice(count)
      .filter(({ contract }) => contract?.symbol === SYMBOL)
    // The account's other positions pay funding too, hence the filter by contract above.
    expect(paid.map(({ info }) => info)).toEqual(Array(2).fill('funding rate change'))
  })
})
