import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { EarnAllocation, EarnStrategy, YieldSource } from '@veltra/api/operations/earnRecords'
import {
  autoEarnAllocationsSelector,
  autoEarnAssetsSelector,
  autoEarnMetadataSelector,
  autoEarnStrategiesSelector,
  isAutoEarnStrategy,
  isWorthAllocating,
  useAutoEarnPromotionState as getPromotion,
} from './autoEarn'

const strategy = (id: string, asset: string, high: string, source: YieldSource = 'staking', type = 'flex') =>
  ({
    id,
    asset,
    lock_type: { type },
    apr_estimate: { low: '1', high },
    yield_source: { type: source },
  }) as EarnStrategy

const allocation = (strategy_id: string, converted: string, period_end?: string, isAuto = true) =>
  ({
    strategy_id,
    amount_allocated: { total: { native: '1', converted } },
    total_rewarded: { native: '0', converted: '0.1' },
    payout: period_end && { period_end },
    auto_allocate_enabled: isAuto,
  }) as EarnAllocation

it('adds up what earns by itself, and nothing that the user has allocated', () => {
  const strategies = autoEarnStrategiesSelector({
    items: [
      strategy('A', 'SOL', '6'),
      strategy('B', 'SOL', '9', 'staking', 'bonded'),
      strategy('C', 'USD', '3.5', 'opt_in_rewards'),
    ],
  })
  const { allocations } = autoEarnAllocationsSelector({
    converted_asset: 'EUR',
    items: [
      allocation('A', '0.1'),
      allocation('B', '500', '2026-01-01T00:00:00Z', false),
      allocation('C', '0.2', '2026-02-01T00:00:00Z'),
    ],
  })
  expect(autoEarnAssetsSelector({ strategies, allocations })).toMatchObject({
    assets: { SOL: { strategy_id: 'A', auto_allocate_enabled: true }, USD: { strategy_id: 'C' } },
    totalEarningOn: 0.3,
    totalRewarded: 0.2,
    nextPayoutDate: new Date('2026-02-01T00:00:00Z'),
  })
  expect(autoEarnMetadataSelector({ strategies })).toMatchObject({
    maxStakingAutoEarnApr: 6,
    maxOptInRewardsAutoEarnApr: 3.5,
  })
})

it.each([
  ['ADA', 'what earns as much by itself', ['staking'], false],
  ['SOL', 'what earns more when it is bonded', ['staking'], true],
  ['DOT', 'what never earns by itself', ['staking'], true],
  ['ADA', 'what earns by itself only from a source that is off', ['opt_in_rewards'], true],
] as const)('offers to allocate %s, %s: %j is %s', (asset, _, sources, expected) => {
  const strategies = [
    strategy('A', 'ADA', '3'),
    strategy('B', 'ADA', '3', 'staking', 'instant'),
    strategy('C', 'SOL', '6'),
    strategy('D', 'SOL', '7.5', 'staking', 'bonded'),
    strategy('E', 'DOT', '14', 'staking', 'bonded'),
  ].map(it => ({ ...it, can_allocate: !isAutoEarnStrategy(it) }))
  expect(isWorthAllocating(strategies, sources, asset)).toBe(expected)
})

describe('the invitation', () => {
  const DAY = 86_400_000
  const NOW = Date.UTC(2026, 5, 1)
  beforeEach(() => void vi.useFakeTimers({ now: NOW }))
  afterEach(() => void vi.useRealTimers())

  const sources = (available: string, active: string) => ({
    isStakingAutoEarnAvailable: available.includes('S'),
    isOptInRewardsAutoEarnAvailable: available.includes('O'),
    isStakingAutoEarnActive: active.includes('S'),
    isOptInRewardsAutoEarnActive: active.includes('O'),
  })

  it.each([
    ['', '', 'hidden'],
    ['O', '', 'promote-opt-in-rewards'],
    ['O', 'SO', 'hidden'],
    ['S', 'O', 'promote-staking'],
    ['SO', '', 'promote-all'],
    ['SO', 'O', 'promote-staking'],
    ['SO', 'S', 'promote-opt-in-rewards'],
    ['SO', 'SO', 'hidden'],
  ])('with "%s" on offer and "%s" switched on is "%s"', (available, active, expected) =>
    expect(getPromotion(sources(available, active), false)).toBe(expected),
  )

  it('stays away for 90 days once it was closed', () => {
    expect(getPromotion(sources('S', ''), NOW - 89 * DAY)).toBe('hidden')
    expect(getPromotion(sources('S', ''), NOW - 91 * DAY)).toBe('promote-staking')
  })
})
