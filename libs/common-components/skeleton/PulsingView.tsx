import { Animated, Easing, type ViewProps } from 'react-native'

const PERIOD_IN_MS = 1600

/** One pulse for the whole app, so that all skeletons on a screen breathe together. */
const skeletonLoaderProgress = new Animated.Value(1)

const fadeTo = (toValue: number) =>
  Animated.timing(skeletonLoaderProgress, {
    toValue,
    duration: PERIOD_IN_MS / 2,
    easing: Easing.inOut(Easing.ease),
    useNativeDriver: true,
  })
Animated.loop(Animated.sequence([fadeTo(0.4), fadeTo(1)])).start()

/** Its opacity moves outside the script engine. */
export const PulsingView = ({ style, ...props }: ViewProps) => (
  <Animated.View {...props} style={[style, { opacity: skeletonLoaderProgress }]} />
)
