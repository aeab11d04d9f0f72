import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { futuresFlags } from '@veltra/app-shared/flags/tables/futures'
export { futuresRootScreens } from './rootScreens'
export { futuresReducer } from '@veltra/market-data/futuresReducer'

export const futuresHistoryReducer = emptySliceReducer
export const futuresCreateOrderReducer = emptySliceReducer
export const futuresEditOrderReducer = emptySliceReducer

export const HistoricalFundingRatesScreen = placeToCome('Funding rates')
export const FuturesOrderConfirmation = placeToCome('Futures order confirmation')
export const FuturesChangeIsolatedMargin = placeToCome('Isolated margin')
