import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { toCome } from '@veltra/framework/toCome'

/** A flexible strategy, with what the user has in it. */
export type AutoEarnAsset = Pick<
  EarnStrategy,
  'asset' | 'lock_type' | 'apr_estimate' | 'yield_source' | 'user_cap'
> &
  Partial<
    Pick<EarnAllocation, 'total_rewarded' | 'payout' | 'auto_allocate_enabled' | 'amount_allocated'>
  > & { strategy_id: string }

interface AutoEarnOptions {
  /** Without it only what has been loaded already is read. */
  enabled: boolean
  /** The fields of the result that render the caller again; all unless told otherwise. */
  notifyOnChangeProps?: ('data' | 'isFetching' | 'isLoading')[]
}

export interface AutoEarnAssets {
  assets: Readonly<Partial<Record<string, AutoEarnAsset>>>
  nextPayoutDate?: Date
  /** In `rewardsCurrency`. */
  totalRewarded: number
  totalEarningOn: number
  rewardsCurrency?: string
  isLoading: boolean
  isFetching: boolean
  refetch: () => void
  refetchStrategies: () => void
  refetchAllocations: () => void
}

const ignore = () => undefined
const NO_ASSETS: AutoEarnAssets = {
  assets: {},
  totalRewarded: 0,
  totalEarningOn: 0,
  isLoading: false,
  isFetching: false,
  refetch: ignore,
  refetchStrategies: ignore,
  refetchAllocations: ignore,
}

/** What earns by itself, by asset. */
export const useAutoEarnAssets = toCome(
  'What earns by itself',
  (_options: AutoEarnOptions): AutoEarnAssets => NO_ASSETS,
)

type Activity = Record<
  'isAutoEarnActive' | 'isStakingAutoEarnActive' | 'isOptInRewardsAutoEarnActive',
  boolean
>
const INACTIVE: Activity = {
  isAutoEarnActive: false,
  isStakingAutoEarnActive: false,
  isOptInRewardsAutoEarnActive: false,
}

/** From which sources the user lets assets earn by themselves. */
export const useAutoEarnMetadata = toCome(
  'Whether assets earn by themselves',
  (_options?: Pick<AutoEarnOptions, 'enabled'>): Activity => INACTIVE,
)
