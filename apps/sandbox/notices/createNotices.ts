import { NumberValue } from '@veltra/framework/NumberValue'
import { parseFuturesSymbol } from '@veltra/market-data/parseSymbol'
import type { Books } from '../accounts/books'
import type { Account } from '../accounts/demoAccounts'
import { commonCode } from '../market/assets'
import type { Alert } from '../market/createAlerts'
import { isOpen, type Order } from '../trading/order'
import type { Pushes } from './createPushes'

const FUNDS = {
  deposit: { scope: 'funding-deposit-credited', title: 'Deposit received', isIncoming: true },
  withdrawal: { scope: 'funding-withdrawal-debited', title: 'Withdrawal sent', isIncoming: false },
} as const

const isFunds = (type: string): type is keyof typeof FUNDS => Object.hasOwn(FUNDS, type)

/** "BTC Perp" for the symbol of a future, as people see it everywhere else. */
const nameMarket = ({ market, isFutures }: Alert) => {
  const future = isFutures ? parseFuturesSymbol(market) : null
  if (!future) return market
  const [base = ''] = future.pair.split('/')
  return `${commonCode(base)} ${future.marketDescription}`
}

/** Tells an account of its alerts, orders and transfers, as they come. */
export function createNotices(
  account: Account,
  books: Books,
  pushes: Pushes,
  findOrder: (id: string) => Order,
) {
  let [entries, fills] = [books.entries.length, books.fills.length]
  /** Orders of which a part was traded, and that may go on. */
  const trading = new Set<string>()

  function tellFilled({ id, terms: { side, pair }, cost, executed }: Order): void {
    pushes.send(account, {
      title: 'Order filled',
      body: `${side === 'buy' ? 'Bought' : 'Sold'} ${pair.symbol} at ${cost.divide(executed, pair.decimals)}`,
      scope: 'order-filled',
      deeplink: `veltrazim://goToFilledOrder/${id}`,
    })
  }

  return {
    tellAlert(alert: Alert): void {
      const { market: symbol, isFutures, predicate, threshold } = alert
      const name = nameMarket(alert)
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
      for (const { type, asset, amount, fee, ref_id } of books.entries.slice(entries)) {
        if (!isFunds(type)) continue
        const { isIncoming, ...notice } = FUNDS[type]
        // What comes back from a withdrawal is none.
        if (Number(amount) > 0 !== isIncoming) continue
        // Of what comes, the exchange keeps its fee.
        const moved = isIncoming ? new NumberValue(amount).subtract(fee) : new NumberValue(0).subtract(amount)
        const body = `${moved} ${commonCode(asset)}`
        pushes.send(account, { ...notice, body, deeplink: `veltrazim://goToPortfolioHistory/${ref_id}` })
      }
      for (const fill of books.fills.slice(fills)) trading.add(fill.order_transaction_id)
      for (const order of [...trading].map(findOrder).filter(it => !isOpen(it))) {
        trading.delete(order.id)
        if (order.status === 'closed' && !order.reason) tellFilled(order)
      }
      ;[entries, fills] = [books.entries.length, books.fills.length]
    },
  }
}
