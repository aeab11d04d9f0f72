import { Rejection } from '../Rejection'
import { splitWithdrawal } from './fees'
import { checkBounds } from './createFunding'
import type { Method } from './methods'

/** Seconds for which an invoice can be paid. */
const LIFETIME = 3600

/** What an invoice of the Lightning network asks for, and until when. */
export function readInvoice(request: unknown) {
  const [, encoded = ''] = /^lnbc([\da-f]+)$/.exec(String(request)) ?? []
  const [amount, made] = Buffer.from(encoded, 'hex').toString().split(' ')
  if (!amount || !Number.isFinite(Number(amount)) || !Number(made)) throw new Rejection('General:Bad request')
  return { amount: String(amount), expiry: Number(made) + LIFETIME }
}

/** Refuses one that has expired, or that asks for less than the method sends. */
export function checkInvoice(method: Method, request: unknown, now: number): void {
  const { amount, expiry } = readInvoice(request)
  if (expiry <= now) throw new Rejection('General:Bad request')
  checkBounds(splitWithdrawal(method, amount, false).total, method.withdrawals)
}

export const isLightning = ({ network }: Method) => network?.name === 'Lightning'
