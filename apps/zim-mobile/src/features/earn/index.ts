import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { earnFlags } from '@veltra/app-shared/flags/tables/earn'
export { earnListAllocations, earnListStrategies } from './state/actions'
export { earnRootScreens } from './rootScreens'

export const earnReducer = emptySliceReducer

export const StakingNextRewardPanel = placeToCome('Next reward')
