export * from './pairFacts'
export * from './pairsOfAsset'
export * from './viewablePairs'
