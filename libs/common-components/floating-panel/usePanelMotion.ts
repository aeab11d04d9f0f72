import { useEffect, useEffectEvent } from 'react'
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
import { findRestingPosition, getOffsets } from './geometry'
import type { FloatingPanelProps, PanelPosition } from './types'

const DURATION = 280
const BACKDROP_OPACITY = 0.5

interface PanelMotionOptions extends Pick<
  FloatingPanelProps,
  'initialPosition' | 'onDismiss' | 'onMove' | 'disableUserDragging' | 'visibilityAnimated'
> {
  gaps: readonly number[]
  height: number
  windowHeight: number
}

/** Moves the panel between its positions. While it moves, nothing renders. */
export const usePanelMotion = ({
  gaps,
  height,
  windowHeight,
  initialPosition = 'tip',
  onDismiss,
  onMove,
  disableUserDragging = false,
  visibilityAnimated,
}: PanelMotionOptions) => {
  const offsets = getOffsets(gaps, height)
  const offset = useSharedValue(windowHeight)
  const dragStart = useSharedValue(0)

  const dismiss = () => onDismiss?.()
  const tellHeight = (visible: number) => onMove?.({ nativeEvent: { height: visible } })
  const isFollowed = !!onMove

  const settle = (position: PanelPosition) => {
    'worklet'
    offset.set(
      withTiming(offsets[position], { duration: DURATION, easing: Easing.out(Easing.cubic) }, isFinished => {
        if (isFinished && position === 'hidden') scheduleOnRN(dismiss)
      }),
    )
  }

  const rise = useEffectEvent(() => settle(initialPosition))
  useEffect(() => rise(), [])

  useAnimatedReaction(
    () => (isFollowed ? Math.max(0, height - offset.get()) : 0),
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

  const panelStyle = useAnimatedStyle(() => ({
    opacity: visibilityAnimated?.get() ?? 1,
    transform: [{ translateY: offset.get() }],
  }))
  const backdropStyle = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, height], [BACKDROP_OPACITY, 0], 'clamp'),
  }))

  return { createGesture, moveTo: settle, panelStyle, backdropStyle }
}
