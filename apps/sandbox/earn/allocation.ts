import { NumberValue } from '@veltra/framework/NumberValue'
import { sumOf } from '../trading/positions'
import type { Strategy } from './strategies'

/** 52 weeks, by which rewards are estimated. */
const YEAR = 52 * 7 * 86_400
const ZERO = new NumberValue(0)

/** An amount that will have arrived at a time. */
export type Move = { amount: NumberValue; until: number }

/** What an account has in one strategy. All times are seconds. */
export type Allocation = {
  strategy: Strategy
  /** All that is in the strategy, with what has yet to begin to earn and without what is leaving. */
  amount: NumberValue
  rewarded: NumberValue
  /** What the exchange still works on. */
  pending: Move[]
  bonding: Move[]
  unbonding: Move[]
  /** Earned by the time beside it, and still to be paid. */
  accrued: { amount: NumberValue; time: number }
  /** When the next reward is paid. */
  payday: number
  /** Until when the last request to take something out is worked on. */
  deallocating: number
}

export const createAllocation = (strategy: Strategy, time: number): Allocation => ({
  strategy,
  amount: ZERO,
  rewarded: ZERO,
  pending: [],
  bonding: [],
  unbonding: [],
  accrued: { amount: ZERO, time },
  payday: time + strategy.payout,
  deallocating: 0,
})

/** What earns already, and can be taken out. */
export const settledOf = ({ amount, pending, bonding }: Allocation) =>
  amount.subtract(sumOf([...pending, ...bonding], move => move.amount))

/** The reward that is due if nothing is added or taken out until then, at the least that the estimate promises. */
export function accruedAt(allocation: Allocation, time: number): NumberValue {
  const { strategy, pending, bonding, accrued } = allocation
  const begins = [
    { amount: settledOf(allocation), from: accrued.time },
    ...pending.map(({ amount, until }) => ({ amount, from: until + strategy.bonding })),
    ...bonding.map(({ amount, until }) => ({ amount, from: until })),
  ]
  const amountSeconds = sumOf(begins, ({ amount, from }) => amount.multiply(Math.max(0, time - from)))
  return accrued.amount.add(amountSeconds.multiply(strategy.low).divide(100 * YEAR))
}

/** Has to come before every change of what earns. */
export function accrue(allocation: Allocation, time: number): void {
  allocation.accrued = { amount: accruedAt(allocation, time), time }
}

const bringForward = (moves: Move[], seconds: number) =>
  moves.map(move => ({ ...move, until: move.until - seconds }))

/** Makes the allocation older, as if it had been there for longer. */
export function age(allocation: Allocation, seconds: number): void {
  allocation.pending = bringForward(allocation.pending, seconds)
  allocation.bonding = bringForward(allocation.bonding, seconds)
  allocation.unbonding = bringForward(allocation.unbonding, seconds)
  allocation.accrued.time -= seconds
  allocation.payday -= seconds
  allocation.deallocating -= seconds
}
