import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { whenDrawn } from './whenDrawn'

/** Until what moves money, opens an account or turns something on could be read. */
const READ_AFTER_MS = 1000

/** Keeps presses from a button that lies below it until that could be read. It looks like nothing, and keys reach the button at once. */
export const PressShield = () => {
  const [isUp, setIsUp] = useState(true)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    let isGone = false
    void whenDrawn().then(() => {
      if (!isGone) timer = setTimeout(() => setIsUp(false), READ_AFTER_MS)
    })
    return () => {
      isGone = true
      clearTimeout(timer)
    }
  }, [])
  return (
    <View
      aria-hidden
      // Android leaves out views that draw nothing.
      collapsable={false}
      // A browser would give the click at the end of a touch to what lies there by then.
      onTouchEnd={event => event.cancelable && event.preventDefault()}
      style={[StyleSheet.absoluteFill, { pointerEvents: isUp ? 'auto' : 'none' }]}
    />
  )
}
