import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { accountFlags } from './flags'
export { AccountStackComponent } from './AccountStack'
export { accountRootScreens } from './rootScreens'

export const UserReducer = emptySliceReducer

export const tradeVolumeEffects: readonly Effect[] = []
export const accountPreferencesEffects: readonly Effect[] = []
export const accountEffects: readonly Effect[] = []
export const apiEffects: readonly Effect[] = []

export const FeesInfoScreen = placeToCome('Fees')
