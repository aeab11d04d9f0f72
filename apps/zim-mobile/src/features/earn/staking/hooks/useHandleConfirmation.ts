import { useEffect, useRef } from 'react'
import type { SwipeButtonRef } from '@veltra/design/swipe-to-confirm'

/** Puts the swipe control back to its start when the request has ended. */
export const useHandleConfirmation = (isLoading: boolean) => {
  const swipeRef = useRef<SwipeButtonRef>(null)
  useEffect(() => {
    const control = swipeRef.current
    if (isLoading) return () => control?.reset()
  }, [isLoading])
  return swipeRef
}
