/*
 * Draws a hairline in a grey that suits the theme and ties its opacity to the live scroll
 * position: unseen at 0, half visible at 4 points, solid from 8 on.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import type { LiveNumber } from '@veltra/platform/liveNumber'
import { LiveView } from '@veltra/platform/liveView'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { fadeInWithScroll } from './scrollMotion'

const COLORS = { light: color.grey[200], dark: color.grey[900] }

/** The line between a header and the content that has scrolled under it. */
export const ScrollDivider = ({
  scrollPosition,
  style,
}: {
  scrollPosition: LiveNumber
  /**
   * Applied last, so it can override the line's height and colour.
   */
  style?: StyleProp<ViewStyle>
}) => (
  <LiveView
    value={scrollPosition}
    toStyle={fadeInWithScroll}
    style={[styles.line, { backgroundColor: COLORS[useTheme()] }, style]}
  />
)

const styles = StyleSheet.create({ line: { height: StyleSheet.hairlineWidth } })
