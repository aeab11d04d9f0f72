import { emptySliceReducer } from '@veltra/framework/placeholders'

export { securityRootScreens } from './rootScreens'

export const securityReducer = emptySliceReducer
