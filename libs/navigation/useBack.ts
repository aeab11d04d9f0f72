import { useNavigation } from '@react-navigation/native'
import { useCommand } from './useCommand'
import { showStart } from './useHandleCloseFlow'

/** Goes back, also from a screen that a link has opened alone. */
export const useBack = () => {
  const navigation = useNavigation()
  const command = useCommand()
  return () => command('go back', () => (navigation.canGoBack() ? navigation.goBack() : showStart()))
}
