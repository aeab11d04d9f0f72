import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'

/**
 * For what ends while the user may have gone elsewhere: waits until the user sees the screen around again, so that nothing
 * closes what lies above it. False when the screen is gone.
 *
 *   if (await whenInFront()) navigate(…)
 */
export const useWhenInFront = () => {
  const navigation = useNavigation()
  const leave = useRef<() => void>(undefined)
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
      leave.current?.()
    }
  }, [])

  return () =>
    new Promise<boolean>(resolve => {
      if (!isOpen.current || navigation.isFocused()) return resolve(isOpen.current)
      const stop = navigation.addListener('focus', () => {
        stop()
        resolve(true)
      })
      leave.current = () => {
        stop()
        resolve(false)
      }
    })
}
