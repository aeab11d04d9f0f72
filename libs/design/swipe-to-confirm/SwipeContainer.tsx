/*
 * Holds the swipe control in a frame of steady width and draws the coloured track inside it. The
 * frame reports its width to the context, and only then do the track and the children appear. When
 * `isComplete` turns true, the track narrows to `SIZE` around the middle of the frame and its
 * colour fades; when it turns false, the track widens again.
 */
import type { ReactNode } from 'react'
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import Animated, { FadeIn, useAnimatedStyle, withTiming, type AnimatedStyle } from 'react-native-reanimated'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { color } from '../tokens/colors'
import { borderRadius } from '../tokens/metrics'
import { DURATION, SIZE, SWIPE_COLORS, SWIPE_CONTAINER_MAX_WIDTH, SWIPE_CONTAINER_WIDTH } from './constants'
import { fadeAway } from './fadeAway'
import { useSwipeContext } from './SwipeProvider'

export type SwipeContainerProps = SpacingProps & {
  /** Moves with an animation of the screen around the control. */
  scale?: StyleProp<AnimatedStyle<ViewStyle>>
  children?: ReactNode
}

const useSwipeContainerStyle = () => {
  // The 0 only stands in for a missing width in the types: the track that uses this style is
  // mounted once the width is known.
  const { isComplete, swiperWidth = 0, tone } = useSwipeContext()
  const { track } = SWIPE_COLORS[tone]
  // For a frame 400 wide the track goes from 400 to 56 and back, animated both ways. The colour
  // fades only on completion and returns at once.
  return useAnimatedStyle(() => ({
    width: withTiming(isComplete ? SIZE : swiperWidth, { duration: DURATION }),
    backgroundColor: isComplete ? withTiming(color.transparent, { duration: DURATION }) : track,
  }))
}

export const SwipeContainer = ({ scale, children, ...props }: SwipeContainerProps) => {
  // The frame is measured, not the track: a shrinking track would otherwise report its own
  // narrowing as the new width.
  const { swiperWidth, onLayout } = useSwipeContext()
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <Animated.View
      onLayout={onLayout}
      entering={FadeIn.duration(DURATION)}
      exiting={fadeAway}
      style={[styles.container, spacingStyle, scale]}
    >
      {swiperWidth !== undefined && <SwipeTrack>{children}</SwipeTrack>}
    </Animated.View>
  )
}

/** Comes with the width known, so that it doesn't grow from nothing. */
const SwipeTrack = ({ children }: { children?: ReactNode }) => (
  <Animated.View
    role="group"
    accessibilityLabel="Swipe to Confirm Area"
    style={[styles.track, useSwipeContainerStyle()]}
  >
    {children}
  </Animated.View>
)

const styles = StyleSheet.create({
  container: {
    alignSelf: 'center',
    alignItems: 'center',
    width: SWIPE_CONTAINER_WIDTH,
    maxWidth: SWIPE_CONTAINER_MAX_WIDTH,
    height: SIZE,
  },
  track: { height: SIZE, borderRadius: borderRadius[6], overflow: 'hidden' },
})
