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
  /** It holds buttons or fields of its own. Screen readers then find its own press as another button beside them. */
  holdsControls?: boolean
  activeOpacity: number
  /** Given only where it isn't the style's own. */
  inactiveOpacity?: number
  activeScale?: number
  background?: {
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

/** What a touchable lays over its own style while pressed and, where that style can't say it, at rest. */
export const getPressStyle = (
  { activeOpacity, inactiveOpacity, activeScale, background }: VeltraTouchableProps,
  isPressed: boolean,
): { style?: ViewStyle; gradient?: string } => {
  if (!isPressed)
    return {
      style: inactiveOpacity === undefined ? undefined : { opacity: inactiveOpacity },
      gradient: background?.backgroundGradient,
    }
  const { backgroundGradient, activeBackgroundColor, activeBackgroundGradient } = background ?? {}
  return {
    style: {
      opacity: activeOpacity,
      ...(activeScale !== undefined && { transform: [{ scale: activeScale }] }),
      ...(activeBackgroundColor !== undefined && { backgroundColor: activeBackgroundColor }),
    },
    gradient: activeBackgroundGradient ?? (activeBackgroundColor ? undefined : backgroundGradient),
  }
}
