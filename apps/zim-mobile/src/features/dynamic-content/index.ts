import { emptySliceReducer } from '@veltra/framework/placeholders'

export { dynamicContentFlags } from './flags'
export { useRegulatoryScreens } from './hooks/useRegulatoryScreens'

export const dynamicContentReducer = emptySliceReducer
