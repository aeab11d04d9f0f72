import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Runs the handler each time this screen has finished opening, such as to focus its first field. */
export const useScreenOpened = (handler: () => void) => {
  const navigation = useNavigation()
  const onOpened = useEffectEvent(handler)
  useEffect(() => {
    let frame = 0
    const unsubscribe = navigation.addListener('focus', () => {
      frame = requestAnimationFrame(() => onOpened())
    })
    return () => {
      cancelAnimationFrame(frame)
      unsubscribe()
    }
  }, [navigation])
}
