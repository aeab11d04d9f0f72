import { StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native'

const toPoints = (...candidates: (ViewStyle['padding'] | DimensionValue)[]) => {
  const padding = candidates.find(candidate => candidate !== undefined && candidate !== null)
  return typeof padding === 'number' ? padding : 0
}

/** The content style of a scroll container with the paddings that it has itself, in points. */
export const readContentStyle = (style?: StyleProp<ViewStyle>) => {
  const contentStyle = StyleSheet.flatten(style) ?? {}
  const { padding, paddingVertical, paddingTop, paddingBottom } = contentStyle
  return {
    contentStyle,
    ownTop: toPoints(paddingTop, paddingVertical, padding),
    ownBottom: toPoints(paddingBottom, paddingVertical, padding),
  }
}
