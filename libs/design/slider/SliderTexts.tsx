import { StyleSheet } from 'react-native'
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated'
import { useLayout } from '../hooks'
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
const LABEL_COLOR = { light: grey[600], dark: grey[400] }

/** How far the two texts rise when they take each other's place. */
const RISE = 4

/** Follows the handle within the width of the slider. `visibleWhen` is the state of `isActive` that shows it. */
const useFollowingStyle = (ownWidth: number, visibleWhen: 0 | 1) => {
  const { x, isActive, trackLayout } = useSliderContext()
  const { width } = trackLayout
  return useAnimatedStyle(() => {
    const room = width - ownWidth
    const isMeasured = width > 0 && ownWidth > 0
    return {
      opacity: visibleWhen === 1 ? isActive.get() : 1 - isActive.get(),
      transform: [
        {
          translateX: isMeasured
            ? interpolate(x.get(), [ownWidth / 2, width - ownWidth / 2], [0, room], 'clamp')
            : 0,
        },
        { translateY: interpolate(isActive.get(), [0, 1], [RISE, 0]) },
      ],
    }
  })
}

/** The value above the handle, where the finger doesn't hide it. */
export const SliderTooltip = () => {
  const { formattedLabel } = useSliderContext()
  const { layout, onLayout } = useLayout()
  const { background, text, shadow } = TOOLTIP[useTheme()]
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      onLayout={onLayout}
      style={[
        styles.tooltip,
        { bottom: layout.height + 12, backgroundColor: background, boxShadow: `0 2px 4px ${shadow}` },
        useFollowingStyle(layout.width, 1),
      ]}
    >
      <LiveValueText text={formattedLabel} type="plex/14/medium" color={text} />
    </Animated.View>
  )
}

/** The value below the track while the slider rests. */
export const SliderLabel = () => {
  const { formattedLabel } = useSliderContext()
  const { layout, onLayout } = useLayout()
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      onLayout={onLayout}
      style={[styles.label, useFollowingStyle(layout.width, 0)]}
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
  label: { position: 'absolute', left: 0, bottom: 2, pointerEvents: 'none' },
})
