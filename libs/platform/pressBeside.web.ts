import { useEffect } from 'react'
import { useEffectEvent } from './useEffectEvent'

/** Hears presses on what a wide window shows beside the app's column. */
export const listenBeside = (onPress: () => void) => {
  const handle = (event: MouseEvent) => {
    if (event.target !== document.documentElement) return
    // What has the focus keeps it, or whoever closes gives it back.
    event.preventDefault()
    onPress()
  }
  document.addEventListener('mousedown', handle)
  return () => document.removeEventListener('mousedown', handle)
}

/** What a press beside it closes closes with one there as well. */
export const usePressBeside = (onPress?: () => void) => {
  const press = useEffectEvent(() => onPress?.())
  useEffect(() => listenBeside(press), [])
}
