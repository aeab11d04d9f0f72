import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { securityRootScreens } from './rootScreens'

export const securityReducer = emptySliceReducer

export const securityEffects: readonly Effect[] = []
