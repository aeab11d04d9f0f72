import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type GestureResponderEvent } from 'react-native'
import { shieldProps } from './shieldProps'
import { whenDrawn } from './whenDrawn'

/** Until what has just opened could be seen. */
const SEEN_AFTER_MS = 500
/** Until what moves money, opens an account or turns something on could be read. */
const READ_AFTER_MS = 1000
/** Further than a finger moves that taps, in points. */
const DRAG_DISTANCE = 16

const getPlace = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]

/**
 * Keeps presses from all that lies below it until that could be seen, or read: whoever taps twice would else press what they
 * have never looked at. Nothing looks different meanwhile, and keys reach it at once.
 */
export const PressShield = ({ until = 'seen' }: { until?: 'seen' | 'read' }) => {
  const [isUp, setIsUp] = useState(true)
  const isTouched = useRef(false)
  const isDue = useRef(false)
  const start = useRef<ReturnType<typeof getPlace>>(undefined)
  const isDragged = useRef(false)

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    let isGone = false
    void whenDrawn().then(() => {
      if (isGone) return
      timer = setTimeout(
        () => {
          isDue.current = true
          if (!isTouched.current) setIsUp(false)
        },
        until === 'read' ? READ_AFTER_MS : SEEN_AFTER_MS,
      )
    })
    return () => {
      isGone = true
      clearTimeout(timer)
    }
  }, [until])

  if (!isUp) return null
  const release = () => {
    // Whoever drags has seen the screen.
    if (isDragged.current) return setIsUp(false)
    // A browser gives the click at the end of a touch to what lies there by then.
    setTimeout(() => {
      isTouched.current = false
      if (isDue.current) setIsUp(false)
    }, 50)
  }
  return (
    <View
      {...shieldProps}
      aria-hidden
      // Android leaves out views that draw nothing.
      collapsable={false}
      onTouchStart={event => {
        isTouched.current = true
        start.current = getPlace(event)
      }}
      onTouchMove={event => {
        const [from, to] = [start.current, getPlace(event)]
        if (!from || !to || until === 'read') return
        if (Math.hypot(to.pageX - from.pageX, to.pageY - from.pageY) > DRAG_DISTANCE) isDragged.current = true
      }}
      onTouchEnd={release}
      onTouchCancel={release}
      style={[StyleSheet.absoluteFill, shieldProps.style]}
    />
  )
}
