import type { ViewProps } from 'react-native'
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated'

export type ResizingViewProps = ViewProps & { height: number }

const RESIZE = { duration: 200, easing: Easing.out(Easing.cubic) }

/** A view that grows and shrinks to its new height. */
export const ResizingView = ({ height, style, ...props }: ResizingViewProps) => {
  const heightStyle = useAnimatedStyle(() => ({ height: withTiming(height, RESIZE) }))
  return <Animated.View {...props} style={[style, heightStyle]} />
}
