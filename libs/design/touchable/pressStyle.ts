import type { Ref } from 'react'
import type { ColorValue, GestureResponderEvent, StyleProp, View, ViewProps, ViewStyle } from 'react-native'
import type { AndroidHaptic, IosHaptic } from '@veltra/platform/haptics'

type PressHandler = (event: GestureResponderEvent) => void

export type VeltraTouchableProps = Omit<ViewProps, 'style' | 'hitSlop'> & {
  ref?: Ref<View>
  style?: StyleProp<ViewStyle>
  onPress?: PressHandler
  onPressIn?: PressHandler
  onPressOut?: PressHandler
  onLongPress?: PressHandler
  disabled: boolean
  activeOpacity: number
  inactiveOpacity: number
  activeScale?: number
  background?: {
    backgroundColor?: ColorValue
    backgroundGradient?: string
    activeBackgroundColor?: ColorValue
    activeBackgroundGradient?: string
  }
  hitSlopHorizontal: number
  hitSlopVertical: number
  feedback?: { ios?: IosHaptic; android?: AndroidHaptic }
  feedbackIntensity?: number
  rippleBackgroundAndroid?: {
    color: ColorValue
    borderless: boolean
    borderRadius?: ViewStyle['borderRadius']
  }
}

/** How a touchable looks at rest or while pressed, over its own style. */
export const getPressStyle = (
  { activeOpacity, inactiveOpacity, activeScale, background }: VeltraTouchableProps,
  isPressed: boolean,
) => {
  const { backgroundColor, backgroundGradient, activeBackgroundColor, activeBackgroundGradient } =
    background ?? {}
  const isActive = isPressed && (activeBackgroundColor || activeBackgroundGradient)
  const style: ViewStyle = { opacity: isPressed ? activeOpacity : inactiveOpacity }
  if (isPressed && activeScale !== undefined) style.transform = [{ scale: activeScale }]
  if (background) style.backgroundColor = isActive ? activeBackgroundColor : backgroundColor
  return { style, gradient: isActive ? activeBackgroundGradient : backgroundGradient }
}
