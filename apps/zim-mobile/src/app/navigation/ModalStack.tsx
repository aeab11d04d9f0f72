import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createStack } from '@veltra/navigation/createStack'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { gatherScreens } from '../edition/gather'
import { MainTabsStack } from './MainTabsStack'

const FirstTimeSignInFlow = lazyPart(() =>
  import('../hooks/FirstTimeSignInFlow').then(module => module.FirstTimeSignInFlow),
)

/** Whatever any tab can open above the tab bar. */
const Stack = createStack(Routes.Root, [[Routes.Main, MainTabsStack], ...gatherScreens('modal')])

export const ModalStackComponent = () => {
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  return (
    <>
      <Stack />
      {isAuthenticated && <FirstTimeSignInFlow />}
    </>
  )
}
