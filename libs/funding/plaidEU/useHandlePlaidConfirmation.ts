import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { usePrevious } from '@veltra/common-components/hooks/usePrevious'
import type { SwipeButtonRef } from '@veltra/design/swipe-to-confirm'

/** By then another screen covers the control. */
const COVERED_AFTER = 500

/** Puts the swipe control back once it can be used again. */
export const useHandlePlaidConfirmation = ({ isLoading }: { isLoading: boolean }) => {
  const swipeRef = useRef<SwipeButtonRef>(null)
  const wasLoading = usePrevious(isLoading)
  useEffect(() => {
    if (wasLoading && !isLoading) swipeRef.current?.reset()
  }, [wasLoading, isLoading])
  const covering = useRef<ReturnType<typeof setTimeout>>(undefined)
  useFocusEffect(
    useCallback(() => {
      // Who is back sooner may already confirm anew, which a late reset would undo.
      clearTimeout(covering.current)
      return () => {
        covering.current = setTimeout(() => swipeRef.current?.reset(), COVERED_AFTER)
      }
    }, []),
  )
  return { swipeRef }
}
