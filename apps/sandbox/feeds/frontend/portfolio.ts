import { portfolioDetail, portfolioSummary } from '../../accounts/portfolio'
import { displayCurrency } from '../../accounts/preferences'
import type { Account } from '../../accounts/demoAccounts'
import type { Exchange } from '../../createExchange'
import type { ListedAsset } from '../../market/assets'
import type { Channel } from '../channel'
import { openAccount } from '../private/openAccount'

/** Seconds between two messages. */
const PACE = 2

type Describe = (exchange: Exchange, account: Account, quote: ListedAsset) => object

const createChannel = (name: string, describe: Describe): Channel => ({
  name,
  isWhole: true,
  follow(exchange, _symbol, { token }) {
    const account = openAccount(exchange, token).account
    let sentAt = 0
    const snapshot = () => {
      sentAt = exchange.seconds()
      return [describe(exchange, account, displayCurrency(exchange.market, account))]
    }
    return { snapshot, update: () => (exchange.seconds() - sentAt < PACE ? [] : snapshot()) }
  },
})

/** What a user's portfolio is worth; both channels want the token of a session. */
export const portfolioSummaryChannel = createChannel('portfolio_summary', portfolioSummary)
export const portfolioDetailChannel = createChannel('portfolio_detail', portfolioDetail)
