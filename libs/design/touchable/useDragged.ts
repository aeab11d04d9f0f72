import { useRef, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'

/** How far a finger may move while it presses, in points. */
const TOLERANCE = 10

/** Tells when a finger that began to press drags something instead, such as the list around what it pressed. */
export const useDragged = (onPressIn?: (event: GestureResponderEvent) => void) => {
  const start = useRef({ pageX: 0, pageY: 0 })
  const [isDragged, setIsDragged] = useState(false)
  return {
    isDragged,
    dragProps: {
      onPressIn: (event: GestureResponderEvent) => {
        start.current = event.nativeEvent
        setIsDragged(false)
        onPressIn?.(event)
      },
      onPressMove: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
        const distance = Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY)
        if (distance > TOLERANCE) setIsDragged(true)
      },
    },
  }
}
