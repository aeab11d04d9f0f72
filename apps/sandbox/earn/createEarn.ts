import { minBy } from 'es-toolkit/array'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import { Rejection } from '../Rejection'
import { accrue, accruedAt, age, createAllocation, settledOf, type Allocation } from './allocation'
import { STRATEGIES, type Strategy, type YieldSource } from './strategies'

/** Seconds for which the exchange works on a request. */
const PENDING = 3
/** Those with which assets can be moved. What is smaller is paid the next time. */
const DECIMALS = 8
const ZERO = new NumberValue(0)

export type Earn = ReturnType<typeof createEarn>

/** Who leaves such a strategy before the payday gives up the reward. */
const losesReward = ({ source, kind }: Strategy) => source === 'staking' && kind !== 'bonded'

/** What one account has put to work, and what that earns. */
export function createEarn(books: Books) {
  const allocations = new Map<string, Allocation>()
  /** What earns within the balance, by asset. */
  const automatic = new Map<string, Allocation>()
  let sources: YieldSource[] = []
  /** What the user wants in their place, and when the exchange will have seen to it. */
  let change: { wanted: YieldSource[]; until: number } | undefined
  /** Entries of the ledger that count in what earns within the balance. */
  let read = 0

  function openAllocation(id: string, time: number): Allocation {
    const known = allocations.get(id)
    if (known) return known
    const strategy = STRATEGIES.find(it => it.id === id)
    if (!strategy) throw new Rejection('General:Invalid arguments', 'strategy_id')
    const allocation = createAllocation(strategy, time)
    allocations.set(id, allocation)
    return allocation
  }

  /** An asset whose balance earns by itself stays free to spend. */
  const autoStrategy = (asset: string) =>
    STRATEGIES.find(it => it.asset === asset && it.kind === 'flex' && sources.includes(it.source))

  /** What earns within the balance grows and shrinks with it. What was earned before a pause is still paid. */
  function follow(asset: string, balance: NumberValue, time: number): void {
    const strategy = autoStrategy(asset)
    const known = automatic.get(asset)
    if (!strategy && !known) return
    const allocation = known ?? createAllocation(strategy!, time)
    automatic.set(asset, allocation)
    accrue(allocation, Math.max(time, allocation.accrued.time))
    if (allocation.amount.isZero() && allocation.accrued.amount.isZero()) {
      allocation.payday = time + allocation.strategy.payout
    }
    allocation.amount = strategy && balance.gt(0) ? balance : ZERO
  }

  function readLedger(): void {
    for (const { asset, balance, time } of books.entries.slice(read)) {
      follow(asset, new NumberValue(balance), time)
    }
    read = books.entries.length
  }

  function book({ strategy }: Allocation, amount: NumberValue, subtype: string, time: number): void {
    const { asset, source } = strategy
    readLedger()
    books.book({
      time,
      type: 'earn',
      subtype,
      ref_id: books.newId('E'),
      asset,
      amount,
      ...(source === 'opt_in_rewards' && { source: 'opt-in-rewards' }),
    })
    // The ledger may tell a later time.
    follow(asset, books.balanceOf(asset), time)
    read = books.entries.length
  }

  function changeSources(wanted: YieldSource[], time: number): void {
    const assets = STRATEGIES.filter(it => it.kind === 'flex').map(it => it.asset)
    const before = assets.map(autoStrategy)
    sources = wanted
    assets.forEach((asset, index) => {
      if (autoStrategy(asset) !== before[index]) follow(asset, books.balanceOf(asset), time)
    })
  }

  /** Rewards go to the spot balance. */
  function payOut(allocation: Allocation): void {
    const { payday, strategy } = allocation
    accrue(allocation, payday)
    allocation.payday += strategy.payout
    const reward = allocation.accrued.amount.withDecimals(DECIMALS, true)
    if (reward.isZero()) return
    allocation.accrued.amount = allocation.accrued.amount.subtract(reward)
    allocation.rewarded = allocation.rewarded.add(reward)
    book(allocation, reward, 'reward', payday)
  }

  /** What is due in an allocation, with its time. */
  function nextEvent(allocation: Allocation): { at: number; happen: () => void } | undefined {
    const { strategy, pending, bonding, unbonding, payday, amount, accrued } = allocation
    const events = [
      ...pending.map(move => ({
        at: move.until,
        happen() {
          accrue(allocation, move.until)
          allocation.pending = pending.filter(it => it !== move)
          if (strategy.bonding > 0) bonding.push({ ...move, until: move.until + strategy.bonding })
        },
      })),
      ...bonding.map(move => ({
        at: move.until,
        happen() {
          accrue(allocation, move.until)
          allocation.bonding = bonding.filter(it => it !== move)
        },
      })),
      ...unbonding.map(move => ({
        at: move.until,
        happen() {
          allocation.unbonding = unbonding.filter(it => it !== move)
          book(allocation, move.amount, 'stakingtospot', move.until)
        },
      })),
      ...(amount.gt(0) || accrued.amount.gt(0) ? [{ at: payday, happen: () => payOut(allocation) }] : []),
    ]
    return minBy(events, ({ at }) => at)
  }

  /** Pays rewards, and gives back what has left its strategy by now, in the order of time. */
  function advance(now: number): void {
    readLedger()
    if (change && change.until <= now) {
      changeSources(change.wanted, change.until)
      change = undefined
    }
    const next = () =>
      minBy(
        [...allocations.values(), ...automatic.values()].flatMap(allocation => nextEvent(allocation) ?? []),
        ({ at }) => at,
      )
    for (let event = next(); event && event.at <= now; event = next()) event.happen()
  }

  return {
    allocations,
    automatic,
    openAllocation,
    autoStrategy,
    sources: () => sources,
    isChanging: () => !!change,
    setSources(wanted: YieldSource[], time: number): void {
      change = { wanted, until: time + PENDING }
    },
    allocate(id: string, amount: NumberValue, time: number): void {
      const allocation = openAllocation(id, time)
      accrue(allocation, time)
      const { bonding, payout } = allocation.strategy
      // The first reward is for a whole period, as whoever decides on it is told.
      if (allocation.amount.isZero()) allocation.payday = time + PENDING + bonding + payout
      allocation.amount = allocation.amount.add(amount)
      allocation.pending.push({ amount, until: time + PENDING })
      book(allocation, ZERO.subtract(amount), 'spottostaking', time)
    },
    deallocate(id: string, amount: NumberValue, time: number): void {
      const allocation = openAllocation(id, time)
      const { strategy } = allocation
      const settled = settledOf(allocation)
      if (settled.lt(amount)) throw new Rejection('Funding:Insufficient funds')
      accrue(allocation, time)
      if (losesReward(strategy)) {
        const { accrued } = allocation
        accrued.amount = accrued.amount.subtract(accrued.amount.multiply(amount).divide(settled))
      }
      allocation.amount = allocation.amount.subtract(amount)
      allocation.deallocating = time + PENDING
      if (strategy.unbonding > 0) allocation.unbonding.push({ amount, until: time + strategy.unbonding })
      else book(allocation, amount, 'stakingtospot', time)
    },
    advance,
    /** Lets what is put to work live through some time at once. */
    turnOn(seconds: number, now: number): void {
      advance(now)
      for (const allocation of [...allocations.values(), ...automatic.values()]) age(allocation, seconds)
      advance(now)
    },
  }
}

/** What the next payday brings if nothing changes until then. */
export const nextRewardOf = (allocation: Allocation) =>
  accruedAt(allocation, allocation.payday).withDecimals(DECIMALS, true)
