import {
  getAccountBalance,
  getAccountBalanceV2,
  getHistoricalAccountBalances,
} from '@veltra/api/operations/account'
import { getPortfolioDetail, getPortfolioSummary } from '@veltra/api/operations/portfolio'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { profitAt, valueAt, walletsOf } from '../accounts/balanceHistory'
import { portfolioDetail, portfolioSummary } from '../accounts/portfolio'
import { displayCurrency } from '../accounts/preferences'
import { readList, readNumber } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { signedIn } from '../http/route'
import { isRecord } from '../isRecord'
import { parseJson } from '../parseJson'
import { convert } from '../trading/desk'

const DAY = 86_400
/** How far apart the points lie, by the resolution that is asked for. */
const STEPS: Record<number, number> = { 1: DAY, 2: 7 * DAY }

/** The values at the ends of days that are over, from the last one backwards. */
function listDates(start: number, now: number, resolution: number) {
  const step = STEPS[resolution]
  if (!step) throw invalidArgument('resolution', resolution)
  const last = Math.floor(now / DAY) * DAY
  const count = Math.max(1, Math.floor((last - start) / step) + 1)
  return Array.from({ length: count }, (_, index) => last - (count - 1 - index) * step)
}

/** The account types of which the app asks for the profit, and the wallets behind them. */
const ACCOUNT_TYPES: Record<string, string> = {
  spot: 'spot',
  staking: 'staking',
  futures: 'multi-futures-cash',
}

/** What open positions at the futures venue have gained, which is in no wallet. */
const OPEN_FUTURES = 'multi-futures-unrealized-pnl'

/** Each is written as JSON: an asset in one of the wallets. */
function readSelectedAsset(text: string) {
  const selected = parseJson(text)
  if (!isRecord(selected)) throw invalidArgument('selected_assets', text)
  return { name: String(selected.name), category: String(selected.category) }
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
    const dollar = market.findAsset('USD') ?? quote
    const books = exchange.booksOf(account)
    const futures = exchange.futuresOf(account)
    const wallets = walletsOf(books, market, futures.log)
    const now = exchange.seconds()
    const start = readNumber(query, 'start_date', 0) || (books.entries[0]?.time ?? now)
    const dates = listDates(start, now, readNumber(query, 'resolution', 1))
    const decimals = quote.isFiat ? 4 : 10
    const series = (amountAt: (time: number) => NumberValue | undefined) =>
      dates.map(time => amountAt(time)?.withDecimals(decimals).toString() ?? null)
    const categories = readList(query, 'selected_asset_categories')
    const selectedAssets = [query.selected_assets ?? []].flat().map(readSelectedAsset)
    return {
      dates,
      historical_balances_per_asset_category: categories.flatMap(asset_category => {
        const wallet = wallets[asset_category]
        if (wallet) {
          return { asset_category, historical_balances: series(time => valueAt(market, wallet, quote, time)) }
        }
        if (asset_category !== OPEN_FUTURES) return []
        const gains = (time: number) => convert(market, futures.gainedAt(time), [dollar, quote], time)
        return { asset_category, historical_balances: series(gains) }
      }),
      historical_balances_per_asset: selectedAssets.flatMap(asset => {
        const balances = wallets[asset.category]?.balances.filter(it => it.asset === asset.name)
        if (!balances) return []
        const wallet = { balances, payments: [] }
        return { asset, historical_balances: series(time => valueAt(market, wallet, quote, time)) }
      }),
      historical_pnl_per_account_type: readList(query, 'selected_account_pnl_types').flatMap(account_type => {
        const wallet = wallets[ACCOUNT_TYPES[account_type] ?? '']
        if (!wallet) return []
        const profit = (time: number) => profitAt(market, wallet, quote, time)
        // Each point tells what has come since the one before.
        const gain = (time: number) =>
          profit(time)?.subtract(profit(dates[dates.indexOf(time) - 1] ?? time) ?? 0)
        return { account_type, historical_pnl: series(gain) }
      }),
    }
  }),
]
