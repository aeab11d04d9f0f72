import { useEffect } from 'react'
import { Animated, Easing, useAnimatedValue, type ViewProps } from 'react-native'

export type FadeInViewProps = ViewProps & {
  /** Decided once, when the view comes. */
  isFading: boolean
  duration: number
}

/** Its opacity moves outside the script engine. */
export const FadeInView = ({ isFading, duration, style, ...props }: FadeInViewProps) => {
  const opacity = useAnimatedValue(isFading ? 0 : 1)
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      duration,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: true,
    }).start()
  }, [opacity, duration])
  return <Animated.View {...props} style={[style, { opacity }]} />
}
