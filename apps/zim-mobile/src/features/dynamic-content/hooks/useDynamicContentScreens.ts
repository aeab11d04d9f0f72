import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { useBasicDynamicContentScreens } from './useBasicDynamicContentScreens'
import { useRegulatoryDynamicContent } from './useRegulatoryDynamicContent'

const RegulatoryScreen = placeToCome('Please read and accept')
const ContentScreen = placeToCome('News from the exchange')

/** One screen for each notice that the user still has to accept and for each page to read, under the item's own id. */
export const useDynamicContentScreens = (): StackScreen[] => {
  const { regulatoryDynamicContentItems } = useRegulatoryDynamicContent()
  const { basicDynamicContentScreens } = useBasicDynamicContentScreens()
  return [
    ...regulatoryDynamicContentItems.map(({ id }): StackScreen => [id, RegulatoryScreen]),
    ...basicDynamicContentScreens.map(({ id }): StackScreen => [id, ContentScreen]),
  ]
}
