export * from './actions'
export { assetsCollectionEffects, DEFAULT_SPOT_FAVORITES_PAIRS } from './effects'
export * from './filterCounts'
export type { MarketRow } from './filterMarkets'
export {
  assetPairsSelector,
  assetsCollectionReducer,
  bookmarkedSymbolsSelector,
  isPreparingAssetPairsOrderSelector,
  isPreparingBookmarkedAssetPairsOrderSelector,
} from './reducer'
export * from './selectors'
