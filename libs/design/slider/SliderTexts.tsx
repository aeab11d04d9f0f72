import { StyleSheet, type LayoutChangeEvent } from 'react-native'
import Animated, { interpolate, useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { LiveValueText } from './LiveValueText'
import { useSliderContext } from './SliderProvider'

const { grey } = color

const TOOLTIP = {
  light: { background: grey[100], text: grey[800], shadow: 'rgba(0, 0, 0, 0.15)' },
  dark: { background: grey[700], text: grey[50], shadow: 'rgba(6, 9, 16, 0.07)' },
}
const LABEL_COLOR = { light: grey[700], dark: grey[400] }

/** How far the two texts rise when they take each other's place. */
const RISE = 4

/**
 * Keeps a text over the handle, within the width of the slider. `visibleWhen` is the state of `isActive` that shows it.
 * The text's size changes with the value, so it stays out of React too.
 */
const useFollowingText = (visibleWhen: 0 | 1) => {
  const { x, isActive, trackLayout } = useSliderContext()
  const { width: trackWidth } = trackLayout
  const size = useSharedValue({ width: 0, height: 0 })
  const style = useAnimatedStyle(() => {
    const { width } = size.get()
    const left = interpolate(x.get(), [width / 2, trackWidth - width / 2], [0, trackWidth - width], 'clamp')
    return {
      opacity: visibleWhen === 1 ? isActive.get() : 1 - isActive.get(),
      transform: [
        { translateX: trackWidth && width ? left : 0 },
        { translateY: interpolate(isActive.get(), [0, 1], [RISE, 0]) },
      ],
    }
  })
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout
    size.set({ width, height })
  }
  return { size, style, onLayout }
}

/** The value above the handle, where the finger doesn't hide it. */
export const SliderTooltip = () => {
  const { formattedLabel } = useSliderContext()
  const { size, style, onLayout } = useFollowingText(1)
  const { background, text, shadow } = TOOLTIP[useTheme()]
  const height = useAnimatedStyle(() => ({ bottom: size.get().height + 12 }))
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      onLayout={onLayout}
      style={[
        styles.tooltip,
        { backgroundColor: background, boxShadow: `0 2px 4px ${shadow}` },
        height,
        style,
      ]}
    >
      <LiveValueText text={formattedLabel} type="plex/14/medium" color={text} />
    </Animated.View>
  )
}

/** The value below the track while the slider rests. */
export const SliderLabel = () => {
  const { formattedLabel } = useSliderContext()
  const { style, onLayout } = useFollowingText(0)
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      onLayout={onLayout}
      style={[styles.label, style]}
    >
      <LiveValueText text={formattedLabel} type="plex/12/medium" color={LABEL_COLOR[useTheme()]} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  tooltip: {
    position: 'absolute',
    left: 0,
    zIndex: 8,
    paddingHorizontal: spacing[3],
    paddingVertical: spacing[2],
    borderRadius: borderRadius.round,
    pointerEvents: 'none',
  },
  label: { position: 'absolute', left: 0, top: 14, pointerEvents: 'none' },
})
