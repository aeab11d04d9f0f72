import { createStack } from '@veltra/navigation/createStack'
import { Routes } from '@veltra/navigation/Routes'
import { gatherScreens } from '../edition/gather'
import { useFirstTimeSignInFlow } from '../hooks/useFirstTimeSignInFlow'
import { MainTabsStack } from './MainTabsStack'

/** Whatever any tab can open above the tab bar. */
const Stack = createStack(Routes.Root, [[Routes.Main, MainTabsStack], ...gatherScreens('modal')])

export const ModalStackComponent = () => {
  useFirstTimeSignInFlow()
  return <Stack />
}
