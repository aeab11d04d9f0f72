import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { futuresFlags } from './flags'
export { futuresRootScreens } from './rootScreens'
export { futuresReducer } from './state/futuresReducer'
export { futuresStatusEffects } from './state/status.effects'

export const futuresHistoryReducer = emptySliceReducer
export const futuresCreateOrderReducer = emptySliceReducer
export const futuresEditOrderReducer = emptySliceReducer

export const futuresCreateOrderEffects: readonly Effect[] = []
export const futuresEditOrderEffects: readonly Effect[] = []
export const futuresAuthEffects: readonly Effect[] = []
export const futuresTransferEffects: readonly Effect[] = []
export const futuresTradingEffects: readonly Effect[] = []
export const futuresMarketsEffects: readonly Effect[] = []
export const futureOrdersHistoryEffects: readonly Effect[] = []

export const HistoricalFundingRatesScreen = placeToCome('Funding rates')
export const FuturesOrderConfirmation = placeToCome('Futures order confirmation')
export const FuturesChangeIsolatedMargin = placeToCome('Isolated margin')
