import { useNavigationState, useRoute } from '@react-navigation/native'
import { useHandleCloseFlow } from '@veltra/navigation/useHandleCloseFlow'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** For the navigation bar: the first screen closes the whole flow, the others lead back. */
export const useFlowControls = () => {
  const { key } = useRoute()
  const isFirst = useNavigationState(({ routes }) => routes[0]?.key === key)
  const onClose = useHandleCloseFlow()
  const { goBack } = useNavigation()
  return isFirst ? { onClose } : { onBack: goBack }
}
