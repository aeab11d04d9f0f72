import { useEffect, type ReactNode } from 'react'
import { Animated, useAnimatedValue, type StyleProp, type ViewStyle } from 'react-native'
import { FADE_DURATION_IN_MS, useLingering } from './useLingering'

export type FadeInOutProps = {
  visible: boolean
  /** Removes the children once they have faded out. */
  unmountWhenHidden?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export const FadeInOut = ({ visible, unmountWhenHidden = false, style, children }: FadeInOutProps) => {
  const opacity = useAnimatedValue(visible ? 1 : 0)
  const isThere = useLingering(visible)
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: visible ? 1 : 0,
      duration: FADE_DURATION_IN_MS,
      useNativeDriver: true,
    }).start()
  }, [opacity, visible])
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
