/*
 * Draws the track, its filled part and the handle from the position and drag state in the slider's
 * context. Both are shared values read inside animated styles, so a drag moves these parts without
 * rendering them again. A newly measured track width does render them.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type Insets } from 'react-native'
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated'
import { color } from '../tokens/colors'
import { borderRadius } from '../tokens/metrics'
import {
  BORDER_WIDTH,
  DEFAULT_TRACK_HIT_SLOP,
  HANDLE_SCALE,
  HANDLE_SIZE_REGULAR,
  SLIDER_HEIGHT,
} from './constants'
import { useSliderContext } from './SliderProvider'

const TRACK_HEIGHT = 8

/** Grows to the height of the slider while the handle is dragged. */
export const SliderTrack = ({
  hitSlop = DEFAULT_TRACK_HIT_SLOP,
  children,
}: {
  hitSlop?: Insets
  children?: ReactNode
}) => {
  const { isActive } = useSliderContext()
  // Scales from 1 at rest to the full height of the slider at 1. The filled part is a child of the
  // track and grows with it.
  const growth = useAnimatedStyle(() => ({
    transform: [{ scaleY: interpolate(isActive.get(), [0, 1], [1, SLIDER_HEIGHT / TRACK_HEIGHT]) }],
  }))
  return (
    <Animated.View hitSlop={hitSlop} style={[styles.track, growth]}>
      {children}
    </Animated.View>
  )
}

export const SliderProgress = () => {
  const { x, trackLayout } = useSliderContext()
  const { width } = trackLayout
  // The fill is as wide as the track and is pushed left by what is missing: at `x` 75 of 300 it
  // shifts by -225, and the track hides the rest. `width || 1` avoids an empty input range before
  // layout, and the clamp holds the fill in place when `x` lies beyond the end.
  const shift = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(x.get(), [0, width || 1], [-width, 0], 'clamp') }],
  }))
  return <Animated.View style={[styles.progress, shift]} />
}

export const SliderHandle = () => {
  const { x, isActive, trackLayout } = useSliderContext()
  const { width } = trackLayout
  // The handle's centre follows `x`, except within half a handle of either end, where it stops.
  // There the ring hangs over by `BORDER_WIDTH`, so that the disc inside it lines up with the end
  // of the track.
  const place = useAnimatedStyle(() => {
    const half = HANDLE_SIZE_REGULAR / 2
    const last = width - HANDLE_SIZE_REGULAR + BORDER_WIDTH
    return {
      transform: [
        {
          translateX: width ? interpolate(x.get(), [half, width - half], [-BORDER_WIDTH, last], 'clamp') : 0,
        },
        { translateY: BORDER_WIDTH },
        { scale: interpolate(isActive.get(), [0, 1], [1, HANDLE_SCALE]) },
      ],
    }
  })
  return (
    <Animated.View style={[styles.ring, place]}>
      <View style={styles.disc} />
    </Animated.View>
  )
}

const DISC_SIZE = HANDLE_SIZE_REGULAR - 2 * BORDER_WIDTH

/**
 * The ring lies above the gesture area, so `pointerEvents: 'none'` is what lets a touch on the
 * handle reach the drag gesture.
 */
const styles = StyleSheet.create({
  track: {
    position: 'absolute',
    width: '100%',
    height: TRACK_HEIGHT,
    borderRadius: borderRadius.round,
    backgroundColor: color.grey['opacity-24'],
    overflow: 'hidden',
  },
  progress: {
    width: '100%',
    height: '100%',
    borderRadius: borderRadius.round,
    backgroundColor: color.grey[600],
    pointerEvents: 'none',
  },
  ring: {
    position: 'absolute',
    top: 0,
    left: 0,
    zIndex: 6,
    width: HANDLE_SIZE_REGULAR,
    height: HANDLE_SIZE_REGULAR,
    borderRadius: borderRadius.round,
    backgroundColor: color.black['opacity-16'],
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  disc: {
    width: DISC_SIZE,
    height: DISC_SIZE,
    borderRadius: borderRadius.round,
    backgroundColor: color.white.pure,
  },
})
