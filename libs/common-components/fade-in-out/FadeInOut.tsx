/*
 * Fades its children by animating an opacity towards 1 or 0 when `visible` changes. useLingering
 * runs for the same duration, so children to be unmounted leave only after the fade.
 */
import { useEffect, type ReactNode } from 'react'
import { Animated, useAnimatedValue, type StyleProp, type ViewStyle } from 'react-native'
import { useLingering } from './useLingering'

export type FadeInOutProps = {
  visible: boolean
  /** In milliseconds. */
  duration?: number
  /** Removes the children once they have faded out. */
  unmountWhenHidden?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export const FadeInOut = ({
  visible,
  duration = 150,
  unmountWhenHidden = false,
  style,
  children,
}: FadeInOutProps) => {
  // Starts at its end value, so nothing fades on the first render.
  const opacity = useAnimatedValue(visible ? 1 : 0)
  const isThere = useLingering(visible, duration)
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: visible ? 1 : 0,
      duration,
      useNativeDriver: true,
    }).start()
  }, [opacity, visible, duration])
  // Touches and screen readers are cut off as soon as the fade-out starts, not when it ends.
  return (
    <Animated.View
      style={[style, { opacity }]}
      pointerEvents={visible ? 'auto' : 'none'}
      aria-hidden={!visible}
    >
      {(isThere || !unmountWhenHidden) && children}
    </Animated.View>
  )
}
