import { useEffect } from 'react'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Stands in for what is no longer there to show, and closes its screen, whatever the user has opened above it. */
export const LeaveScreen = () => {
  const leave = useEffectEvent(useLeaveScreen())
  useEffect(() => void leave(), [])
  return null
}
