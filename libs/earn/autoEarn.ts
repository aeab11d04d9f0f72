import { createSelector } from 'reselect'
import type {
  EarnAllocation,
  EarnAllocationsList,
  EarnStrategy,
  YieldSource,
} from '@veltra/api/operations/earnRecords'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { hours } from '@veltra/app-shared/utils/time'
import { NumberValue } from '@veltra/framework/NumberValue'
import { readStrategies } from './records'

// Assets that earn while they stay in the spot balance, without the user allocating them.

const createSourceTest =
  (source: YieldSource) =>
  ({ yield_source }: Pick<EarnStrategy, 'yield_source'>) =>
    yield_source.type === source

export const isAutoEarnStrategy = ({ lock_type }: Pick<EarnStrategy, 'lock_type'>) =>
  lock_type.type === 'flex'
export const isStakingStrategy = createSourceTest('staking')
export const isOptInRewardsStrategy = createSourceTest('opt_in_rewards')

/** A flexible strategy, with what the user has in it. */
export type AutoEarnAsset = Pick<
  EarnStrategy,
  'asset' | 'lock_type' | 'apr_estimate' | 'yield_source' | 'user_cap'
> &
  Partial<
    Pick<EarnAllocation, 'total_rewarded' | 'payout' | 'auto_allocate_enabled' | 'amount_allocated'>
  > & { strategy_id: string }

export interface AutoEarnAssets {
  assets: Readonly<Partial<Record<string, AutoEarnAsset>>>
  nextPayoutDate?: Date
  /** Both in the currency of the allocations. */
  totalRewarded: number
  totalEarningOn: number
}

export const autoEarnStrategiesSelector = ({ items }: { items?: EarnStrategy[] }) =>
  readStrategies(items).filter(isAutoEarnStrategy)

export const autoEarnAllocationsSelector = ({ items, converted_asset }: EarnAllocationsList) => ({
  allocations: items.filter(({ auto_allocate_enabled }) => auto_allocate_enabled),
  currency: converted_asset,
})

/** Absent until they have loaded. */
interface Lists {
  strategies?: readonly EarnStrategy[]
  allocations?: readonly EarnAllocation[]
}

const addUp = (amounts: readonly (string | undefined)[]) =>
  amounts.reduce((sum, amount) => sum.add(amount || 0), new NumberValue(0)).toNumber()

/** What earns by itself, or could, by asset. */
export const autoEarnAssetsSelector = createSelector(
  [({ strategies }: Lists) => strategies, ({ allocations }: Lists) => allocations],
  (strategies = [], allocations = []): AutoEarnAssets => {
    const entries = strategies.map(({ id, asset, lock_type, apr_estimate, yield_source, user_cap }) => {
      const allocation = allocations.find(({ strategy_id }) => strategy_id === id)
      return {
        asset,
        strategy_id: id,
        lock_type,
        apr_estimate,
        yield_source,
        user_cap,
        total_rewarded: allocation?.total_rewarded,
        payout: allocation?.payout,
        auto_allocate_enabled: allocation?.auto_allocate_enabled,
        amount_allocated: allocation?.amount_allocated,
      }
    })
    const payout = entries.find(entry => entry.payout?.period_end)?.payout
    return {
      assets: Object.fromEntries(entries.map(entry => [entry.asset, entry])),
      nextPayoutDate: payout && new Date(payout.period_end),
      totalRewarded: addUp(entries.map(entry => entry.total_rewarded?.converted)),
      totalEarningOn: addUp(entries.map(entry => entry.amount_allocated?.total.converted)),
    }
  },
)

const getMaxApr = (strategies: readonly EarnStrategy[]) =>
  Math.max(0, ...strategies.map(({ apr_estimate }) => Number(apr_estimate?.high ?? 0)))

/** Whether allocating the asset pays more than it earns by itself, which leaves it free to use. */
export const isWorthAllocating = (
  strategies: readonly EarnStrategy[],
  activeSources: readonly YieldSource[],
  assetName: string,
) => {
  const ofAsset = strategies.filter(({ asset }) => asset === assetName)
  const active = ofAsset.filter(it => isAutoEarnStrategy(it) && activeSources.includes(it.yield_source.type))
  return active.length === 0 || getMaxApr(ofAsset.filter(it => it.can_allocate)) > getMaxApr(active)
}

/** From which sources assets can earn by themselves, and how much at most, in per cent a year. */
export const autoEarnMetadataSelector = createSelector(
  [({ strategies }: Pick<Lists, 'strategies'>) => strategies],
  (strategies = []) => {
    const stakingStrategies = strategies.filter(isStakingStrategy)
    const optInRewardsStrategies = strategies.filter(isOptInRewardsStrategy)
    return {
      stakingStrategies,
      optInRewardsStrategies,
      isStakingAutoEarnAvailable: stakingStrategies.length > 0,
      isOptInRewardsAutoEarnAvailable: optInRewardsStrategies.length > 0,
      maxStakingAutoEarnApr: getMaxApr(stakingStrategies),
      maxOptInRewardsAutoEarnApr: getMaxApr(optInRewardsStrategies),
    }
  },
)

/** What of it the user is invited to switch on. */
export enum AutoEarnPromotionState {
  Hidden = 'hidden',
  PromoteAll = 'promote-all',
  PromoteStaking = 'promote-staking',
  PromoteOptInRewards = 'promote-opt-in-rewards',
}

type Sources = Record<
  | 'isStakingAutoEarnAvailable'
  | 'isOptInRewardsAutoEarnAvailable'
  | 'isStakingAutoEarnActive'
  | 'isOptInRewardsAutoEarnActive',
  boolean
>

const QUIET_TIME = hours(24 * 90)

/** @param dismissedAt when the user closed the invitation, in milliseconds; false where that doesn't count */
export const useAutoEarnPromotionState = (sources: Sources, dismissedAt: number | false) => {
  const { Hidden, PromoteAll, PromoteStaking, PromoteOptInRewards } = AutoEarnPromotionState
  if (dismissedAt !== false && dismissedAt > Date.now() - QUIET_TIME) return Hidden
  const canStake = sources.isStakingAutoEarnAvailable && !sources.isStakingAutoEarnActive
  const canOptIn = sources.isOptInRewardsAutoEarnAvailable && !sources.isOptInRewardsAutoEarnActive
  if (canStake && canOptIn) return PromoteAll
  if (canOptIn) return PromoteOptInRewards
  return canStake ? PromoteStaking : Hidden
}

type Rates = Pick<
  ReturnType<typeof autoEarnMetadataSelector>,
  'maxStakingAutoEarnApr' | 'maxOptInRewardsAutoEarnApr'
>

/** What an invitation promises at most, in per cent a year, as the language of the app writes it. */
export const getPromotedApr = (flow: AutoEarnPromotionState, rates: Rates) => {
  const { maxStakingAutoEarnApr, maxOptInRewardsAutoEarnApr } = rates
  const { PromoteAll, PromoteOptInRewards } = AutoEarnPromotionState
  const isBestOptedIn = flow === PromoteAll && maxOptInRewardsAutoEarnApr > maxStakingAutoEarnApr
  return formatPercentage(
    isBestOptedIn || flow === PromoteOptInRewards ? maxOptInRewardsAutoEarnApr : maxStakingAutoEarnApr,
  )
}
