import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { getEarningAmount } from '@veltra/earn/selectors'
import { earnApyString } from '@veltra/earn/strategies'
import { getUnbondingSeconds } from '@veltra/earn/terms'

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

type Allocations = Readonly<Partial<Record<string, EarnAllocation>>>

/** What of the strategies the user has put something in. What earns by itself is in the spot balance. */
export const getStakingBalances = (
  strategies: readonly EarnStrategy[],
  allocations: Allocations,
): readonly StakingBalance[] =>
  strategies.flatMap(strategy => {
    const allocation = allocations[strategy.id]
    if (!allocation || allocation.auto_allocate_enabled) return []
    const balance = getEarningAmount(allocation)
    if (!Number(balance)) return []
    return {
      strategyId: strategy.id,
      assetId: strategy.asset,
      balance,
      reward: earnApyString(strategy),
      unbondingSeconds: getUnbondingSeconds(strategy),
    }
  })
