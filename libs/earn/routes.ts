import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { YieldSource } from '@veltra/api/operations/earnRecords'
import type { Routes } from '@veltra/navigation/Routes'
import type { AutoEarnPromotionState } from './autoEarn'

export type StakingFlowType = 'staking' | 'unstaking'

/** What the flow knows when it opens; its first screen follows from it. */
export interface StakingFlowParams {
  type?: StakingFlowType
  /** An exchange code. */
  assetId?: string
  /** Null while the user has yet to choose one. */
  strategyId?: string | null
  /** The user chooses between several terms. */
  hasMultipleTerms?: boolean
  /** The strategy that was offered. */
  method?: string
  /** A decimal text to begin with. */
  amount?: string
  /** Opens in place of the screen that would follow. */
  initialRouteName?: Routes
}

interface ReviewedAmount {
  strategyId: string
  /** A decimal text. */
  amount: string
}

interface AutoEarnFlow {
  flow: AutoEarnPromotionState
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    /** Opens at one of its screens when the caller names it. */
    [Routes.Staking]: (StakingFlowParams & { screen?: Routes; params?: StakingFlowParams }) | undefined
    [Routes.WhatIsStaking]: StakingFlowParams | undefined
    [Routes.StakingAUWarning]: StakingFlowParams
    [Routes.StakingSelectTerm]: StakingFlowParams & { assetId: string }
    [Routes.StakingBondedWarning]: StakingFlowParams & { strategyId: string }
    [Routes.StakingInputAmount]: { strategyId: string; amount?: string }
    [Routes.StakingConfirmation]: ReviewedAmount
    [Routes.UnstakingInputAmount]: { strategyId: string }
    [Routes.UnstakingConfirmation]: ReviewedAmount
    [Routes.StakingSuccess]: ReviewedAmount & { type: StakingFlowType }
    /** What the exchange has not refused may have happened all the same. */
    [Routes.StakingError]: {
      strategyId: string
      type: StakingFlowType
      isRefused: boolean
      reason?: ApiErrorCode
    }
    [Routes.StakingNextReward]: { strategyId: string; type: 'unstaking' }
    [Routes.NotOwnedAssetPanel]: { assetId: string }
    [Routes.StakingAdditionalVerificationPanel]: { isOffChain?: boolean } | undefined

    [Routes.AutoEarnOnboarding]: AutoEarnFlow
    [Routes.AutoEarnActivate]: AutoEarnFlow
    [Routes.AutoEarnSuccess]: AutoEarnFlow
    [Routes.AutoEarnExitFlowPanel]: AutoEarnFlow
    [Routes.AutoEarnLearnMore]: AutoEarnFlow
    [Routes.AutoEarnPausePanel]: { source: YieldSource }
  }
}
