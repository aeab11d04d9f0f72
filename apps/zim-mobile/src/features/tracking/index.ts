import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { trackingFlags } from './flags'

export const trackingReducer = emptySliceReducer

export const trackingEffects: readonly Effect[] = []

export const AttPrompt = placeToCome('Tracking')
