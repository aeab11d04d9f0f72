import { NumberValue } from '@veltra/framework/NumberValue'
import { parseFuturesSymbol } from '@veltra/market-data/parseSymbol'
import type { Books } from '../accounts/books'
import type { Account } from '../accounts/demoAccounts'
import { commonCode } from '../market/assets'
import type { Alert } from '../market/createAlerts'
import type { FuturesOrder } from '../futures/order'
import { averagePrice } from '../trading/match'
import { isOpen, type Order } from '../trading/order'
import type { Transfer } from '../funding/transfer'
import type { Pushes } from './createPushes'

const FUNDS = {
  deposit: { scope: 'funding-deposit-credited', title: 'Deposit received', isIncoming: true },
  withdrawal: { scope: 'funding-withdrawal-debited', title: 'Withdrawal sent', isIncoming: false },
} as const

const isFunds = (type: string): type is keyof typeof FUNDS => Object.hasOwn(FUNDS, type)

/** "BTC Perp" for the symbol of a future, as people see it everywhere else. */
const nameFuture = (symbol: string) => {
  const future = parseFuturesSymbol(symbol)
  if (!future) return symbol
  const [base = ''] = future.pair.split('/')
  return `${commonCode(base)} ${future.marketDescription}`
}

const isFuture = (order: Order): order is FuturesOrder => 'contract' in order
const nameMarket = (order: Order) =>
  isFuture(order) ? nameFuture(order.contract.symbol) : order.terms.pair.symbol

type Listener = (order: Order) => void

/** Tells of orders that wake up, and of those that are filled. */
function watchOrders(orders: readonly Order[], tellTriggered: Listener, tellFilled: Listener) {
  let seen = orders.length
  const open = new Set(orders.filter(isOpen))
  const triggered = new Set<Order>()
  return () => {
    for (const order of orders.slice(seen)) open.add(order)
    seen = orders.length
    for (const order of open) {
      if (order.isTriggered && !triggered.has(order)) {
        triggered.add(order)
        tellTriggered(order)
      }
      if (isOpen(order)) continue
      open.delete(order)
      triggered.delete(order)
      if (order.status === 'closed' && !order.reason && order.executed.gt(0)) tellFilled(order)
    }
  }
}

/** Tells an account of its alerts, orders and transfers, as they come. */
export function createNotices(
  account: Account,
  books: Books,
  pushes: Pushes,
  /** Those of each place where it trades. */
  orders: readonly (readonly Order[])[],
  transfers: readonly Transfer[],
) {
  let seen = books.entries.length
  /** What was set aside, but waits for the user's answer to a mail. */
  let unconfirmed: Books['entries'] = []

  const statusOf = (id: string) => transfers.find(it => it.reference_id === id)?.status

  function tellTriggered(order: Order): void {
    pushes.send(account, {
      title: 'Order triggered',
      body: `${nameMarket(order)} has reached the trigger price of your order to ${order.terms.side}.`,
      scope: 'triggered-orders',
      deeplink: 'veltrazim://goToTrades',
    })
  }

  function tellFilled(order: Order): void {
    const { id, terms, cost, executed, isForced } = order
    const action = terms.side === 'buy' ? 'Bought' : 'Sold'
    pushes.send(account, {
      title: isForced ? 'Position liquidated' : 'Order filled',
      body: `${action} ${nameMarket(order)} at ${averagePrice({ volume: executed, cost }, terms.pair)}`,
      scope: 'order-filled',
      deeplink: `veltrazim://${isFuture(order) ? 'goToTrades' : `goToFilledOrder/${id}`}`,
    })
  }

  const watches = orders.map(list => watchOrders(list, tellTriggered, tellFilled))

  return {
    tellAlert(alert: Alert): void {
      const { market: symbol, isFutures, predicate, threshold } = alert
      const name = isFutures ? nameFuture(symbol) : symbol
      const side = predicate === 'ge' || predicate === 'gt' ? 'above' : 'below'
      pushes.send(account, {
        title: `${name} price alert`,
        body: `${name} is ${side} ${threshold.toLocaleString('en', { maximumFractionDigits: 12 })}.`,
        scope: 'price-alerts',
        market_type: isFutures ? 'futures' : 'spot',
        deeplink: `veltrazim://goToPair/${symbol}`,
      })
    },
    advance(): void {
      const entries = [...unconfirmed, ...books.entries.slice(seen)]
      seen = books.entries.length
      unconfirmed = entries.filter(({ ref_id }) => statusOf(ref_id) === 'Initial')
      for (const { type, asset, amount, fee, ref_id } of entries) {
        if (!isFunds(type) || ['Initial', 'Failure'].includes(statusOf(ref_id) ?? '')) continue
        const { isIncoming, ...notice } = FUNDS[type]
        // What comes back from a withdrawal is none.
        if (Number(amount) > 0 !== isIncoming) continue
        // Of what comes, the exchange keeps its fee.
        const moved = isIncoming ? new NumberValue(amount).subtract(fee) : new NumberValue(0).subtract(amount)
        const body = `${moved} ${commonCode(asset)}`
        pushes.send(account, { ...notice, body, deeplink: `veltrazim://goToPortfolioHistory/${ref_id}` })
      }
      for (const tellNews of watches) tellNews()
    },
  }
}
