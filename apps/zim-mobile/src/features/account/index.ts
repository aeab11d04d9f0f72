import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { accountFlags } from '@veltra/app-shared/flags/tables/account'
export { AccountStackComponent } from './AccountStack'
export { accountRootScreens } from './rootScreens'

export const UserReducer = emptySliceReducer

export const FeesInfoScreen = placeToCome('Fees')
