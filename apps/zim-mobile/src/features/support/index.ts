import { placeToCome } from '@veltra/common-components/placeToCome'

export { supportFlags } from '@veltra/app-shared/flags/tables/support'
export { supportRootScreens } from './rootScreens'

export const InAppSupportWelcome = placeToCome('Support')
