import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { ResizingViewProps } from './resizingView'

export type { ResizingViewProps } from './resizingView'

/** A view that grows and shrinks to its new height. */
export const ResizingView = ({ height, style, ...props }: ResizingViewProps) => (
  <View {...props} style={[style, styles.resizing, { height }]} />
)

const styles = StyleSheet.create({
  resizing: {
    transitionProperty: 'height',
    transitionDuration: '200ms',
    transitionTimingFunction: 'cubic-bezier(0.33, 1, 0.68, 1)',
  } as ViewStyle,
})
