import { useCommand } from './useCommand'
import { useNavigation } from './useNavigation'

/** Gives what ends a flow from any of its screens, and with it whatever else has to end then. */
export const useHandleCloseFlow = ({ onClose }: { onClose?: () => void } = {}) => {
  const { closeFlow } = useNavigation()
  const command = useCommand()
  return () =>
    command('close its flow', () => {
      closeFlow()
      onClose?.()
    })
}
