import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** For steps from which there is no way back, only out. */
export const VerifyEmailHeader = ({ onClosePress }: { onClosePress?: () => void }) => {
  const { closeFlow: leave } = useNavigation()
  const close = onClosePress ?? leave
  useAndroidBackButton(() => {
    close()
    return true
  })
  return <Screen.NavBar onClose={close} />
}
