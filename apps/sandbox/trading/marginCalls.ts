import { NumberValue } from '@veltra/framework/NumberValue'
import { marginAccount, type Desk } from './desk'
import { opposite, type Terms } from './order'
import { isOpenPosition, openCostOf, openVolumeOf, type Position } from './positions'

const HOUR = 3600
/** Interest is due as often, in seconds, and is this part of what a position has cost. */
const PERIOD = 4 * HOUR
const INTEREST = '0.0002'

/** With less equity for the margin in use, the exchange ends what is open on margin. */
const LEAST_LEVEL = 0.4

export function chargeInterest({ positions, books }: Desk, time: number): void {
  for (const position of positions.filter(isOpenPosition)) {
    const periods = Math.floor((time - position.paidUntil) / PERIOD)
    if (periods <= 0) continue
    position.paidUntil += periods * PERIOD
    books.book({
      time: position.paidUntil,
      type: 'rollover',
      ref_id: position.fill.transaction_id,
      asset: position.pair.quote.code,
      amount: 0,
      fee: openCostOf(position).multiply(INTEREST).multiply(periods).withDecimals(10, true),
    })
  }
}

/** Whether the account no longer secures what is open on margin. */
export function isUnsecured(desk: Desk, time: number): boolean {
  const dollars = desk.market.findAsset('USD')
  if (!dollars || !desk.positions.some(isOpenPosition)) return false
  const { equity, margin } = marginAccount(desk, dollars, time)
  return equity.lt(new NumberValue(margin).multiply(LEAST_LEVEL))
}

/** The order that closes a position at the price of the market. */
export const toClosingTerms = (position: Position): Terms => ({
  pair: position.pair,
  side: opposite(position.fill.type),
  type: 'market',
  volume: String(openVolumeOf(position)),
  leverage: position.leverage,
  isInQuote: false,
  isReduceOnly: true,
  isPostOnly: false,
  isImmediate: false,
  feeIn: 'quote',
  signal: 'last',
})
