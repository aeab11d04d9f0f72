/*
 * Paints a gradient as wide as the track and slides it in from the left, so that its right end
 * keeps pace with the handle. It grows more opaque with `progress` and fades out on completion.
 */
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { toGradientStyle } from '../gradient'
import { color } from '../tokens/colors'
import { borderRadius } from '../tokens/metrics'
import { DURATION, SIZE, SWIPE_COLORS } from './constants'
import { useSwipeContext } from './SwipeProvider'

const useGradientStyles = () => {
  const { progress, swiperWidth, isComplete } = useSwipeContext()
  return useAnimatedStyle(() => {
    if (swiperWidth === undefined) return { opacity: 0 }
    // With a width of 400 the shift is -344 at progress 0, -172 at 0.5 and 0 at 1, so the right
    // end starts at 56, where the resting handle's margin ends.
    return {
      opacity: isComplete ? withTiming(0, { duration: DURATION }) : progress.get(),
      transform: [{ translateX: (progress.get() - 1) * (swiperWidth - SIZE) }],
    }
  })
}

/** The trail that the handle draws behind it. */
export const SwipeGradient = () => {
  const { swiperWidth, tone } = useSwipeContext()
  const gradient = `linear-gradient(to right, ${color.transparent}, ${SWIPE_COLORS[tone].gradient})`
  return (
    <Animated.View
      style={[styles.gradient, { width: swiperWidth }, toGradientStyle(gradient), useGradientStyles()]}
    />
  )
}

const styles = StyleSheet.create({
  gradient: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderRadius: borderRadius[6],
    pointerEvents: 'none',
  },
})
