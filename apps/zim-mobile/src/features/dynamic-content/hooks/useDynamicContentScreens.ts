import type { StackScreen } from '@veltra/navigation/createStack'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { useBasicDynamicContentScreens } from './useBasicDynamicContentScreens'
import { useRegulatoryDynamicContent } from './useRegulatoryDynamicContent'

const RegulatoryScreen = lazyScreen(() =>
  import('../screens/RegulatoryScreen').then(module => module.RegulatoryScreen),
)
const ContentScreen = lazyScreen(() =>
  import('../screens/ContentScreen').then(module => module.ContentScreen),
)

/** One screen for each notice that the user still has to accept and for each page to read, under the item's own id. */
export const useDynamicContentScreens = (): StackScreen<string>[] => {
  const { regulatoryDynamicContentItems } = useRegulatoryDynamicContent()
  const { basicDynamicContentScreens } = useBasicDynamicContentScreens()
  return [
    ...regulatoryDynamicContentItems.map(({ id }): StackScreen<string> => [
      id,
      RegulatoryScreen,
      { gestureEnabled: false },
    ]),
    ...basicDynamicContentScreens.map(({ id }): StackScreen<string> => [id, ContentScreen]),
  ]
}
