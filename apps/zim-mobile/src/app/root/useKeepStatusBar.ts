import { useEffect } from 'react'
import { Dimensions, StatusBar } from 'react-native'
import { isAndroid } from '@veltra/platform/os'

/** An iPhone hides its status bar while it lies on its side, and leaves it hidden afterwards. */
export const useKeepStatusBar = () => {
  useEffect(() => {
    if (isAndroid) return
    const subscription = Dimensions.addEventListener('change', () => StatusBar.setHidden(false))
    return () => subscription.remove()
  }, [])
}
