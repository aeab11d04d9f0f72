import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { fundingFlags } from './flags'

export const fundingReducer = emptySliceReducer

export const FundingInfoPanel = placeToCome('Funding')
export const FundingNavigator = placeToCome('Funding')
