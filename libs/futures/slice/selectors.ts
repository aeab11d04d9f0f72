/** What other packages ask of the futures markets and of the user's account there. */
export {
  assetPairsFuturesByAssetSelector,
  futureInstrumentSelector,
  futuresErrorSelector,
  futuresInstrumentsSelector,
  futuresInstrumentStatusSelector,
  futuresOhlc24hSummary,
  hasFuturesInstrumentsLoadedSelector,
  isFuturesFetchEnabledSelector,
  isFuturesRestrictedSelector,
  isFuturesTickersReadySelector,
  mapFuturesInstrumentsSelector,
} from '@veltra/market-data/futures'
export { futuresOverallStatusSelector, futuresStatusSelector } from '@veltra/market-data/futuresHealth'
export * from './access'
export * from './fees'
export * from './markets'
export * from './orders'
