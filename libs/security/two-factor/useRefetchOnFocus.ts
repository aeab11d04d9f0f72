import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { useConstCallback } from '@veltra/design/hooks'

/** Reads again whenever the user comes back to the screen. */
export const useRefetchOnFocus = (refetch: () => unknown) => {
  const hasBeenShown = useRef(false)
  const refresh = useConstCallback(refetch)
  useFocusEffect(
    useCallback(() => {
      if (hasBeenShown.current) refresh()
      hasBeenShown.current = true
    }, [refresh]),
  )
}
