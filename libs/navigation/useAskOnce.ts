import { NavigationRouteContext } from '@react-navigation/native'
import { use, useEffect } from 'react'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useLeaveScreen } from './useLeaveScreen'

/** Keys of the routes whose question was answered, or left. */
const over = new Set<string>()

/**
 * For a screen that asks on somebody's behalf, or about what the screens below have given it. A browser's forward button leads
 * back to it when nobody waits any more, or when something else stands there.
 */
export const useAskOnce = (isEnabled = true) => {
  const key = use(NavigationRouteContext)?.key
  const leave = useEffectEvent(useLeaveScreen())
  useEffect(() => {
    if (!key || !isEnabled) return undefined
    if (over.has(key)) leave()
    return () => void over.add(key)
  }, [key, isEnabled])
}
