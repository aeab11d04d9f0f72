export * from './actions'
export { marketsSearchEffects } from './effects'
export { recentSearchMarketsSelector, SearchReducer } from './reducer'
