import {
  getAccountBalance,
  getAccountBalanceV2,
  getHistoricalAccountBalances,
} from '@veltra/api/operations/account'
import { getPortfolioDetail, getPortfolioSummary } from '@veltra/api/operations/portfolio'
import type { LedgerEntry } from '../accounts/books'
import { portfolioDetail, portfolioSummary } from '../accounts/portfolio'
import { displayCurrency } from '../accounts/preferences'
import { readList, readNumber } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { signedIn } from '../http/route'
import type { ListedAsset } from '../market/assets'
import type { Market } from '../market/createMarket'
import { convert } from '../trading/desk'
import { sumOf } from '../trading/positions'

const POINTS = 120
const DECIMALS = 4

/** Money that comes from outside is no profit. */
const isPayment = ({ type }: LedgerEntry) => ['deposit', 'withdrawal', 'transfer'].includes(type)

/** What the ledger's entries up to a time are worth then, in one asset. */
function valueAt(market: Market, entries: LedgerEntry[], quote: ListedAsset, time: number) {
  const balances = new Map(
    entries.filter(entry => entry.time <= time).map(({ asset, balance }) => [asset, balance]),
  )
  return sumOf(Array.from(balances), ([code, balance]) => {
    const asset = market.findAsset(code)
    return asset ? convert(market, balance, [asset, quote], time) : 0
  })
}

function paidIn(market: Market, entries: LedgerEntry[], quote: ListedAsset, time: number) {
  return sumOf(
    entries.filter(entry => isPayment(entry) && entry.time <= time),
    ({ asset: code, amount, time: paidAt }) => {
      const asset = market.findAsset(code)
      return asset ? convert(market, amount, [asset, quote], paidAt) : 0
    },
  )
}

export const portfolioRoutes = [
  signedIn(getAccountBalance, ({ account, exchange }) =>
    Array.from(exchange.booksOf(account).balances, ([asset, balance]) => ({ asset, balance })),
  ),

  signedIn(getAccountBalanceV2, ({ account, exchange }) =>
    Array.from(exchange.booksOf(account).balances, ([asset, balance]) => ({
      asset,
      balance,
      available: String(exchange.tradingOf(account).available(asset)),
    })),
  ),

  signedIn(getPortfolioSummary, ({ account, exchange }) =>
    portfolioSummary(exchange, account, displayCurrency(exchange.market, account)),
  ),

  signedIn(getPortfolioDetail, ({ account, exchange }) =>
    portfolioDetail(exchange, account, displayCurrency(exchange.market, account)),
  ),

  signedIn(getHistoricalAccountBalances, ({ account, exchange, query }) => {
    const quote = exchange.market.findAsset(query.quote ?? 'USD')
    if (!quote) throw invalidArgument('quote', query.quote)
    const { market } = exchange
    const { entries } = exchange.booksOf(account)
    const now = exchange.seconds()
    const start = readNumber(query, 'start_date', 0) || (entries[0]?.time ?? now)
    const dates = Array.from({ length: POINTS }, (_, n) =>
      Math.floor(start + ((now - start) * n) / (POINTS - 1)),
    )
    const text = (amount: ReturnType<typeof sumOf>) => amount.withDecimals(DECIMALS).toString()
    const series = (wanted: LedgerEntry[]) =>
      dates.map(time =>
        wanted.some(it => it.time <= time) ? text(valueAt(market, wanted, quote, time)) : null,
      )
    const categories = readList(query, 'selected_asset_categories')
    const hasSpot = categories.length === 0 || categories.includes('spot')
    const assets = readList(query, 'selected_assets').length > 0 ? new Set(entries.map(it => it.asset)) : []
    return {
      dates,
      historical_balances_per_asset_category: hasSpot
        ? [{ asset_category: 'spot', historical_balances: series(entries) }]
        : [],
      historical_balances_per_asset: Array.from(assets, name => ({
        asset: { name, category: 'spot' },
        historical_balances: series(entries.filter(({ asset }) => asset === name)),
      })),
      historical_pnl_per_account_type: readList(query, 'selected_account_pnl_types')
        .filter(type => type === 'spot')
        .map(account_type => ({
          account_type,
          historical_pnl: dates.map(time =>
            text(valueAt(market, entries, quote, time).subtract(paidIn(market, entries, quote, time))),
          ),
        })),
    }
  }),
]
