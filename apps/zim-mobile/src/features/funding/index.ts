import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { fundingFlags } from '@veltra/app-shared/flags/tables/funding'
export { fundingRootScreens } from './rootScreens'

export const fundingReducer = emptySliceReducer

export const FundingInfoPanel = placeToCome('Funding')
