import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import { toCome } from '@veltra/framework/toCome'

/** What the user has in one strategy. */
export interface StakingBalance {
  readonly strategyId: string
  readonly assetId: string
  /** As a decimal text. */
  readonly balance: string
  /** Per cent a year. */
  readonly reward: string
  /** Null where the strategy has no such period. */
  readonly unbondingSeconds: number | null
}

/** What the user has allocated of an asset, the largest amount first. */
export const useStakingBalancesOrderForAsset = toCome(
  'What the user has allocated of an asset',
  (_assetId: string): readonly StakingBalance[] => EMPTY_ARRAY,
)
