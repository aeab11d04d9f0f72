/*
 * Fills a box with a base colour and lays a second one over it that pulses through ProgressView,
 * both taken as one pair from COLOR_SETS. The box has no size of its own, so callers give one
 * through style, which comes last and wins.
 */
import { memo } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useTheme } from '@veltra/design/theme'
import { addTestID } from '../legacy/addTestID'
import { COLOR_SETS, type ColorSet } from './colorSets'
import { ProgressView } from './ProgressView'

export type LoadingBackgroundProps = {
  /** The theme's own without it. */
  colorSet?: ColorSet
  /** Takes the theme's own in any case. */
  forceThemeOverride?: boolean
  opacity?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}

export const LoadingBackground = memo(
  ({
    colorSet,
    forceThemeOverride = false,
    opacity = 1,
    style,
    testID = 'loadingBrick',
  }: LoadingBackgroundProps) => {
    const theme = useTheme()
    const [base, pulse] = COLOR_SETS[(!forceThemeOverride && colorSet) || theme]
    return (
      <View style={[{ opacity }, styles.clipped, style]} testID={addTestID(testID)}>
        <View style={[StyleSheet.absoluteFill, { backgroundColor: base }]} />
        <ProgressView style={[StyleSheet.absoluteFill, { backgroundColor: pulse }]} />
      </View>
    )
  },
)

/**
 * The two fills are plain rectangles, so a borderRadius in style rounds them only because the box
 * clips.
 */
const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } })
