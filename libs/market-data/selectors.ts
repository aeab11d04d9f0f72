/**
 * What screens of several features ask of the state, in one place. Inside this package import the files themselves.
 */
export * from '@veltra/api/apiSlice/selectors'
export { modifiedAssetNames } from '@veltra/api/assetNames'
export {
  branchSelector,
  didSeeWhatIsStakingSelector,
  firstTimeSignInFlowSelector,
  hidePortfolioBalancesSelector,
  isCreatePasscodeScreenVisibleSelector,
  isInitialAssetPairsSetSelector,
  showSetUpFundingTfaSelector,
  websocketV2FrontendErrorSelector,
} from '@veltra/app-shared/appState/selectors'
export * from '@veltra/app-shared/flags/featureSelectors'
export {
  hasPasscodeSelector,
  isAuthLoadingSelector,
  loginErrorSelector,
  showBiometricsRetryScreenSelector,
  showPasscodeScreenSelector,
} from '@veltra/authentication/zimAuth'
export * from './assetPairDetails/fields'
export * from './assets/identifiers'
export { GetFiatCurrencies } from './assets/selectors'
export {
  assetPairsSelector,
  bookmarkedSymbolsSelector,
  isPreparingBookmarkedAssetPairsOrderSelector,
} from './assetsList/reducer'
export { isFuturesTickersReadySelector } from './futures'
export {
  favoritesQuoteCurrenciesSelector,
  favoritesSortByDirectionSelector,
  futuresMaturityFilterSelector,
  futuresSortByDirectionSelector,
  futuresSortBySelector,
  spotMarginProductFilterSelector,
  spotMarginQuoteCurrenciesSelector,
  spotMarginSortByDirectionSelector,
  spotMarginSortBySelector,
  spotMarginTimePeriodFilterSelector,
} from './homeFilters/reducer'
export { recentSearchMarketsSelector } from './marketsSearch/reducer'
export * from './pairs'
export * from './parameters'
export { showStakeRestrictedBannerSelector } from '@veltra/app-shared/appState/selectors'
export * from './tradingState'
