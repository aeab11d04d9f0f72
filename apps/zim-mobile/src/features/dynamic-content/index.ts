import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { dynamicContentFlags } from './flags'

export const dynamicContentReducer = emptySliceReducer

export const dynamicContentEffects: readonly Effect[] = []
