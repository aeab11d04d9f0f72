import { useState } from 'react'
import type { StakingBannerKind } from './StakingBannerContext'

/** In points; the big one with its margin. */
const SIZES: Readonly<Record<StakingBannerKind, number>> = { small: 52, big: 240 }

/** Which banner invites a buyer to earn with what was bought; none at first. */
export const useStakingBannerInfo = () => {
  const [stakingBanner, setStakingBanner] = useState<StakingBannerKind>()
  return {
    stakingBanner,
    setStakingBanner,
    stakingBannerSize: stakingBanner && SIZES[stakingBanner],
  }
}
