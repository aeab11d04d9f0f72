import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** For the navigation bar: the first screen closes the whole flow, the others lead back. */
export const useFlowControls = () => {
  const isFirst = useIsFirstScreen()
  const { goBack, closeFlow: onClose } = useNavigation()
  return isFirst ? { onClose } : { onBack: goBack }
}
