import { NumberValue } from '@veltra/framework/NumberValue'
import type { Account } from '../accounts/demoAccounts'
import type { Contract } from '../market/createFutures'
import type { Market } from '../market/createMarket'
import { Rejection } from '../Rejection'
import { averagePrice } from '../trading/match'
import { isOpen, limitOf, waitsForTrigger, watchPrice, ZERO } from '../trading/order'
import { sumOf } from '../trading/positions'
import { matchContract } from './book'
import { checkOrder, hasMargin, tradableOf } from './checkOrder'
import { createCollateral } from './createCollateral'
import { createFuturesBooks } from './createFuturesBooks'
import { createMargin, MOST_LEVERAGE, type Holdings } from './createMargin'
import { createQuotes } from './createQuotes'
import { describePrices, readOrder, readPrices, readSize, type Body, type FuturesOrder } from './order'
import { absolute, least, negate, signed } from './positions'
import { replayFutures } from './replayFutures'

const HOUR = 3600
const MONTH = 30 * 24 * HOUR

export type FuturesDesk = ReturnType<typeof createFuturesDesk>

/** One account at the futures venue: its orders wait for their price, and its positions follow the market. */
export function createFuturesDesk(
  account: Account,
  market: Market,
  opened: number,
  /** Amounts by asset, without what trading has brought. */
  wallet: () => ReadonlyMap<string, string>,
) {
  let count = 0
  let fundedUntil = Math.floor(opened / HOUR) * HOUR
  /** The app shows the first part alone. */
  const newId = () => `${String(++count).padStart(6, '0')}-${account.id.slice(2, 7).toLowerCase()}`
  const orders: FuturesOrder[] = []
  const leverages = new Map<string, number>()
  const pnlCurrencies = new Map<string, string>()
  const books = createFuturesBooks(newId, asset => wallet().get(asset) ?? '0')
  const collateral = createCollateral(market, books, wallet)
  const margin = createMargin(market)
  const quotes = createQuotes(market)
  const { positions, fills, record } = books

  const waiting = () => orders.filter(isOpen)

  function holdings(time: number): Holdings {
    return {
      cash: collateral.worth(time),
      positions: Array.from(positions.values()),
      orders: waiting(),
      leverages,
    }
  }
  const report = (time: number) => margin.describeAll(holdings(time), time)

  function findContract(symbol: unknown, time: number): Contract {
    const contract = market.futures.contracts(time).find(it => it.symbol === symbol)
    if (!contract) throw new Rejection('SYMBOL_NOT_FOUND')
    return contract
  }

  function findWaiting(id: unknown): FuturesOrder {
    const order = waiting().find(it => it.id === id)
    if (!order) throw new Rejection('ORDER_NOT_FOUND')
    return order
  }

  /** Takes an order as it is. */
  function take(body: Body, time: number, isForced = false): FuturesOrder {
    const order = { ...readOrder(body, findContract(body.symbol, time), newId(), time), isForced }
    orders.push(order)
    record('OrderPlaced', order, time, isForced ? 'liquidation' : 'new_user_order')
    return order
  }

  function end(order: FuturesOrder, time: number, reason: string): void {
    Object.assign(order, { status: 'canceled', closeTime: time, reason })
    record('OrderCancelled', order, time, reason)
  }

  const priceOf = ({ contract, signal }: FuturesOrder, time: number) => {
    const { last, mark, index } = market.futures.ticker(contract, time)
    return new NumberValue({ last, mark, spot: index }[signal])
  }

  /** Lets an order trade what the market gives right now, once its price has set it off. */
  function tryTrade(order: FuturesOrder, time: number, isMaker: boolean): void {
    const amount = tradableOf(order, Array.from(positions.values()))
    if (amount.isZero()) return end(order, time, 'would_not_reduce_position')
    if (waitsForTrigger(order)) watchPrice(order, priceOf(order, time))
    if (waitsForTrigger(order)) return
    const { volume, cost } = matchContract(market, order, amount, time, isMaker)
    if (volume.isZero()) return
    // The market has moved since the order was taken, and may have eaten what should secure it.
    if (!hasMargin(order, { ...holdings(time), orders: [] }, margin, time)) {
      return end(order, time, 'insufficient_margin')
    }
    books.fill(order, volume, averagePrice({ volume, cost }, order.contract.pair), time, { isMaker })
    const currency = pnlCurrencies.get(order.contract.symbol) ?? 'USD'
    collateral.buy(currency, books.log.at(-1)?.profit ?? ZERO, time)
  }

  function place(body: Body, time: number): FuturesOrder {
    const order = readOrder(body, findContract(body.symbol, time), newId(), time)
    if (order.clientId && orders.some(({ clientId }) => clientId === order.clientId)) {
      throw new Rejection('CLIENT_ORDER_ID_IN_USE')
    }
    try {
      checkOrder(order, holdings(time), market, margin, time)
    } catch (error) {
      record('OrderRejected', order, time, String((error as Rejection).reason).toLowerCase())
      throw error
    }
    orders.push(order)
    record('OrderPlaced', order, time, 'new_user_order')
    tryTrade(order, time, false)
    const isAtOnce = order.terms.type === 'market' || order.terms.isImmediate
    if (isAtOnce && isOpen(order)) end(order, time, 'ioc_order_would_not_be_executed')
    return order
  }

  function edit(body: Body, time: number): FuturesOrder {
    const order = findWaiting(body.orderId)
    const { terms, contract } = order
    const prices = readPrices({ ...describePrices(order), ...body }, terms.type, contract)
    const volume = body.size === undefined ? terms.volume : readSize(body.size, contract)
    const changed = { ...order, terms: { ...terms, ...prices, volume }, peak: undefined }
    const others = waiting().filter(it => it !== order)
    try {
      if (order.executed.gte(volume)) throw new Rejection('QUANTITY_NOT_RESPECTED')
      checkOrder(changed, { ...holdings(time), orders: others }, market, margin, time)
    } catch (error) {
      const reason = String((error as Rejection).reason).toLowerCase()
      record('OrderEditRejected', order, time, reason, changed)
      throw error
    }
    record('OrderUpdated', order, time, 'edited_by_user', changed)
    Object.assign(order, changed)
    tryTrade(order, time, false)
    return order
  }

  /** By force, because its margin is lost. */
  function close({ symbol }: Contract, time: number): void {
    const position = report(time).positions.find(({ contract }) => contract.symbol === symbol)
    if (!position) return
    const { balance, exitPrice } = position
    const size = absolute(balance)
    const side = balance.gt(0) ? 'sell' : 'buy'
    const order = take({ symbol, orderType: 'market', side, size: size.toString() }, time, true)
    books.fill(order, size, exitPrice, time, { info: 'futures liquidation' })
  }

  /** Whoever is on the more popular side of a market pays the others once an hour. */
  function payFunding(now: number): void {
    for (; fundedUntil + HOUR <= now; fundedUntil += HOUR) {
      const time = fundedUntil + HOUR
      for (const { contract, balance } of positions.values()) {
        if (contract.maturity) continue
        const { funding: rate } = market.futures.ticker(contract, fundedUntil)
        const { mark } = market.futures.ticker(contract, time)
        const funding = negate(balance.multiply(mark).multiply(rate)).withDecimals(8)
        books.earn(funding, { time, info: 'funding rate change', contract, funding })
      }
    }
  }

  replayFutures(account, market, opened, {
    trade(body, time) {
      const order = take(body, time)
      books.fill(order, new NumberValue(order.terms.volume), margin.markOf(order.contract, time), time)
    },
    wait: (body, time) => take(body, time),
    balanceOf: symbol => positions.get(symbol)?.balance ?? ZERO,
  })

  return {
    ...books,
    heldOf: collateral.heldOf,
    listHeld: collateral.listHeld,
    /** All that there ever were, oldest first. */
    orders,
    waiting,
    leverages,
    pnlCurrencies,
    report,
    markOf: margin.markOf,
    /** What the positions that were open at a time had gained by then, in dollars. */
    gainedAt(time: number): NumberValue {
      const isPast = (event: { time: number }) => event.time <= time
      const gained = sumOf(fills.filter(isPast), ({ order: { contract, terms }, volume, price }) =>
        signed(terms.side, volume).multiply(margin.markOf(contract, time).subtract(price)),
      )
      return gained.subtract(sumOf(books.log.filter(isPast), ({ profit }) => profit ?? 0))
    },
    /** What was traded within a month, in dollars. */
    volume: (time: number) =>
      fills
        .filter(it => it.time > time - MONTH)
        .reduce((total, it) => total.add(it.volume.multiply(it.price)), ZERO)
        .toNumber(),
    largestOrder(symbol: unknown, limitPrice: unknown, time: number) {
      const contract = findContract(symbol, time)
      return quotes.largestOrder(contract, report(time), limitPrice, time, leverages.get(contract.symbol))
    },
    marginOf({ symbol, size, limitPrice }: Body, time: number) {
      const contract = findContract(symbol, time)
      const order = { size, limitPrice }
      return quotes.initialMargin(contract, report(time), order, time, leverages.get(contract.symbol))
    },
    place,
    edit,
    /** Without an id it cancels all; gives those that there were. */
    cancel(time: number, id?: unknown): FuturesOrder[] {
      const cancelled = id === undefined ? waiting() : [findWaiting(id)]
      for (const order of cancelled) end(order, time, 'cancelled_by_user')
      return cancelled
    },
    /** Gives a market a margin of its own, or takes it into the common one again. */
    setLeverage(symbol: string, leverage: number | undefined, time: number): void {
      findContract(symbol, time)
      if (leverage === undefined) return void leverages.delete(symbol)
      if (!(leverage >= 1 && leverage <= MOST_LEVERAGE)) throw new Rejection('MAX_LEVERAGE_OUT_OF_BOUNDS')
      const changed = { ...holdings(time), leverages: new Map(leverages).set(symbol, leverage) }
      const { positions: after, free } = margin.describeAll(changed, time)
      if (after.some(({ contract, isLost }) => contract.symbol === symbol && isLost)) {
        throw new Rejection('WOULD_CAUSE_LIQUIDATION')
      }
      // Who already lacks margin may still bind less.
      if (free.lt(least(report(time).free, ZERO))) throw new Rejection('INSUFFICIENT_MARGIN')
      leverages.set(symbol, leverage)
    },
    advance(now: number): void {
      for (const order of waiting()) tryTrade(order, now, limitOf(order.terms) !== undefined)
      payFunding(now)
      if (positions.size > 0) {
        for (const { contract, isLost } of report(now).positions) if (isLost) close(contract, now)
      }
      collateral.payDebt(now)
    },
  }
}
