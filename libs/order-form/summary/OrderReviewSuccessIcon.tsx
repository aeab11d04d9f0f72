import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Check } from '@veltra/design/icons/Check'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { triggerHaptic } from '@veltra/platform/haptics'
import { SIZE, SUCCESS_ICON_SCALE } from './constants'

const FILL = { light: color.green['opacity-16'], dark: color.green['opacity-48'] }
const celebrate = () => triggerHaptic(['notificationSuccess', 'confirm'])

/** A check that a falling curtain uncovers. */
export const OrderReviewSuccessIcon = () => {
  const backgroundColor = FILL[useTheme()]
  const progress = useSharedValue(0)
  useEffect(() => {
    progress.set(
      withTiming(1, { duration: 500 }, isFinished => {
        if (isFinished) scheduleOnRN(celebrate)
      }),
    )
  }, [progress])

  const circle = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(progress.get(), [0, 0.5, 1], [1, SUCCESS_ICON_SCALE, 1]) }],
  }))
  const curtain = useAnimatedStyle(() => ({ transform: [{ translateY: progress.get() * SIZE }] }))
  return (
    <Animated.View style={[styles.circle, { backgroundColor }, circle]}>
      <Check tone="positive" />
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor }, curtain]} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
