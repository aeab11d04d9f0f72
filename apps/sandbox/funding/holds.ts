import { NumberValue } from '@veltra/framework/NumberValue'
import type { Transfer } from './transfer'

const DAY = 86_400

/** Payments by these can be called back for so many days. What came can be traded meanwhile, but doesn't leave. */
export const HOLD_DAYS = { 'Plaid US': 7, PayPal: 3 } as const

const daysOf = (method: string) => HOLD_DAYS[method as keyof typeof HOLD_DAYS] ?? 0

/** How much of an asset has come, but can't be withdrawn yet. */
export const sumHeld = (transfers: readonly Transfer[], asset: string, now: number): NumberValue =>
  transfers
    .filter(
      it =>
        it.kind === 'deposit' &&
        it.status === 'Success' &&
        it.asset === asset &&
        it.due + daysOf(it.method) * DAY > now,
    )
    .reduce((sum, { amount, fee }) => sum.add(amount).subtract(fee), new NumberValue(0))
