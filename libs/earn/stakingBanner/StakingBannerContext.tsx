import { createContext, type ReactNode, type RefObject } from 'react'
import type { BottomSheetRef } from '@veltra/common-components/bottom-sheet'

/** A small banner for who earns with the asset already, a big one for everybody else. */
export type StakingBannerKind = 'small' | 'big'

export interface StakingBannerState {
  readonly stakingBanner?: StakingBannerKind
  /** Its height in points. */
  readonly stakingBannerSize?: number
  readonly setStakingBanner: (banner?: StakingBannerKind) => void
  /** The sheet that holds the banner, which closes it before it leads elsewhere. */
  readonly bottomSheetRef?: RefObject<BottomSheetRef | null>
}

export const StakingBannerContext = createContext<StakingBannerState>({ setStakingBanner: () => undefined })

interface ProviderProps extends StakingBannerState {
  readonly children: ReactNode
}

export const StakingBannerContextProvider = ({ children, ...state }: ProviderProps) => (
  <StakingBannerContext value={state}>{children}</StakingBannerContext>
)
