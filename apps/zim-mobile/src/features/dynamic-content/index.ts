import { emptySliceReducer } from '@veltra/framework/placeholders'

export { dynamicContentFlags } from '@veltra/app-shared/flags/tables/dynamic-content'
export { useRegulatoryScreens } from './hooks/useRegulatoryScreens'

export const dynamicContentReducer = emptySliceReducer
