import { useRef, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'

/** How far a finger may move while it presses, in points. */
const TOLERANCE = 10

type PressHandler = (event: GestureResponderEvent) => void

/**
 * Tells when a finger that began to press drags something instead, such as the list around what it pressed. The press is
 * over then.
 */
export const useDragged = ({
  onPressIn,
  onPressOut,
}: {
  onPressIn?: PressHandler
  onPressOut?: PressHandler
}) => {
  const start = useRef<{ pageX: number; pageY: number }>(undefined)
  const [isDragged, setIsDragged] = useState(false)

  const end: PressHandler = event => {
    if (!start.current) return
    start.current = undefined
    onPressOut?.(event)
  }
  return {
    isDragged,
    dragProps: {
      onPressIn: (event: GestureResponderEvent) => {
        start.current = event.nativeEvent
        setIsDragged(false)
        onPressIn?.(event)
      },
      onPressMove: (event: GestureResponderEvent) => {
        if (!start.current) return
        const { pageX, pageY } = event.nativeEvent
        if (Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY) <= TOLERANCE) return
        setIsDragged(true)
        end(event)
      },
      onPressOut: end,
    },
  }
}
