import { NumberValue } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import { Rejection } from '../Rejection'
import { sumOf } from '../trading/positions'
import { STRATEGIES, type Strategy, type YieldSource } from './strategies'

/** Seconds for which the exchange works on a request. */
const PENDING = 3
const YEAR = 365 * 86_400
const DECIMALS = 10
const ZERO = new NumberValue(0)

/** An amount that will have arrived at a time. */
type Move = { amount: NumberValue; until: number }

export type Allocation = {
  strategy: Strategy
  /** All that is in the strategy, with what is still bonding and without what is leaving. */
  amount: NumberValue
  rewarded: NumberValue
  bonding: Move[]
  unbonding: Move[]
  since: number
  /** Until when the last request is worked on. */
  allocating: number
  deallocating: number
}

export type Earn = ReturnType<typeof createEarn>

/** What one account has put to work, and what that earns. */
export function createEarn(books: Books, available: (asset: string) => NumberValue) {
  const allocations = new Map<string, Allocation>()
  let sources: YieldSource[] = []

  function openAllocation(id: string, time: number): Allocation {
    const known = allocations.get(id)
    if (known) return known
    const strategy = STRATEGIES.find(it => it.id === id)
    if (!strategy) throw new Rejection('General:Invalid arguments', 'strategy_id')
    const nothing = { amount: ZERO, rewarded: ZERO, bonding: [], unbonding: [] }
    const allocation = { strategy, ...nothing, since: time, allocating: 0, deallocating: 0 }
    allocations.set(id, allocation)
    return allocation
  }

  const book = ({ strategy }: Allocation, amount: NumberValue, subtype: string, time: number) =>
    books.book({
      time,
      type: 'earn',
      subtype,
      ref_id: books.newId('E'),
      asset: strategy.asset,
      amount,
      ...(strategy.source === 'opt_in_rewards' && { source: 'opt-in-rewards' }),
    })

  /** What has been earned since the last payout, at the middle of the estimate. */
  const accumulated = ({ strategy, amount, since }: Allocation, until: number) =>
    amount
      .multiply((strategy.low + strategy.high) / 200)
      .multiply(until - since)
      .divide(YEAR, DECIMALS)

  function payOut(allocation: Allocation, now: number): void {
    const { strategy } = allocation
    while (allocation.since + strategy.payout <= now) {
      const reward = accumulated(allocation, allocation.since + strategy.payout)
      allocation.since += strategy.payout
      allocation.amount = allocation.amount.add(reward)
      allocation.rewarded = allocation.rewarded.add(reward)
    }
  }

  /** An asset whose balance earns by itself stays free to spend. */
  const autoStrategy = (asset: string) =>
    STRATEGIES.find(it => it.asset === asset && it.isFlex && sources.includes(it.source))

  return {
    allocations,
    accumulated,
    openAllocation,
    autoStrategy,
    sources: () => sources,
    setSources(wanted: YieldSource[], time: number): void {
      const assets = STRATEGIES.filter(it => it.isFlex).map(it => it.asset)
      const before = assets.map(asset => autoStrategy(asset))
      sources = wanted
      assets.forEach((asset, index) => {
        const strategy = autoStrategy(asset) ?? before[index]
        if (autoStrategy(asset) === before[index] || !strategy || !books.balances.has(asset)) return
        // The balance goes to another wallet, which the ledger has to tell.
        books.book({ time, type: 'earn', subtype: 'autoallocation', ref_id: strategy.id, asset, amount: 0 })
      })
    },
    allocate(id: string, amount: NumberValue, time: number): void {
      const allocation = openAllocation(id, time)
      const { strategy } = allocation
      if (available(strategy.asset).lt(amount)) throw new Rejection('Order:Insufficient funds')
      // What was there before is paid for its time, so that the new amount earns from now on.
      const earned = accumulated(allocation, time)
      allocation.amount = allocation.amount.add(earned).add(amount)
      allocation.rewarded = allocation.rewarded.add(earned)
      allocation.since = time
      allocation.allocating = time + PENDING
      if (strategy.bonding > 0) allocation.bonding.push({ amount, until: time + strategy.bonding })
      book(allocation, ZERO.subtract(amount), 'spottostaking', time)
    },
    deallocate(id: string, amount: NumberValue, time: number): void {
      const allocation = openAllocation(id, time)
      const { strategy, bonding } = allocation
      const bonded = allocation.amount.subtract(sumOf(bonding, move => move.amount))
      if (bonded.lt(amount)) throw new Rejection('Order:Insufficient funds')
      allocation.amount = allocation.amount.subtract(amount)
      allocation.deallocating = time + PENDING
      if (strategy.unbonding > 0) allocation.unbonding.push({ amount, until: time + strategy.unbonding })
      else book(allocation, amount, 'stakingtospot', time)
    },
    /** Pays rewards, and gives back what has left its strategy by now. */
    advance(now: number): void {
      for (const allocation of allocations.values()) {
        payOut(allocation, now)
        const arrived = allocation.unbonding.filter(move => move.until <= now)
        for (const { amount, until } of arrived) book(allocation, amount, 'stakingtospot', until)
        allocation.unbonding = allocation.unbonding.filter(move => move.until > now)
        allocation.bonding = allocation.bonding.filter(move => move.until > now)
      }
    },
  }
}
