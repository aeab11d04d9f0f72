import {
  appErrorStatesEnabledSelector,
  portfolioOnWebSocketEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { websocketV2FrontendErrorSelector } from '@veltra/app-shared/appState/selectors'
import { portfolioBalanceEarnHasErrorSelector } from '@veltra/earn/selectors'
import type { RootState } from '@veltra/framework/state'
import { errorForBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import { futuresErrorSelector } from '@veltra/market-data/futures'
import { futuresOverallStatusSelector } from '@veltra/market-data/futuresHealth'
import { BalancesHasErrors, userNftBalancesErrorSelector } from './selectors'

// Whether the figures of a section of the portfolio can't be trusted.

const hasFeedError = (state: RootState) => !!websocketV2FrontendErrorSelector(state)

const hasSpotError = (state: RootState) =>
  appErrorStatesEnabledSelector(state) && (hasFeedError(state) || BalancesHasErrors(state))

export const portfolioBalanceSpotHasErrorSelector = hasSpotError
export const portfolioBalanceParachainsHasErrorSelector = hasSpotError
export const portfolioAllocationsHasErrorSelector = hasSpotError
export const portfolioSpotAssetsHasErrorSelector = hasSpotError

export const portfolioBalanceMarginHasErrorSelector = (state: RootState) =>
  hasSpotError(state) || !!errorForBundledPositionsSelector(state)
export const portfolioBalanceNFTHasErrorSelector = (state: RootState) =>
  hasSpotError(state) || userNftBalancesErrorSelector(state) !== null

export const futuresIsOfflineSelector = (state: RootState) =>
  futuresOverallStatusSelector(state) === 'offline'
export const portfolioBalanceFuturesHasErrorSelector = (state: RootState) => {
  const { futuresSignIn, websocket } = futuresErrorSelector(state)
  return !!futuresSignIn || !!websocket || futuresIsOfflineSelector(state)
}

const hasSpotOrFuturesError = (state: RootState) =>
  hasSpotError(state) || portfolioBalanceFuturesHasErrorSelector(state)

export const portfolioFuturesBreakdownHasErrorSelector = hasSpotOrFuturesError
export const portfolioFuturesCollateralAssetsHasErrorSelector = hasSpotOrFuturesError

export const portfolioEarnPendingTransactionsHasErrorSelector = portfolioBalanceEarnHasErrorSelector
export const portfolioEarnStakingAllocationHasErrorSelector = (state: RootState) =>
  hasSpotError(state) || portfolioBalanceEarnHasErrorSelector(state)

/** The value of the whole portfolio; from the exchange's feed it depends on that alone. */
export const portfolioBalanceHasAnyErrorSelector = (state: RootState) => {
  if (!appErrorStatesEnabledSelector(state)) return false
  if (portfolioOnWebSocketEnabledSelector(state)) return hasFeedError(state)
  return (
    portfolioBalanceMarginHasErrorSelector(state) ||
    portfolioBalanceFuturesHasErrorSelector(state) ||
    portfolioBalanceEarnHasErrorSelector(state) ||
    portfolioBalanceNFTHasErrorSelector(state)
  )
}
