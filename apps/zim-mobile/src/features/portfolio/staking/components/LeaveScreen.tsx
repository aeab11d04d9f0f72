import { useEffect } from 'react'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Stands in for what is no longer there to show, and goes back once. */
export const LeaveScreen = () => {
  const { goBack } = useNavigation()
  const leave = useEffectEvent(goBack)
  useEffect(() => {
    // A timer, since effects may run twice.
    const timer = setTimeout(() => leave())
    return () => clearTimeout(timer)
  }, [])
  return null
}
