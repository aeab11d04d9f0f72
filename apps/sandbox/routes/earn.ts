import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import {
  allocateStrategy,
  deallocateStrategy,
  getAllocateStrategyStatus,
  getAutoAllocateStatus,
  getDeallocateStrategyStatus,
  getStrategy,
  listAllocations,
  listStrategies,
  setAutoAllocate,
} from '@veltra/api/operations/earnings'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import { accruedAt, type Allocation } from '../earn/allocation'
import { nextRewardOf } from '../earn/createEarn'
import { STRATEGIES, type Strategy, type YieldSource } from '../earn/strategies'
import { invalidArgument } from '../http/Refusal'
import { signedIn, type SignedInCall } from '../http/route'
import { Rejection } from '../Rejection'
import { convert } from '../trading/desk'
import { sumOf } from '../trading/positions'
import { readAmount } from '../trading/readTerms'

const DECIMALS = 10

/** US dollars. */
const LEAST = '0.01'

/** A country whose law is against staking. */
const NO_STAKING = 'US'

const SOURCES: YieldSource[] = ['staking', 'opt_in_rewards']

const toStrategyRecord = ({ id, asset, kind, low, high, source, ...periods }: Strategy): EarnStrategy => ({
  id,
  asset,
  lock_type: {
    type: kind,
    payout_frequency: periods.payout,
    ...(kind === 'bonded' && { bonding_period: periods.bonding, unbonding_period: periods.unbonding }),
  },
  apr_estimate: { low: low.toFixed(4), high: high.toFixed(4) },
  yield_source: { type: source },
  can_allocate: kind !== 'flex',
  can_deallocate: kind !== 'flex',
  user_min_allocation: LEAST,
  auto_compound: { type: 'disabled' },
  reward_asset: { type: 'base' },
})

const toDate = (seconds: number) => new Date(seconds * 1000).toISOString()

type Call = Pick<SignedInCall, 'exchange' | 'account' | 'query'>

function findAsset({ exchange }: Pick<Call, 'exchange'>, code: unknown) {
  const asset = exchange.market.findAsset(code)
  if (!asset) throw invalidArgument('converted_asset', code)
  return asset
}

/** The asset that the user counts in. */
const convertedAsset = (call: Call) => findAsset(call, call.query.converted_asset ?? 'USD')

/** Amounts are told in the asset itself and in the one that the user counts in. */
function createAmounts(call: Call, code: string) {
  const [native, converted] = [findAsset(call, code), convertedAsset(call)]
  return (amount: NumberInput) => ({
    native: String(new NumberValue(amount)),
    converted: String(convert(call.exchange.market, amount, [native, converted], call.exchange.seconds())),
  })
}

const toMoves = (moves: Allocation['bonding']) =>
  moves.length === 0
    ? undefined
    : {
        native: String(sumOf(moves, move => move.amount)),
        allocations: moves.map(({ amount, until }) => ({ native: String(amount), expires: toDate(until) })),
      }

/** What the user has left still tells what it has earned. */
const wasUsed = ({ amount, unbonding, rewarded }: Allocation) =>
  amount.gt(0) || unbonding.length > 0 || rewarded.gt(0)

function toAllocationRecord(call: Call, allocation: Allocation, isAutomatic = false) {
  const { strategy, amount, rewarded, pending, bonding, unbonding, payday, accrued } = allocation
  const amounts = createAmounts(call, strategy.asset)
  return {
    strategy_id: strategy.id,
    native_asset: strategy.asset,
    amount_allocated: {
      total: amounts(amount.add(sumOf(unbonding, move => move.amount))),
      pending: pending.length > 0 ? { native: String(sumOf(pending, move => move.amount)) } : undefined,
      bonding: toMoves(bonding),
      unbonding: toMoves(unbonding),
    },
    payout:
      amount.gt(0) || accrued.amount.gt(0)
        ? {
            estimated_reward: amounts(nextRewardOf(allocation)),
            accumulated_reward: {
              native: String(accruedAt(allocation, call.exchange.seconds()).withDecimals(DECIMALS, true)),
            },
            period_end: toDate(payday),
          }
        : undefined,
    total_rewarded: amounts(rewarded),
    auto_allocate_enabled: isAutomatic,
  }
}

export const earnRoutes = [
  signedIn(listStrategies, ({ account }) => ({
    items: STRATEGIES.filter(({ source }) => source !== 'staking' || account.country !== NO_STAKING).map(
      toStrategyRecord,
    ),
  })),

  signedIn(getStrategy, ({ params }) => {
    const strategy = STRATEGIES.find(it => it.id === params.strategy_id)
    if (!strategy) throw invalidArgument('strategy_id', params.strategy_id)
    return toStrategyRecord(strategy)
  }),

  signedIn(listAllocations, call => {
    const { allocations, automatic, autoStrategy } = call.exchange.earnOf(call.account)
    return {
      converted_asset: convertedAsset(call).code,
      items: [
        ...Array.from(allocations.values())
          .filter(wasUsed)
          .map(allocation => toAllocationRecord(call, allocation)),
        ...Array.from(automatic.values())
          .filter(wasUsed)
          .map(it => toAllocationRecord(call, it, autoStrategy(it.strategy.asset) === it.strategy)),
      ],
    }
  }),

  signedIn(allocateStrategy, call => {
    const { exchange, account, params, body } = call
    const amount = new NumberValue(readAmount(body, 'amount'))
    const strategy = STRATEGIES.find(it => it.id === params.strategy_id)
    if (!strategy || strategy.kind === 'flex') throw invalidArgument('strategy_id', params.strategy_id)
    const { asset } = strategy
    const { converted } = createAmounts({ ...call, query: {} }, asset)(amount)
    if (new NumberValue(converted).lt(LEAST)) throw new Rejection('Quantity:Too small')
    if (exchange.tradingOf(account).available(asset).lt(amount)) {
      throw new Rejection('Funding:Insufficient funds')
    }
    exchange.earnOf(account).allocate(params.strategy_id, amount, exchange.seconds())
    return true
  }),

  signedIn(deallocateStrategy, ({ exchange, account, params, body }) => {
    const amount = new NumberValue(readAmount(body, 'amount'))
    exchange.earnOf(account).deallocate(params.strategy_id, amount, exchange.seconds())
    return true
  }),

  signedIn(getAllocateStrategyStatus, ({ exchange, account, params }) => {
    const time = exchange.seconds()
    const { pending } = exchange.earnOf(account).openAllocation(params.strategy_id, time)
    return { pending: pending.some(({ until }) => until > time) }
  }),

  signedIn(getDeallocateStrategyStatus, ({ exchange, account, params }) => {
    const time = exchange.seconds()
    return { pending: exchange.earnOf(account).openAllocation(params.strategy_id, time).deallocating > time }
  }),

  signedIn(getAutoAllocateStatus, ({ exchange, account }) => {
    const { isChanging, sources } = exchange.earnOf(account)
    return { pending: isChanging(), yield_source: sources() }
  }),

  signedIn(setAutoAllocate, ({ exchange, account, body }) => {
    const wanted = Array.isArray(body.yield_source) ? body.yield_source : []
    if (!Array.isArray(body.yield_source) || !wanted.every(source => SOURCES.includes(source))) {
      throw invalidArgument('yield_source')
    }
    exchange.earnOf(account).setSources(wanted, exchange.seconds())
    return true
  }),
]
