import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { Screen } from '@veltra/design/screen'
import { useHandleCloseFlow } from '@veltra/navigation/useHandleCloseFlow'

/** For steps from which there is no way back, only out. */
export const VerifyEmailHeader = ({ onClosePress }: { onClosePress?: () => void }) => {
  const leave = useHandleCloseFlow()
  const close = onClosePress ?? leave
  useAndroidBackButton(() => {
    close()
    return true
  })
  return <Screen.NavBar onClose={close} />
}
