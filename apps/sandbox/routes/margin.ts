import {
  getSpotMarginFlags,
  getSpotMarginRefCurrencies,
  getSpotMarginTradingStats,
  updateSpotMarginFlags,
} from '@veltra/api/operations/margin'
import { getTradesBalance } from '@veltra/api/operations/trades'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import { declarationsOf, isApproved } from '../accounts/declarations'
import type { Account } from '../accounts/demoAccounts'
import { perAccount } from '../accounts/perAccount'
import { invalidArgument } from '../http/Refusal'
import { signedIn, type SignedInCall } from '../http/route'
import { commonCode } from '../market/assets'
import type { Pair } from '../market/pairs'
import { availableOf, convert, marginAccount, type Desk } from '../trading/desk'
import type { Side } from '../trading/order'
import { marginOf, openCostOf, openVolumeOf, positionsOf, sumOf, type Position } from '../trading/positions'

const CURRENCIES = ['USD', 'EUR', 'GBP', 'CAD', 'AUD', 'CHF', 'JPY']

/** What is said of an account whose equity is at least this many times the margin in use. */
const STATUSES = [
  [2, 'leveraged'],
  [1.5, 'margin_watch'],
  [1, 'margin_called'],
  [0.8, 'margin_severe'],
  [0.4, 'margin_critical'],
] as const

function equityStatus(margin: NumberValue, equity: NumberValue): string {
  if (margin.isZero()) return 'unleveraged'
  const level = equity.divide(margin)
  return STATUSES.find(([least]) => level.gte(least))?.[1] ?? 'liquidation'
}

const ratio = (amount: NumberValue, whole: NumberValue) =>
  whole.isZero() ? '0' : amount.divide(whole, 2).toString()

/** Americans have margin by the newer rules, once they have declared that they may use it. */
const marginFlagsOf = perAccount(({ country }) => ({
  margin_account: true,
  margin_eligible: true,
  margin_enabled: true,
  margin_restricted: false,
  margin_withdrawal_eligible: true,
  ref_currency: 'USD',
  smv2_enabled: country === 'US',
  tier: 1,
}))

const certificationOf = (account: Account) => {
  const { eligible_contract_participant: participant } = declarationsOf(account)
  return participant && !isApproved(participant) ? 'eligible_uncertified' : 'eligible_certified'
}

function findQuote({ exchange, query }: Pick<SignedInCall, 'exchange' | 'query'>) {
  const { market } = exchange
  const name = String(query.pair ?? 'XBTUSD')
  const asset = market.findPair(name)?.quote ?? market.assets.find(({ code }) => name.endsWith(code))
  if (!asset) throw invalidArgument('pair', name)
  return asset
}

/** An order closes positions of the other side before it opens one: what that much of it sets free. */
function closingPart({ positions }: Desk, pair: Pair, side: Side, quantity: NumberValue) {
  const opposed = positionsOf(positions, pair, side)
  const open = sumOf(opposed, openVolumeOf)
  const closed = quantity.lt(open) ? quantity : open
  const freed = (amountOf: (position: Position) => NumberValue) =>
    open.isZero() ? open : sumOf(opposed, amountOf).multiply(closed).divide(open)
  return { closed, freedCost: freed(openCostOf), freedMargin: freed(marginOf) }
}

/** How the account stands as security for trading on margin. */
export const marginRoutes = [
  signedIn(getTradesBalance, call => {
    const asset = findQuote(call)
    const { equity, free, margin, cost, net } = marginAccount(
      call.exchange.tradingOf(call.account).desk,
      asset,
      call.exchange.seconds(),
    )
    const text = (amount: NumberValue) => amount.withDecimals(4).toString()
    return {
      asset: commonCode(asset.code),
      equity: text(equity),
      free_margin: text(free),
      margin: text(margin),
      unrealized_cost: text(cost),
      unrealized_profit_loss: text(net),
    }
  }),

  signedIn(getSpotMarginFlags, ({ account }) => ({
    ...marginFlagsOf(account),
    ecp_status: certificationOf(account),
  })),

  signedIn(updateSpotMarginFlags, ({ account, body }) => {
    const { margin_enabled, ref_currency } = body
    if (typeof margin_enabled !== 'boolean') throw invalidArgument('margin_enabled')
    if (ref_currency !== null && !CURRENCIES.includes(String(ref_currency))) {
      throw invalidArgument('ref_currency')
    }
    return Object.assign(marginFlagsOf(account), {
      margin_enabled,
      ...(ref_currency !== null && { ref_currency }),
    })
  }),

  signedIn(getSpotMarginRefCurrencies, () => ({ allowed_currencies: CURRENCIES })),

  /** How the account would stand after an order. */
  signedIn(getSpotMarginTradingStats, ({ account, exchange, query }) => {
    const { market } = exchange
    const name = String(query.market).replace('/', '')
    const pair = market.findPair(name) ?? market.findPair(String(query.market))
    if (!pair) throw invalidArgument('market', query.market)
    const { desk } = exchange.tradingOf(account)
    const { base, quote, leverages } = pair
    const time = exchange.seconds()
    const { equity, free, cost, margin } = marginAccount(desk, quote, time)
    const inQuote = (amount: NumberInput) => convert(market, amount, [base, quote], time)
    const inBase = (amount: NumberInput) => convert(market, amount, [quote, base], time)

    const isBuy = query.transaction_type !== 'sell'
    const quantity = new NumberValue(String(query.transaction_qty ?? 0))
    const { transaction_price: price } = query
    const { closed, freedCost, freedMargin } = closingPart(desk, pair, isBuy ? 'sell' : 'buy', quantity)
    const opened = quantity.subtract(closed)
    const openedCost = price ? opened.multiply(String(price)) : inQuote(opened)
    const held = availableOf(desk, isBuy ? quote.code : base.code)
    const [cashInBase, cashInQuote] = isBuy ? [inBase(held), held] : [held, inQuote(held)]
    const power = free.multiply(leverages.at(-1) ?? 1)
    const addedMargin = openedCost.divide(leverages.at(-1) ?? 1)
    return {
      cash_balance: String(cashInBase),
      cash_balance_quote: String(cashInQuote),
      cash_trading_power: String(cashInBase),
      cash_trading_power_quote: String(cashInQuote),
      margin_trading_power: String(inBase(power)),
      margin_trading_power_quote: String(power),
      cat: String(free),
      ref_currency: marginFlagsOf(account).ref_currency,
      borrow_rate: '0.02',
      leverage: ratio(cost, equity),
      equity_status: equityStatus(margin, equity),
      proj_leverage: ratio(cost.add(openedCost).subtract(freedCost), equity),
      proj_equity_status: equityStatus(margin.add(addedMargin).subtract(freedMargin), equity),
    }
  }),
]
