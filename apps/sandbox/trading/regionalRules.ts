import { NumberValue } from '@veltra/framework/NumberValue'
import { declarationsOf, isApproved } from '../accounts/declarations'
import type { Account } from '../accounts/demoAccounts'
import type { Exchange } from '../createExchange'
import type { ListedAsset } from '../market/assets'
import { Rejection } from '../Rejection'
import { convert } from './desk'
import { limitOf, type Terms } from './order'
import { sumOf } from './positions'

const YEAR = 365 * 86_400

/** What Canadians may buy without a limit. */
const isUnlimited = ({ code, isFiat }: ListedAsset) => isFiat || ['XBT', 'ETH', 'LTC', 'BCH'].includes(code)
/** What Canadians certify to be who may buy as much as they like. */
const UNLIMITED_CLIENTS = ['permitted_client_canada', 'accredited_investor']
/** Canadian dollars a year, for all others and for those who certify to be eligible investors. */
const LIMIT = 30_000
const ELIGIBLE_LIMIT = 100_000

/** For how many Canadian dollars a Canadian may still buy this year; nothing for others. */
export function acquisitionLimitOf(exchange: Exchange, account: Account): NumberValue | undefined {
  const { market, booksOf } = exchange
  const dollars = market.findAsset('CAD')
  const declared = declarationsOf(account)
  const isLimited = account.country === 'CA' && !UNLIMITED_CLIENTS.some(name => isApproved(declared[name]))
  if (!isLimited || !dollars) return undefined
  const time = exchange.seconds()
  const purchases = booksOf(account).fills.filter(fill => fill.type === 'buy' && fill.time > time - YEAR)
  const spent = sumOf(purchases, ({ pair: name, cost }) => {
    const pair = market.findPair(name)
    return pair && !isUnlimited(pair.base) ? convert(market, cost, [pair.quote, dollars], time) : 0
  })
  const limit = isApproved(declared.eligible_investor) ? ELIGIBLE_LIMIT : LIMIT
  const left = new NumberValue(limit).subtract(spent).withDecimals(2)
  return left.lt(0) ? new NumberValue(0) : left
}

/** Refuses an order that the user's country doesn't allow. */
export function checkRegion(exchange: Exchange, account: Account, terms: Terms): void {
  const { pair, side, leverage, isReduceOnly, isInQuote, volume } = terms
  const { eligible_contract_participant: participant, permitted_client_canada: client } =
    declarationsOf(account)
  if (leverage && !isReduceOnly) {
    if (participant && !isApproved(participant)) throw new Rejection('Order:Reduce only', 'Non-ECP')
    if (client && !isApproved(client)) throw new Rejection('Order:Reduce only')
  }
  const limit = acquisitionLimitOf(exchange, account)
  const dollars = exchange.market.findAsset('CAD')
  if (!limit || !dollars || side === 'sell' || isUnlimited(pair.base)) return
  // An order with a price of its own costs no more, whatever the market says.
  const price = limitOf(terms)
  const cost = isInQuote ? volume : price && new NumberValue(volume).multiply(price)
  const [amount, asset] = cost ? [cost, pair.quote] : [volume, pair.base]
  const wanted = convert(exchange.market, amount, [asset, dollars], exchange.seconds()).withDecimals(2)
  if (wanted.gt(limit)) throw new Rejection('EBM:CAL limit exceeded')
}
