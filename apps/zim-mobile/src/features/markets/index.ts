import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { marketsFlags } from './flags'
export { HomeScreen } from './screens/HomeScreen'

export const AssetPairDetailsReducer = emptySliceReducer
export const marketsReducer = emptySliceReducer
export const SearchReducer = emptySliceReducer

export const marketDetailsEffects: readonly Effect[] = []
export const marketsEffects: readonly Effect[] = []
export const ohlcEffects: readonly Effect[] = []
export const recentTradesEffects: readonly Effect[] = []

export const MarketDetails = placeToCome('Market')
export const AssetPairFullChart = placeToCome('Chart')
