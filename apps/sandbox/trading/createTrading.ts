import { NumberValue } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import type { Market } from '../market/createMarket'
import { Rejection } from '../Rejection'
import { checkTerms, hasMargin } from './checkTerms'
import { availableOf, type Desk } from './desk'
import { toExecution, type Execution } from './executions'
import { chargeInterest, isUnsecured, toClosingTerms } from './marginCalls'
import { giveToOthers, takeOffers } from './match'
import {
  isOpen,
  limitOf,
  opposite,
  remainingOf,
  waitsForTrigger,
  watchPrice,
  ZERO,
  type Order,
  type Terms,
} from './order'
import { pastOrders } from './pastOrders'
import { toPastOrders, type PastTrade } from './pastPositions'
import { isOpenPosition, positionsOf } from './positions'
import { settle, settlePositions } from './settle'

/** Seconds between two trades of a waiting order; a little less than one, since the exchange's steps aren't exact. */
const PAUSE = 0.9

/** Less than this is no order any more. */
const DUST = '0.00000002'

function isFilled(order: Order): boolean {
  const { executed, cost } = order
  return executed.gt(0) && remainingOf(order, cost.divide(executed)).lt(DUST)
}

export type Trading = ReturnType<typeof createTrading>

/** One account's orders and positions. They trade against the simulated market whenever its time goes on. */
export function createTrading(books: Books, market: Market, opened: number, past: PastTrade[] = []) {
  const desk: Desk = { books, market, orders: pastOrders(books, market), positions: [] }
  const executions: Execution[] = []

  const openOrders = () => desk.orders.filter(isOpen)
  const tell = (order: Order, time: number, isNew = false) => executions.push(toExecution(order, time, isNew))

  function begin(terms: Terms, time: number, given: Pick<Order, 'isForced' | 'peak'> = {}): Order {
    const order: Order = {
      id: books.newId('O'),
      terms,
      openTime: time,
      status: 'open',
      isTriggered: false,
      executed: ZERO,
      cost: ZERO,
      fee: ZERO,
      feeAsset: terms.pair[terms.feeIn].code,
      ...given,
    }
    desk.orders.push(order)
    tell(order, time, true)
    if (terms.type === 'settle-position') {
      settlePositions(desk, order, time)
      end(order, 'closed', time)
    } else {
      live(order, time, true)
      if (isOpen(order)) tell(order, time)
    }
    return order
  }

  /** Nothing follows it. */
  function endAlone(order: Order, status: Order['status'], time: number, reason?: string): void {
    Object.assign(order, { status, closeTime: time, reason })
    tell(order, time)
  }

  function end(order: Order, status: Order['status'], time: number, reason?: string): void {
    endAlone(order, status, time, reason)
    if (!order.executed.isZero()) beginFollowUp(order, time)
  }

  function beginFollowUp({ terms, executed, fee, feeAsset }: Order, time: number): void {
    const { followUp, pair, leverage } = terms
    if (!followUp) return
    const volume = leverage || feeAsset !== pair.base.code ? executed : executed.subtract(fee)
    const next: Terms = {
      ...terms,
      ...followUp,
      side: opposite(terms.side),
      volume: String(volume),
      isInQuote: false,
      isReduceOnly: leverage !== undefined,
      isPostOnly: false,
      isImmediate: false,
      followUp: undefined,
    }
    begin(next, time)
  }

  function signalOf({ pair, signal }: Terms, time: number): NumberValue {
    const price = signal === 'index' ? market.prices.middle(pair, time) : market.trades.last(pair, time).price
    return new NumberValue(price, pair.decimals)
  }

  /** Takes an order one moment further. It enters the market as it begins, or when its trigger sets it off. */
  function live(order: Order, time: number, isNew = false): void {
    const { terms } = order
    if (terms.expireTime && terms.expireTime <= time) return end(order, 'expired', time)
    const giveUp = (reason: string) =>
      end(order, order.executed.isZero() ? 'canceled' : 'closed', time, reason)
    if (terms.isReduceOnly && positionsOf(desk.positions, terms.pair, opposite(terms.side)).length === 0) {
      return giveUp('No open position')
    }
    const isEntering = isNew || waitsForTrigger(order)
    if (waitsForTrigger(order)) watchPrice(order, signalOf(terms, time))
    if (waitsForTrigger(order)) return
    if (!isEntering && time - (order.lastTrade ?? 0) < PAUSE) return
    const traded = isEntering ? takeOffers(desk, order, time) : giveToOthers(desk, order, time)
    if (traded.volume.gt(0)) {
      if (!hasMargin(desk, terms, traded, time)) return end(order, 'canceled', time, 'Insufficient margin')
      settle(desk, order, traded, isEntering ? 'taker' : 'maker', time)
      order.lastTrade = time
    }
    if (isFilled(order)) return end(order, 'closed', time)
    if (terms.isImmediate || limitOf(terms) === undefined) giveUp('Not enough orders')
  }

  /** Ends everything on margin: what still waits, then the positions. */
  function liquidate(time: number): void {
    for (const order of openOrders()) {
      if (order.terms.leverage) endAlone(order, 'canceled', time, 'Insufficient margin')
    }
    for (const position of desk.positions.filter(isOpenPosition)) {
      if (isOpenPosition(position)) begin(toClosingTerms(position), time, { isForced: true })
    }
  }

  for (const { time, terms } of toPastOrders(past, market, opened)) begin(terms, time)

  function find(id: string): Order {
    const order = desk.orders.find(it => it.id === id)
    if (!order) throw new Rejection('Order:Unknown order')
    return order
  }

  function findOpen(id: string): Order {
    const order = find(id)
    if (!isOpen(order)) throw new Rejection('Order:Unknown order')
    return order
  }

  return {
    desk,
    /** What has happened to orders, oldest first. */
    executions,
    openOrders,
    /** The newest close first. */
    closedOrders: () =>
      desk.orders
        .filter(order => !isOpen(order))
        .reverse()
        .toSorted((one, other) => (other.closeTime ?? 0) - (one.closeTime ?? 0)),
    find,
    findOpen,
    available: (asset: string) => availableOf(desk, asset),
    place: (terms: Terms, time: number) => begin(checkTerms(desk, terms, time), time),
    cancel: (id: string, time: number) => end(findOpen(id), 'canceled', time, 'User requested'),
    /** Gives how many there were. */
    cancelAll(time: number): number {
      const open = openOrders()
      for (const order of open) endAlone(order, 'canceled', time, 'User requested')
      return open.length
    },
    /** Another order takes the place of the changed one, for what that one hasn't traded yet. */
    edit(id: string, changes: Partial<Terms>, time: number): Order {
      const order = findOpen(id)
      const left = new NumberValue(changes.volume ?? order.terms.volume).subtract(order.executed)
      if (left.lte(0)) throw new Rejection('Quantity:Too small')
      const terms = checkTerms(desk, { ...order.terms, ...changes, volume: String(left) }, time, order)
      end(order, 'canceled', time, 'User replaced')
      // Who changes the amount alone doesn't give up what a stop has gained by trailing.
      return begin(terms, time, terms.price === order.terms.price ? { peak: order.peak } : {})
    },
    advance(now: number): void {
      for (const order of openOrders()) {
        const { isTriggered, peak, executed } = order
        live(order, now)
        const isAsBefore =
          order.isTriggered === isTriggered && order.peak === peak && order.executed === executed
        if (isOpen(order) && !isAsBefore) tell(order, now)
      }
      chargeInterest(desk, now)
      if (isUnsecured(desk, now)) liquidate(now)
    },
  }
}
