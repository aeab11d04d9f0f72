import type { EarnAllocation } from '@veltra/api/operations/earnRecords'

/** What the next payout brings. What has been earned towards it already is a part of that. */
export const getEstimatedNextReward = (allocation?: Pick<EarnAllocation, 'payout'>) =>
  allocation && (allocation.payout?.estimated_reward?.native ?? '0')
