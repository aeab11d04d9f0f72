import { useState } from 'react'
import { useIsWorthAllocating } from '../autoEarnQueries'
import type { StakingBannerKind } from './StakingBannerContext'

/** In points; the big one with its margin. */
const SIZES: Readonly<Record<StakingBannerKind, number>> = { small: 52, big: 240 }

/** Which banner invites a buyer to earn with what was bought; none at first. */
export const useStakingBannerInfo = () => {
  // Loads what the banner depends on, so that it is known once the order is filled.
  useIsWorthAllocating()
  const [stakingBanner, setStakingBanner] = useState<StakingBannerKind>()
  return {
    stakingBanner,
    setStakingBanner,
    stakingBannerSize: stakingBanner && SIZES[stakingBanner],
  }
}
