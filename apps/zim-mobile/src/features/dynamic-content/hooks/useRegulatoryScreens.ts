import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { useRegulatoryDynamicContent } from './useRegulatoryDynamicContent'

const RegulatoryScreen = placeToCome('Please read and accept')

/** One screen for each notice that the user still has to accept, under the notice's own id. */
export const useRegulatoryScreens = () =>
  useRegulatoryDynamicContent().regulatoryDynamicContentItems.map(({ id }): StackScreen => [
    id,
    RegulatoryScreen,
  ])
