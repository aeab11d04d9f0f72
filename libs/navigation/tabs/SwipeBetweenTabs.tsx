import type { ReactNode } from 'react'
import { Gesture, GestureDetector, PointerType } from 'react-native-gesture-handler'

/** In points: what counts as a swipe, and not as a scroll that went astray. */
const MIN_DISTANCE = 48

interface SwipeBetweenTabsProps {
  /** By how many tabs to move on. */
  onSwipe: (step: 1 | -1) => void
  children: ReactNode
}

export const SwipeBetweenTabs = ({ onSwipe, children }: SwipeBetweenTabsProps) => {
  const gesture = Gesture.Pan()
    .withTestId('tabs')
    .runOnJS(true)
    .activeOffsetX([-20, 20])
    .failOffsetY([-12, 12])
    .onEnd(({ translationX, pointerType }) => {
      // A mouse marks text so.
      if (pointerType === PointerType.MOUSE || Math.abs(translationX) < MIN_DISTANCE) return
      onSwipe(translationX < 0 ? 1 : -1)
    })
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y" userSelect="auto" enableContextMenu>
      {children}
    </GestureDetector>
  )
}
