import { toCome } from '@veltra/framework/toCome'

interface StakingBannerProps {
  orderBase: string
  volumeExecuted: number
  /** True where the big form applies, for which the sheet makes room. */
  onBannerVisibilityChange: (isBig: boolean) => void
}

/** Invites who has just bought an asset to earn with it. */
export const StakingBanner = toCome(
  'The offer to earn with what was bought',
  (_props: StakingBannerProps) => null,
)
