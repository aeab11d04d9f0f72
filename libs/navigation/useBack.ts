import { useNavigation } from '@react-navigation/native'
import { showStart } from './useHandleCloseFlow'

/** Goes back, also from a screen that a link has opened alone. */
export const useBack = () => {
  const navigation = useNavigation()
  return () => (navigation.canGoBack() ? navigation.goBack() : showStart())
}
