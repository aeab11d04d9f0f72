import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const closed = new Set<string>()

/**
 * Whether the browser's forward button has brought back a review that was closed. It goes again by itself, and shows nothing
 * that could be sent: its order was placed, or the user has decided against it.
 */
export const useIsReopened = () => {
  const { key } = useRoute()
  const leave = useEffectEvent(useLeaveScreen())
  const [isReopened] = useState(() => closed.has(key))
  useUnmount(() => closed.add(key))
  useEffect(() => {
    if (isReopened) leave()
  }, [isReopened])
  return isReopened
}
