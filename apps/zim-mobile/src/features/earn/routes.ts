import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

interface StakingParams {
  type: 'staking' | 'unstaking'
  assetId?: string
  /** Null while the user has yet to choose one. */
  strategyId?: string | null
  /** The user chooses between several terms. */
  hasMultipleTerms?: boolean
  /** The strategy that was offered. */
  method?: string
  initialRouteName?: Routes
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Staking]: StakingParams | undefined
    [Routes.StakingNextReward]: { type: 'unstaking'; strategyId: string }
    [Routes.NotOwnedAssetPanel]: { assetId: string }
  }
}

export const links = [link('goToStake', Routes.Staking, { isPrivate: true })]
