import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'

/** How far the keyboard has moved, with every frame: minus its height while it is open, and from 0 to 1. */
export const useKeyboardController = () => {
  const { height, progress } = useReanimatedKeyboardAnimation()
  return { animatedKeyboardHeight: height, animatedKeyboardProgress: progress }
}
