import { useEffect } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import {
  Easing,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { findRestingPosition, getOffsets } from './geometry'
import type { FloatingPanelProps, PanelPosition } from './types'

const MOTION = { duration: 280, easing: Easing.out(Easing.cubic) }
const BACKDROP_OPACITY = 0.5

interface PanelMotionOptions extends Pick<
  FloatingPanelProps,
  'initialPosition' | 'onDismiss' | 'onMove' | 'disableUserDragging' | 'visibilityAnimated'
> {
  gaps: readonly number[]
  /** Of the fully open panel. */
  height: number
  /** What the panel leaves free below itself, for the keyboard. */
  lift: number
  windowHeight: number
}

/** Moves the panel between its positions. While it moves, nothing renders. */
export const usePanelMotion = ({
  gaps,
  height,
  lift,
  windowHeight,
  initialPosition = 'tip',
  onDismiss,
  onMove,
  disableUserDragging = false,
  visibilityAnimated,
}: PanelMotionOptions) => {
  const reach = height + lift
  const offsets = getOffsets(gaps, reach)
  const offset = useSharedValue(windowHeight)
  const liveHeight = useSharedValue(height)
  const dragStart = useSharedValue(0)
  const destination = useSharedValue(initialPosition)
  const isGone = useSharedValue(false)

  const dismiss = () => onDismiss?.()
  const tellHeight = (visible: number) => onMove?.({ nativeEvent: { height: visible } })
  const isFollowed = !!onMove

  const isClosing = () => destination.get() === 'hidden'
  const settle = (position: PanelPosition) => {
    'worklet'
    destination.set(position)
    if (position !== 'hidden') isGone.set(false)
    offset.set(
      withTiming(offsets[position], MOTION, isFinished => {
        // A second tap finds the panel hidden already. Telling that twice would close what lies below, too.
        if (!isFinished || position !== 'hidden' || isGone.get()) return
        isGone.set(true)
        scheduleOnRN(dismiss)
      }),
    )
  }

  // In a window of another size its places are elsewhere.
  const takePlace = useEffectEvent(() => {
    if (!isClosing()) settle(destination.get())
  })
  useEffect(() => takePlace(), [offsets.tip])

  useEffect(() => {
    // Content that changes moves the edge of the panel, once there is one to be seen.
    liveHeight.set(offset.get() < height ? withTiming(height, MOTION) : height)
  }, [height, liveHeight, offset])

  useAnimatedReaction(
    () => (isFollowed ? Math.max(0, reach - offset.get()) : 0),
    (visible, before) => {
      if (isFollowed && visible !== before) scheduleOnRN(tellHeight, visible)
    },
  )

  const createGesture = (isEnabled: boolean) =>
    Gesture.Pan()
      .enabled(isEnabled && !disableUserDragging)
      .activeOffsetY([-10, 10])
      .failOffsetX([-20, 20])
      .onStart(() => dragStart.set(offset.get()))
      .onUpdate(({ translationY }) => offset.set(Math.max(0, dragStart.get() + translationY)))
      .onEnd(({ velocityY }) => settle(findRestingPosition(offsets, offset.get(), velocityY)))

  const panelStyle = useAnimatedStyle(() => {
    // Between its stops the panel gets lower, so that its footer stays in sight; below them it leaves the window.
    const missing = Math.min(offset.get(), offsets.tip)
    return {
      height: liveHeight.get() - missing,
      opacity: visibilityAnimated?.get() ?? 1,
      transform: [{ translateY: offset.get() - missing }],
    }
  })
  const backdropStyle = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, reach], [BACKDROP_OPACITY, 0], 'clamp'),
  }))

  return { createGesture, moveTo: settle, isClosing, panelStyle, backdropStyle }
}
