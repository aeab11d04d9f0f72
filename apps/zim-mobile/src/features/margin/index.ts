import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { marginFlags } from '@veltra/app-shared/flags/tables/margin'
export { marginRootScreens } from './rootScreens'

export const positionsReducer = emptySliceReducer
export const positionsHistoryReducer = emptySliceReducer
export const marginReducer = emptySliceReducer

export const MarginEligibilityApprovedPanel = placeToCome('Margin approved')
export const MarginEligibilityRejectedPanel = placeToCome('Margin not approved')
export const NotVerifiedForMarginElibilityPanel = placeToCome('Verify for margin')
