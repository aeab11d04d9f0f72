import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { shieldProps } from './shieldProps'
import { whenDrawn } from './whenDrawn'

/** Until what has just opened could be seen. */
const SEEN_AFTER_MS = 500
/** Until what moves money, opens an account or turns something on could be read. */
const READ_AFTER_MS = 1000

/**
 * Keeps presses from all that lies below it until that could be seen, or read: whoever taps twice would else press what they
 * have never looked at. Nothing looks different meanwhile, and keys reach it at once.
 */
export const PressShield = ({ until = 'seen' }: { until?: 'seen' | 'read' }) => {
  const [isUp, setIsUp] = useState(true)
  const isTouched = useRef(false)
  const isDue = useRef(false)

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
  // A browser gives the click at the end of a touch to what lies there by then.
  const release = () =>
    setTimeout(() => {
      isTouched.current = false
      if (isDue.current) setIsUp(false)
    }, 50)
  return (
    <View
      {...shieldProps}
      aria-hidden
      // Android leaves out views that draw nothing.
      collapsable={false}
      onTouchStart={() => {
        isTouched.current = true
      }}
      onTouchEnd={release}
      onTouchCancel={release}
      style={[StyleSheet.absoluteFill, shieldProps.style]}
    />
  )
}
