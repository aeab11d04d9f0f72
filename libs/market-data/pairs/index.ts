export * from './pairFacts'
export * from './useAssetPairBaseAndQuoteMap'
export * from './pairsOfAsset'
export * from './viewablePairs'
