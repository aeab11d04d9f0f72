import { createStack } from '@veltra/navigation/createStack'
import { Routes } from '@veltra/navigation/Routes'
import { useDynamicContentScreens } from '../../features/dynamic-content/hooks/useDynamicContentScreens'
import { gatherScreens } from '../edition/gather'
import { LoginStackComponent } from './LoginStack'
import { ModalStackComponent } from './ModalStack'

/** The app, the roads into it, and what each feature opens above it. */
const Stack = createStack(null, [
  [Routes.Root, ModalStackComponent],
  [Routes.Login, LoginStackComponent],
  ...gatherScreens('root'),
])

export const RootStackComponent = () => <Stack more={useDynamicContentScreens()} />
