import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Screens change at once in a browser, which reports no transitions: the next frame after the change stands for their end. */
export const useTransitionEnd = (handler: (isClosing: boolean) => void) => {
  const navigation = useNavigation()
  const onEnd = useEffectEvent(handler)
  useEffect(() => {
    let frame = 0
    const endWith = (isClosing: boolean) => () => {
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(() => onEnd(isClosing))
    }
    const listeners = [
      navigation.addListener('focus', endWith(false)),
      navigation.addListener('blur', endWith(true)),
    ]
    return () => {
      cancelAnimationFrame(frame)
      listeners.forEach(remove => remove())
    }
  }, [navigation])
}
