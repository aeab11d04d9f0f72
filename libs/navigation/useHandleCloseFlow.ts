import { useNavigation } from '@react-navigation/native'
import { navigationService } from './navigationService'
import { Routes } from './Routes'
import { useCommand } from './useCommand'

export const showStart = () => navigationService.reset({ index: 0, routes: [{ name: Routes.Root }] })

/**
 * Gives what ends a flow from any of its screens: it leaves the whole stack that the screen is in, for the start of the app
 * where nothing lies beneath it.
 */
export const useHandleCloseFlow = ({ onClose }: { onClose?: () => void } = {}) => {
  const parent = useNavigation().getParent()
  const command = useCommand()
  return () =>
    command('close its flow', () => {
      if (parent?.canGoBack()) parent.goBack()
      else showStart()
      onClose?.()
    })
}
