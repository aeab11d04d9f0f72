/*
 * Shows the control's words across the track and fades them as the handle moves towards them. The
 * opacity follows the shared `progress` during a swipe, and an animation of its own takes over on
 * completion.
 */
import { StyleSheet } from 'react-native'
import Animated, {
  interpolate,
  useAnimatedStyle,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated'
import { Text } from '../text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '../text/fontScale'
import { DURATION, SIZE, type SwipeTone } from './constants'
import { useSwipeContext } from './SwipeProvider'

/**
 * The outer keys are tones of the swipe control, while the inner `tone` belongs to `Text`. That is
 * why `negative` can map to `primary`.
 */
const TEXT_LOOK = {
  primary: { tone: 'primary', type: 'label1' },
  negative: { tone: 'primary', type: 'label1' },
} as const

interface TextState {
  progress: SharedValue<number>
  tone: SwipeTone
  disabled: boolean
  isComplete: boolean
}

const useSwipeTextStyles = ({ progress, tone, disabled, isComplete }: TextState) => {
  // At progress 0.2 the opacity is 0.5, or 0.2 when disabled. The clamp holds it at 0 from 0.4 on,
  // and at its starting value when the finger goes left of the start.
  const animatedStyle = useAnimatedStyle(() => {
    // After a full swipe the text is already invisible; this fade shows where loading starts
    // without one.
    if (isComplete) return { opacity: withTiming(0, { duration: DURATION }) }
    // Gone before the handle reaches the middle of the text.
    return { opacity: interpolate(progress.get(), [0, 0.4], [disabled ? 0.4 : 1, 0], 'clamp') }
  })
  return { ...TEXT_LOOK[tone], animatedStyle }
}

export const SwipeText = ({ text }: { text: string }) => {
  const { tone, type, animatedStyle } = useSwipeTextStyles(useSwipeContext())
  return (
    // The handle has the same words for screen readers.
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.box, animatedStyle]}
    >
      <Text
        type={type}
        tone={tone}
        textAlign="center"
        numberOfLines={2}
        maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
      >
        {text}
      </Text>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    inset: 0,
    paddingHorizontal: SIZE,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
