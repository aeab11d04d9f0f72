import type { ViewProps } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import type { LiveNumber } from './liveNumber'

export type LiveStyle = { opacity?: number; translateY?: number; paddingBottom?: number }

export type LiveViewProps = ViewProps & {
  /** 0 while there is none. */
  value?: LiveNumber
  /** Runs with every frame: it has to be a worklet and always give the same keys. */
  toStyle: (value: number) => LiveStyle
}

/** A view whose style follows a number without a render. */
export const LiveView = ({ value, toStyle, style, ...props }: LiveViewProps) => {
  const liveStyle = useAnimatedStyle(() => {
    const { translateY, ...rest } = toStyle(value ? value.get() : 0)
    return translateY === undefined ? rest : { ...rest, transform: [{ translateY }] }
  })
  return <Animated.View {...props} style={[style, liveStyle]} />
}
