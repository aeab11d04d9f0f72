import type { EarnAllocationsList, EarnStrategy } from '@veltra/api/operations/earnRecords'

const USUAL_TERMS: Pick<EarnStrategy, 'lock_type' | 'yield_source' | 'auto_compound' | 'reward_asset'> = {
  lock_type: {},
  yield_source: { type: 'staking' },
  auto_compound: { type: 'disabled' },
  reward_asset: { type: 'base' },
}

/** Some strategies come without all of their terms. */
export const readStrategies = (items: readonly EarnStrategy[] = []): EarnStrategy[] =>
  items.map(strategy => ({ ...USUAL_TERMS, ...strategy }))

const NO_REWARD = { native: '0', converted: '0' }

/** Nothing may have been earned yet. */
export const readAllocations = (list: EarnAllocationsList): EarnAllocationsList => ({
  ...list,
  items: list.items.map(allocation => ({
    ...allocation,
    total_rewarded: allocation.total_rewarded ?? NO_REWARD,
  })),
})
