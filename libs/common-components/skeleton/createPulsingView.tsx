import { Animated, Easing, type ViewProps } from 'react-native'

export type Pulse = {
  /** Opacities. */
  from: number
  to: number
  /** There and back. */
  periodInMs: number
  isEased?: boolean
}

/** All views of one pulse breathe together. Their opacity moves outside the script engine. */
export const createPulsingView = ({ from, to, periodInMs, isEased = false }: Pulse) => {
  const opacity = new Animated.Value(from)
  const fadeTo = (toValue: number) =>
    Animated.timing(opacity, {
      toValue,
      duration: periodInMs / 2,
      easing: isEased ? Easing.inOut(Easing.ease) : Easing.linear,
      useNativeDriver: true,
    })
  Animated.loop(Animated.sequence([fadeTo(to), fadeTo(from)])).start()

  return ({ style, ...props }: ViewProps) => <Animated.View {...props} style={[style, { opacity }]} />
}
