import { placeToCome } from '@veltra/common-components/placeToCome'

export { supportFlags } from './flags'

export const InAppSupportWelcome = placeToCome('Support')
export const AppRaterPanel = placeToCome('Rate the app')
