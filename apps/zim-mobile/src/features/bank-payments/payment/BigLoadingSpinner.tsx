import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { Foundation } from '@veltra/design/Foundation'
import { useTheme } from '@veltra/design/theme'

const { grey, purple } = Foundation.color
const COLORS = {
  light: { borderColor: grey[200], borderLeftColor: purple[500] },
  dark: { borderColor: grey[1100], borderLeftColor: purple[400] },
}

const TURN = { duration: 1000, easing: Easing.linear }
/** By then nobody watches any more. */
const MOST_TURNS = 200

/** A ring that turns around what stands in its middle. */
export const BigLoadingSpinner = ({ diameter }: { diameter: number }) => {
  const angle = useSharedValue(0)
  useEffect(() => {
    angle.set(withRepeat(withTiming(360, TURN), MOST_TURNS))
    return () => cancelAnimation(angle)
  }, [angle])
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }))
  const size = { width: diameter, height: diameter, borderRadius: diameter / 2 }
  return <Animated.View style={[styles.ring, size, COLORS[useTheme()], turned]} />
}

const styles = StyleSheet.create({ ring: { borderWidth: 4 } })
