import { placeToCome } from '@veltra/common-components/placeToCome'

export { supportFlags } from './flags'
export { supportRootScreens } from './rootScreens'

export const InAppSupportWelcome = placeToCome('Support')
