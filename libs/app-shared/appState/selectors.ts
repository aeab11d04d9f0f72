import type { RootState } from '@veltra/framework/state'

export const startCount = (state: RootState) => state.app.appStartCount
export const isSplashHiddenSelector = (state: RootState) => state.app.isSplashHidden
export const firstTimeSignInFlowSelector = (state: RootState) => state.app.firstTimeSignInFlow
export const showSetUpFundingTfaSelector = (state: RootState) => state.app.showSetUpFundingTfa
export const didSeeWhatIsStakingSelector = (state: RootState) => state.app.didSeeWhatIsStaking
export const hidePortfolioBalancesSelector = (state: RootState) => state.app.hidePortfolioBalances
/** Whether the favourites have been filled once. */
export const isInitialAssetPairsSetSelector = (state: RootState) => state.app.isInitialAssetPairsSet
/** The message of an error of the feed that lasts, or null. */
export const websocketV2FrontendErrorSelector = (state: RootState) => state.app.websocketV2FrontendError
/** Whether the question for a passcode is behind the user. */
export const isCreatePasscodeScreenVisibleSelector = (state: RootState) =>
  state.app.wasCreatePasscodeScreenShown
export const hasSeenInAppSupportWelcomeScreenSelector = (state: RootState) =>
  state.app.hasSeenInAppSupportWelcomeScreen
/** False for good once the user has closed the notice. */
export const showStakeRestrictedBannerSelector = (state: RootState) => state.app.showStakeRestrictedBanner

/** The campaign that brought the user. */
export const branchSelector = (state: RootState) => state.branch

/** Orders that the exchange accepted from this device. */
export const ordersCount = (state: RootState) => state.api.successfulCreateOrders
