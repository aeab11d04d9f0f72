export * from './actions'
export { assetsCollectionEffects } from './effects'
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
