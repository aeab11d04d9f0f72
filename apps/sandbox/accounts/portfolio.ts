import { NumberValue } from '@veltra/framework/NumberValue'
import type { Exchange } from '../createExchange'
import type { ListedAsset } from '../market/assets'
import { convert, marginAccount } from '../trading/desk'
import { sumOf } from '../trading/positions'
import { collectiblesOf } from './collectibles'
import type { Account } from './demoAccounts'

const DECIMALS = 4

const text = (amount: NumberValue) => amount.withDecimals(DECIMALS).toString()

/** What an account's holdings are worth in one asset. */
function valueHoldings(exchange: Exchange, account: Account, quote: ListedAsset) {
  const { market } = exchange
  const time = exchange.seconds()
  const worth = (code: string, amount: string | NumberValue) => {
    const asset = market.findAsset(code)
    return asset ? convert(market, amount, [asset, quote], time) : new NumberValue(0)
  }
  const spot = Array.from(exchange.booksOf(account).balances, ([asset, balance]) => ({
    asset,
    balance,
    value: worth(asset, balance),
  }))
  const staked = Array.from(
    exchange.earnOf(account).allocations.values(),
    ({ strategy, amount, unbonding }) => {
      const balance = amount.add(sumOf(unbonding, move => move.amount))
      return { asset: strategy.asset, balance: String(balance), value: worth(strategy.asset, balance) }
    },
  )
  return {
    spot,
    staked,
    margin: marginAccount(exchange.tradingOf(account).desk, quote, time).net,
    collectibles: collectiblesOf(account, market, quote, time).total,
  }
}

/** Each holding with its value. */
export function portfolioDetail(exchange: Exchange, account: Account, quote: ListedAsset) {
  const { spot, staked, margin, collectibles } = valueHoldings(exchange, account, quote)
  const toRecord = (holding: (typeof spot)[number]) => ({ ...holding, value: text(holding.value) })
  return {
    spot: spot.map(toRecord),
    staked: staked.map(toRecord),
    margin: text(margin),
    nft: text(collectibles),
  }
}

export function portfolioSummary(exchange: Exchange, account: Account, quote: ListedAsset) {
  const { spot, staked, margin, collectibles } = valueHoldings(exchange, account, quote)
  const spotValue = sumOf(spot, ({ value }) => value)
  const stakedValue = sumOf(staked, ({ value }) => value)
  return {
    portfolio_value: text(spotValue.add(stakedValue).add(margin).add(collectibles)),
    spot_cash_value: text(spotValue),
    staked_value: text(stakedValue),
    margin_upnl: text(margin),
    parachain_value: '0',
    nft_value: text(collectibles),
  }
}
