import { useEffect, useRef } from 'react'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useAskOnce } from '@veltra/navigation/useAskOnce'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { emitTfaCancel, useOnTfaCancel, useOnTfaComplete, useOnTfaError } from './tfaEvents'

/**
 * Ends a prompt for a second factor with its cancellation. A swipe or a browser's back button takes the prompt away without
 * one, and whoever waits for the answer has to hear of that too.
 */
export const useLeaveOnCancel = (error?: string) => {
  const leave = useLeaveScreen()
  const isSettled = useRef(false)
  useAskOnce()

  useOnTfaComplete(() => {
    isSettled.current = true
  })
  useOnTfaError(text => {
    if (text) isSettled.current = false
  })
  useEffect(() => {
    if (error) isSettled.current = false
  }, [error])
  useOnTfaCancel(() => {
    isSettled.current = true
    leave()
  })
  useUnmount(() => {
    if (!isSettled.current) emitTfaCancel()
  })
}
