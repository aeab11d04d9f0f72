import type { EarnAllocation } from '@veltra/api/operations/earnRecords'
import { NumberValue } from '@veltra/framework/NumberValue'

/** What the next payout brings, with what has been earned towards it already. */
export const getEstimatedNextReward = (allocation?: Pick<EarnAllocation, 'payout'>) =>
  allocation &&
  new NumberValue(allocation.payout?.estimated_reward.native || 0)
    .add(allocation.payout?.accumulated_reward.native || 0)
    .toString()
