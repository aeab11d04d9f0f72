import { useEffect } from 'react'
import { appState$ } from './appState'
import { useCameraPermission } from './camera'
import { useEffectEvent } from './useEffectEvent'

/** Asks for the camera once it is to show, and sees what the user has changed in the settings. */
export const useCameraAccess = (isWanted = true) => {
  const [permission, request, read] = useCameraPermission()
  const isUnasked = isWanted && permission?.status === 'undetermined'
  const ask = useEffectEvent(() => void request())
  useEffect(() => {
    if (isUnasked) ask()
  }, [isUnasked])

  const isRefused = permission?.status === 'denied'
  const look = useEffectEvent(() => void read())
  useEffect(() => {
    if (!isRefused) return undefined
    const subscription = appState$.subscribe(state => {
      if (state === 'active') look()
    })
    return () => subscription.unsubscribe()
  }, [isRefused])
  return { permission, request }
}
