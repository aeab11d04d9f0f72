import { NumberValue } from '@veltra/framework/NumberValue'
import { parseFuturesSymbol } from '@veltra/market-data/parseSymbol'
import type { Books } from '../accounts/books'
import type { Account } from '../accounts/demoAccounts'
import { commonCode } from '../market/assets'
import type { Alert } from '../market/createAlerts'
import type { Market } from '../market/createMarket'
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
export function createNotices(account: Account, books: Books, market: Market, pushes: Pushes) {
  let [entries, fills] = [books.entries.length, books.fills.length]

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
      // An order may meet several others at once.
      const filled = new Map(books.fills.slice(fills).map(fill => [fill.order_transaction_id, fill]))
      for (const [id, { type, pair, price }] of filled) {
        pushes.send(account, {
          title: 'Order filled',
          body: `${type === 'buy' ? 'Bought' : 'Sold'} ${market.findPair(pair)?.symbol} at ${price}`,
          scope: 'order-filled',
          deeplink: `veltrazim://goToFilledOrder/${id}`,
        })
      }
      ;[entries, fills] = [books.entries.length, books.fills.length]
    },
  }
}
