import { minBy } from 'es-toolkit/array'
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
  /** All that is in the strategy, with what has yet to begin to earn and without what is leaving. */
  amount: NumberValue
  rewarded: NumberValue
  /** What the exchange still works on. */
  pending: Move[]
  bonding: Move[]
  unbonding: Move[]
  /** The last payout, or the last change of what earns. */
  since: number
  /** Until when the last request to take something out is worked on. */
  deallocating: number
}

export type Earn = ReturnType<typeof createEarn>

/** What one account has put to work, and what that earns. */
export function createEarn(books: Books) {
  const allocations = new Map<string, Allocation>()
  let sources: YieldSource[] = []

  function openAllocation(id: string, time: number): Allocation {
    const known = allocations.get(id)
    if (known) return known
    const strategy = STRATEGIES.find(it => it.id === id)
    if (!strategy) throw new Rejection('General:Invalid arguments', 'strategy_id')
    const nothing = { amount: ZERO, rewarded: ZERO, pending: [], bonding: [], unbonding: [] }
    const allocation = { strategy, ...nothing, since: time, deallocating: 0 }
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

  /** Rewards go to the spot balance. */
  function payOut(allocation: Allocation, time: number): void {
    const reward = accumulated(allocation, time)
    allocation.since = time
    if (reward.isZero()) return
    allocation.rewarded = allocation.rewarded.add(reward)
    book(allocation, reward, 'reward', time)
  }

  /** What is due in an allocation, with its time. */
  function nextEvent(allocation: Allocation): { at: number; happen: () => void } | undefined {
    const { strategy, pending, bonding, unbonding, since, amount } = allocation
    const events = [
      ...pending.map(move => ({
        at: move.until,
        happen() {
          allocation.pending = pending.filter(it => it !== move)
          if (strategy.bonding > 0) bonding.push({ ...move, until: move.until + strategy.bonding })
        },
      })),
      ...bonding.map(move => ({
        at: move.until,
        happen: () => void (allocation.bonding = bonding.filter(it => it !== move)),
      })),
      ...unbonding.map(move => ({
        at: move.until,
        happen() {
          allocation.unbonding = unbonding.filter(it => it !== move)
          book(allocation, move.amount, 'stakingtospot', move.until)
        },
      })),
      ...(amount.gt(0)
        ? [{ at: since + strategy.payout, happen: () => payOut(allocation, since + strategy.payout) }]
        : []),
    ]
    return minBy(events, ({ at }) => at)
  }

  /** An asset whose balance earns by itself stays free to spend. */
  const autoStrategy = (asset: string) =>
    STRATEGIES.find(it => it.asset === asset && it.kind === 'flex' && sources.includes(it.source))

  return {
    allocations,
    accumulated,
    openAllocation,
    autoStrategy,
    sources: () => sources,
    setSources(wanted: YieldSource[], time: number): void {
      const assets = STRATEGIES.filter(it => it.kind === 'flex').map(it => it.asset)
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
      // What was there before is paid for its time, so that the new amount earns from now on.
      payOut(allocation, time)
      allocation.amount = allocation.amount.add(amount)
      allocation.pending.push({ amount, until: time + PENDING })
      book(allocation, ZERO.subtract(amount), 'spottostaking', time)
    },
    deallocate(id: string, amount: NumberValue, time: number): void {
      const allocation = openAllocation(id, time)
      const { strategy, pending, bonding } = allocation
      const settled = allocation.amount.subtract(sumOf([...pending, ...bonding], move => move.amount))
      if (settled.lt(amount)) throw new Rejection('Order:Insufficient funds')
      payOut(allocation, time)
      allocation.amount = allocation.amount.subtract(amount)
      allocation.deallocating = time + PENDING
      if (strategy.unbonding > 0) allocation.unbonding.push({ amount, until: time + strategy.unbonding })
      else book(allocation, amount, 'stakingtospot', time)
    },
    /** Pays rewards, and gives back what has left its strategy by now, in the order of time. */
    advance(now: number): void {
      const next = () =>
        minBy(
          Array.from(allocations.values()).flatMap(allocation => nextEvent(allocation) ?? []),
          ({ at }) => at,
        )
      for (let event = next(); event && event.at <= now; event = next()) event.happen()
    },
  }
}
