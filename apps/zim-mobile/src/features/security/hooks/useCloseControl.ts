import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { isAndroid } from '@veltra/platform/os'

/** Android leaves a screen by a back control and the back button, all others by a close control. */
export const useCloseControl = (close: () => void) => {
  useAndroidBackButton(() => {
    close()
    return true
  })
  return isAndroid ? { onBack: close } : { onClose: close }
}
