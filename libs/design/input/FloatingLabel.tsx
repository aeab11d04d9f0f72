/*
 * Moves a label between a resting and a raised place by one shared value that runs from 0 to 1.
 * The parent calls `setRaised` through the ref, which starts a timed change, and the animated
 * style follows it without a React render.
 */
import { useImperativeHandle } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { useTypeStyle } from '../hooks'
import { useTheme } from '../theme'
import { LABEL_COLOR, LABEL_DURATION, toLabelPlaces, type FloatingLabelProps } from './labelPlaces'

const MOTION = { duration: LABEL_DURATION, easing: Easing.inOut(Easing.quad) }

/** The label that makes room for the text. The field tells it to screen readers itself. */
export const FloatingLabel = ({ ref, children, isRaisedAtFirst, ...sizes }: FloatingLabelProps) => {
  // Starts at the end place, so nothing moves on the first paint. Later changes of
  // `isRaisedAtFirst` have no effect.
  const progress = useSharedValue(Number(isRaisedAtFirst))
  useImperativeHandle(ref, () => ({
    setRaised: isRaised => progress.set(withTiming(Number(isRaised), MOTION)),
  }))
  const places = toLabelPlaces(sizes)
  const liveStyle = useAnimatedStyle(() => {
    // `places` has to hold the resting place first and the raised one second, to match 0 and 1.
    const between = (key: 'fontSize' | 'lineHeight' | 'top') =>
      interpolate(
        progress.get(),
        [0, 1],
        places.map(place => place[key]),
      )
    return { fontSize: between('fontSize'), lineHeight: between('lineHeight'), top: between('top') }
  })
  return (
    <Animated.Text
      numberOfLines={1}
      accessible={false}
      importantForAccessibility="no"
      style={[useTypeStyle('plex/14/regular'), styles.label, { color: LABEL_COLOR[useTheme()] }, liveStyle]}
    >
      {children}
    </Animated.Text>
  )
}

const styles = StyleSheet.create({
  label: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
})
