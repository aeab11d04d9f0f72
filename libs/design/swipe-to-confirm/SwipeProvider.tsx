import {
  createContext,
  use,
  useImperativeHandle,
  useLayoutEffect,
  useState,
  type ReactNode,
  type Ref,
} from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated'
import { DURATION, type SwipeTone } from './constants'

/** What the caller of the control can do to it. */
export type SwipeButtonRef = { reset: () => void }

type SwipeState = {
  /** The caller's request runs: the control shows a spinner and takes no swipe. */
  isComplete: boolean
  tone: SwipeTone
  disabled: boolean
  onComplete: () => void
}

type SwipeContextValue = SwipeState & {
  /** From 0 at the left end to 1 at the right end, and beyond while the finger is. */
  progress: SharedValue<number>
  swiperWidth?: number
  onLayout: (event: LayoutChangeEvent) => void
}

const SwipeContext = createContext<SwipeContextValue | undefined>(undefined)

export const useSwipeContext = () => {
  const context = use(SwipeContext)
  if (!context) throw new Error('The parts of the swipe control need its SwipeProvider')
  return context
}

export const SwipeProvider = ({
  swipeRef,
  children,
  ...state
}: SwipeState & { swipeRef?: Ref<SwipeButtonRef>; children?: ReactNode }) => {
  const progress = useSharedValue(0)
  const [swiperWidth, setSwiperWidth] = useState<number>()
  const { isComplete } = state

  useImperativeHandle(
    swipeRef,
    () => ({ reset: () => progress.set(withTiming(0, { duration: DURATION })) }),
    [progress],
  )

  // After a request that failed the user swipes again, whether or not the caller resets the control. The handle
  // already lies at the left end then.
  useLayoutEffect(() => {
    if (isComplete) return () => progress.set(0)
  }, [isComplete, progress])

  return (
    <SwipeContext
      value={{
        ...state,
        progress,
        swiperWidth,
        onLayout: ({ nativeEvent }) => setSwiperWidth(nativeEvent.layout.width),
      }}
    >
      {children}
    </SwipeContext>
  )
}
