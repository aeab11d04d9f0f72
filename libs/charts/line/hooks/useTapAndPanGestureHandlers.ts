import { Gesture } from 'react-native-gesture-handler'
import { clamp, useSharedValue, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { DELAY } from '../constants'

interface ScrubOptions {
  x: SharedValue<number>
  active: SharedValue<number>
  setIsActive: (isActive: boolean) => void
  /** Without data there is nothing to scrub. */
  hasData: boolean
  chartWidth: number
}

/** Up and down stays with the list around the chart. */
const SIDEWAYS = 5
const NEVER = 5000

/** A finger scrubs once it rests on the chart or moves sideways, and until it is lifted. */
export const useTapAndPanGestureHandlers = ({
  x,
  active,
  setIsActive,
  hasData,
  chartWidth,
}: ScrubOptions) => {
  const isPanning = useSharedValue(false)

  const scrub = (position: number) => {
    'worklet'
    x.set(clamp(position, 0, chartWidth))
    if (active.get()) return
    active.set(1)
    scheduleOnRN(setIsActive, true)
  }

  const rest = () => {
    'worklet'
    if (!active.get()) return
    active.set(0)
    scheduleOnRN(setIsActive, false)
  }

  const panGesture = Gesture.Pan()
    .enabled(hasData)
    .activeOffsetX([-SIDEWAYS, SIDEWAYS])
    .activeOffsetY([-NEVER, NEVER])
    .onStart(event => {
      isPanning.set(true)
      scrub(event.x)
    })
    .onUpdate(event => scrub(event.x))
    .onFinalize(() => {
      isPanning.set(false)
      rest()
    })

  const longPressHandler = Gesture.LongPress()
    .enabled(hasData)
    .minDuration(DELAY)
    // A finger that rests may move on afterwards.
    .maxDistance(NEVER)
    .onStart(event => scrub(event.x))
    .onFinalize(() => {
      if (!isPanning.get()) rest()
    })

  return { panGesture, longPressHandler }
}
