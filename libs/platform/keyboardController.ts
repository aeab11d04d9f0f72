import { useEffect } from 'react'
import {
  useReanimatedKeyboardAnimation,
  useKeyboardController as useController,
} from 'react-native-keyboard-controller'

/** How far the keyboard has moved, with every frame: minus its height while it is open, and from 0 to 1. */
export const useKeyboardController = () => {
  const { height, progress } = useReanimatedKeyboardAnimation()
  return { animatedKeyboardHeight: height, animatedKeyboardProgress: progress }
}

/** Keeps the screen beneath still while a panel above it deals with the keyboard. */
export const useDisableKeyboardController = () => {
  const { setEnabled } = useController()
  useEffect(() => {
    setEnabled(false)
    return () => setEnabled(true)
  }, [setEnabled])
}
