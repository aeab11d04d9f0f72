import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import {
  useKeyboardContext,
  useKeyboardController as useController,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller'
import { useKeyboardHeight } from './keyboard'
import { whenDrawn } from './whenDrawn'

/** How far the keyboard has moved, with every frame: minus its height while it is open, and from 0 to 1. */
export const useKeyboardController = () => {
  const { height, progress } = useReanimatedKeyboardAnimation()
  return { animatedKeyboardHeight: height, animatedKeyboardProgress: progress }
}

/** Panels may lie over each other, and over the order form. */
let count = 0

/**
 * Keeps the screen beneath still while a panel above it deals with the keyboard. A screen that lies over the panel, such as
 * one that asks for a code, has to keep its own footer above the keyboard.
 */
export const useDisableKeyboardController = () => {
  const { enabled, setEnabled } = useController()
  const { reanimated } = useKeyboardContext()
  const isKeyboardOpen = useKeyboardHeight() > 0
  const isInFront = useIsFocused()
  useEffect(() => {
    if (!isInFront) return undefined
    count += 1
    setEnabled(false)
    return () => {
      count -= 1
      if (!count) setEnabled(true)
    }
  }, [isInFront, setEnabled])
  useEffect(() => {
    if (enabled || isKeyboardOpen) return
    // Nobody tells that screen any more how a keyboard goes that was closing already: its footer would hang half-way.
    void whenDrawn().then(() => Object.values(reanimated).forEach(value => value.set(0)))
  }, [enabled, isKeyboardOpen, reanimated])
}
