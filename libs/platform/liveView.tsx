import type { ViewProps } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import type { LiveNumber } from './liveNumber'

export type LiveStyle =
  | { opacity: number }
  | { paddingBottom: number }
  | { scale: number }
  | { translateY: number }
  | { width: `${number}%` }

export type LiveViewProps = ViewProps & {
  /** 0 while there is none. */
  value?: LiveNumber
  /** Runs with every frame, so it has to be a worklet. */
  toStyle: (value: number) => LiveStyle
}

/** A view whose style follows a number without a render. */
export const LiveView = ({ value, toStyle, style, ...props }: LiveViewProps) => {
  const liveStyle = useAnimatedStyle(() => {
    const next = toStyle(value ? value.get() : 0)
    if ('translateY' in next) return { transform: [{ translateY: next.translateY }] }
    return 'scale' in next ? { transform: [{ scale: next.scale }] } : next
  })
  return <Animated.View {...props} style={[style, liveStyle]} />
}
