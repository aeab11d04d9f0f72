import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { earnFlags } from './flags'
export { earnListAllocations, earnListStrategies } from './state/actions'
export { earnRootScreens } from './rootScreens'

export const earnReducer = emptySliceReducer

export const earnEffects: readonly Effect[] = []

export const StakingNextRewardPanel = placeToCome('Next reward')
