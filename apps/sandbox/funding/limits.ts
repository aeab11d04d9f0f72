import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import { DEPOSIT_LIMITS, WITHDRAWAL_LIMITS } from '@veltra/funding/interac/limits'

const DAY = 86_400
const DAYS = { daily: 1, weekly: 7, monthly: 30 }
type Period = keyof typeof DAYS

/** US dollars that an account may move in a day, by how far it is verified. */
const PER_DAY = {
  deposit: [0, 0, 2_500, 10_000, 100_000],
  withdrawal: [0, 0, 2_500, 10_000, 200_000],
}
const INTERAC = { deposit: DEPOSIT_LIMITS.DAILY, withdrawal: WITHDRAWAL_LIMITS.DAILY }
/** What some methods move in a day, in their own currency. */
export const MOST_BY_METHOD: Partial<Record<string, typeof INTERAC>> = { 'Interac E-Transfer': INTERAC }

/** Who moves money every day gets through less in a month. */
const SHARES = { daily: 1, weekly: 4, monthly: 10 }

const PERIODS = Object.keys(DAYS) as Period[]
const forEachPeriod = (read: (period: Period) => string) =>
  Object.fromEntries(PERIODS.map(period => [period, read(period)])) as Record<Period, string>

export type Movement = { time: number; dollars: number }

type Situation = {
  kind: keyof typeof PER_DAY
  tier: number
  movements: readonly Movement[]
  now: number
  /** What the amounts are told in, with its price in dollars and its decimals. */
  unit: { asset: string; price: number; decimals: number }
}

/** What an account may move, has moved, and may move yet. */
export function describeLimits({ kind, tier, movements, now, unit }: Situation) {
  const write = (dollars: number) => new NumberValue(dollars).divide(unit.price, unit.decimals).toString()
  const limitOf = (period: Period) => (PER_DAY[kind][tier] ?? 0) * SHARES[period]
  const usedIn = (period: Period) =>
    movements
      .filter(({ time }) => time > now - DAYS[period] * DAY)
      .reduce((sum, { dollars }) => sum + dollars, 0)
  const leftOf = (period: Period) => Math.max(0, limitOf(period) - usedIn(period))
  const limits = {
    tier: { tier, verified: tier > 0 },
    limit: { asset: unit.asset, ...forEachPeriod(period => write(limitOf(period))) },
    used: forEachPeriod(period => write(usedIn(period))),
    remaining: forEachPeriod(period => write(leftOf(period))),
  } satisfies AccountLimits
  return { limits, dollarsLeft: Math.min(...PERIODS.map(leftOf)) }
}
