import { useNavigation } from '@react-navigation/native'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

const showStart = () => navigationService.reset({ index: 0, routes: [{ name: Routes.Root }] })

/** Leaves the stack that the screen is in, for the start of the app where nothing lies beneath it. */
export const useLeave = () => {
  const parent = useNavigation().getParent()
  return () => (parent?.canGoBack() ? parent.goBack() : showStart())
}

/** Goes back, also from a screen that a link has opened alone. */
export const useBack = () => {
  const navigation = useNavigation()
  return () => (navigation.canGoBack() ? navigation.goBack() : showStart())
}
