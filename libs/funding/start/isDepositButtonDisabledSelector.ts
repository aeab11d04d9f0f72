import { TierBucket } from '@veltra/api/enumerations'
import type { RootState } from '@veltra/framework/state'
import { accountProfileTierSelector, tierBucketSelector } from '@veltra/user-account/selectors'

const LEAST_TIER = 3
const MAY_DEPOSIT_BEFORE: readonly unknown[] = [TierBucket.Starter, TierBucket.Express]

/** Most accounts have to be fully verified before money can come in. */
export const isDepositButtonDisabledSelector = (state: RootState) => {
  const tier = accountProfileTierSelector(state)
  return (
    !MAY_DEPOSIT_BEFORE.includes(tierBucketSelector(state)) && tier !== undefined && Number(tier) < LEAST_TIER
  )
}
