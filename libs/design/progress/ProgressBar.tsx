/*
 * Draws a horizontal bar whose filled part is a fraction of the range from `min` to `max`. A plain
 * number becomes a target that an effect animates towards, whereas a shared value is read directly
 * in the animated style and skips that animation. Both ways go through `normalise`, and the outer
 * component only fills in default colours.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  Easing,
  isSharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated'
import { createComponentWithFoundation } from '../Foundation'
import { toGradientStyle } from '../gradient'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { borderRadius, spacing } from '../tokens/metrics'
import { useProgressBarColors } from './useProgressBarColors'

export type FoundationProgressBarProps = SpacingProps & {
  /** A shared value moves the bar along with it; the bar goes to a new number by itself. */
  value: number | SharedValue<number>
  min?: number
  max?: number
  /** Several make a gradient over the filled part. */
  color: string | readonly string[]
  backgroundColor: string
  accessibilityLabel?: string
}

const GROW = { duration: 250, easing: Easing.out(Easing.ease) }

/**
 * Gives a fraction from 0 to 1: 30 between 20 and 60 is 10 / 40 = 0.25. It runs while rendering
 * and inside the animated style, which needs the worklet mark.
 */
const normalise = (value: number, min: number, max: number) => {
  'worklet'
  // Comes before the division, so that a full but empty range, such as 0 of 0, gives 1 instead of
  // NaN.
  if (value >= max) return 1
  return Math.max((value - min) / (max - min), 0)
}

const FoundationProgressBar = ({
  value,
  min = 0,
  max = 100,
  color,
  backgroundColor,
  accessibilityLabel,
  ...props
}: FoundationProgressBarProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  // Starting at 0 lets the bar grow from empty when it first appears.
  const progress = useSharedValue(0)
  // Stays undefined for a shared value, which keeps the effect idle and leaves out
  // `aria-valuenow`, as changes of that value don't render the component again.
  const target = typeof value === 'number' ? normalise(value, min, max) : undefined
  useEffect(() => {
    if (target !== undefined) progress.set(withTiming(target, GROW))
  }, [target, progress])

  const fill = useAnimatedStyle(() => {
    const fraction = isSharedValue<number>(value) ? normalise(value.get(), min, max) : progress.get()
    return { width: `${fraction * 100}%` }
  })
  const look =
    typeof color === 'string'
      ? { backgroundColor: color, borderRadius: borderRadius[2] }
      : { ...toGradientStyle(`linear-gradient(to right, ${color.join()})`), borderRadius: borderRadius[1] }

  // The tint is drawn last and covers the whole track, the filled part included. Screen readers
  // get the percentage of the range, not the raw value: 30 between 20 and 60 is read as 25.
  return (
    <View
      role="progressbar"
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={target === undefined ? undefined : Math.round(target * 100)}
      style={[styles.track, spacingStyle]}
    >
      <Animated.View style={[styles.bar, look, fill]} />
      <View style={[styles.tint, { backgroundColor }]} />
    </View>
  )
}

type ProgressBarProps = Omit<FoundationProgressBarProps, 'color' | 'backgroundColor'> &
  Partial<Pick<FoundationProgressBarProps, 'color' | 'backgroundColor'>>

/**
 * The caller's props are spread last, so a colour passed in wins over the default.
 */
const ZimProgressBar = (props: ProgressBarProps) => {
  const { barColor, backgroundColor } = useProgressBarColors()
  return <FoundationProgressBar color={barColor} backgroundColor={backgroundColor} {...props} />
}

/** How far a flow of several steps has come. */
export const ProgressBar = createComponentWithFoundation(ZimProgressBar, FoundationProgressBar)

const styles = StyleSheet.create({
  track: { height: spacing[2], borderRadius: borderRadius[2] },
  bar: { height: spacing[2] },
  tint: { position: 'absolute', inset: 0, borderRadius: borderRadius[2], opacity: 0.24 },
})
