import { NumberValue } from '@veltra/framework/NumberValue'
import { Rejection } from '../Rejection'
import type { Method } from './methods'

const DECIMALS = { fiat: 2, coin: 8 }

/** To the last cent or satoshi, in favour of the exchange. */
const roundUp = (value: NumberValue, decimals: number) => {
  const cut = value.withDecimals(decimals, true)
  return cut.lt(value) ? cut.add(new NumberValue(10 ** -decimals, decimals)) : cut
}

type Rates = { fee?: string; percentage?: string; most?: string }

const feeOf = ({ fee = '0', percentage = '0', most }: Rates, amount: string, { asset }: Method) => {
  const share = new NumberValue(amount).multiply(percentage).divide(100)
  const whole = roundUp(share.add(fee), asset.isFiat ? DECIMALS.fiat : DECIMALS.coin)
  return most && whole.gt(most) ? new NumberValue(most) : whole
}

/** What leaves one side, what arrives at the other, and what stays with the exchange. */
export type Split = { total: string; net: string; fee: string }

const split = (total: NumberValue, fee: NumberValue): Split => {
  const net = total.subtract(fee)
  if (net.lte(0)) throw new Rejection('Funding:Fee amount is greater than asset amount')
  return { total: String(total), net: String(net), fee: String(fee) }
}

export const splitDeposit = (method: Method, amount: string): Split =>
  split(new NumberValue(amount), feeOf({ percentage: method.deposits?.percentage }, amount, method))

/** The fee is in the amount, or comes on top of it. */
export const splitWithdrawal = (method: Method, amount: string, isIncluded: boolean): Split => {
  const fee = feeOf(method.withdrawals ?? {}, amount, method)
  return split(isIncluded ? new NumberValue(amount) : new NumberValue(amount).add(fee), fee)
}

const TOKEN_LIFETIME = 600

/** Holds a fee for ten minutes. */
export const createFeeToken = ({ id }: Method, time: number) => `fee-${id}-${Math.floor(time)}`

export const checkFeeToken = (method: Method, token: unknown, time: number): void => {
  if (!token) return
  const [, id, issued] = String(token).split('-')
  if (id !== method.id || Number(issued) + TOKEN_LIFETIME < time) {
    throw new Rejection('Funding:Funding method is stale')
  }
}
