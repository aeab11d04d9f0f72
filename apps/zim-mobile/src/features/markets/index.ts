import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { marketsFlags } from '@veltra/app-shared/flags/tables/markets'
export { HomeScreen } from './screens/HomeScreen'

export const AssetPairDetailsReducer = emptySliceReducer
export const marketsReducer = emptySliceReducer
export const SearchReducer = emptySliceReducer

export const MarketDetails = placeToCome('Market')
export const AssetPairFullChart = placeToCome('Chart')
