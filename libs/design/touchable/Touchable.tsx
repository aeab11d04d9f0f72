import { memo, use } from 'react'
import { StyleSheet, View, type ColorValue, type ViewProps } from 'react-native'
import type { AndroidHaptic, IosHaptic } from '@veltra/platform/haptics'
import { isAndroid } from '@veltra/platform/os'
import { useSpacingStyle } from '../hooks'
import { processGradient, type SpacingProps } from '../styleUtils'
import { FaceContext } from './FaceContext'
import type { VeltraTouchableProps } from './pressStyle'
import { VeltraTouchable } from './VeltraTouchable'

type NativeProps = Omit<
  VeltraTouchableProps,
  'background' | 'inactiveOpacity' | 'feedback' | 'feedbackIntensity' | 'rippleBackgroundAndroid'
>

export type TouchableProps = Partial<NativeProps> &
  SpacingProps & {
    /** Extends the touch area on both axes; `hitSlopHorizontal` and `hitSlopVertical` win on theirs. */
    hitSlop?: number
    /** Shows only over a style that has a background colour itself. */
    activeBackgroundColor?: string
    feedbackIos?: IosHaptic
    feedbackIosIntensity?: number
    feedbackAndroid?: AndroidHaptic
    androidRipple?: boolean
    androidRippleBorderless?: boolean
    androidRippleColor?: string
  }

const toBackground = (color: ColorValue, activeColor?: string) => {
  const activeGradient = processGradient(activeColor)
  return {
    backgroundGradient: processGradient(color),
    activeBackgroundColor: activeGradient ? undefined : activeColor,
    activeBackgroundGradient: activeGradient,
  }
}

/** Keeps its name, by which screen readers call the larger touchable. */
const TouchableFace = ({ style, children, accessibilityLabel, testID, onLayout }: ViewProps) => (
  <View style={style} accessibilityLabel={accessibilityLabel} testID={testID} onLayout={onLayout}>
    {children}
  </View>
)

export const Touchable = memo(
  ({
    style,
    activeOpacity = 0.2,
    hitSlop = 0,
    hitSlopHorizontal = hitSlop,
    hitSlopVertical = hitSlop,
    disabled = false,
    activeBackgroundColor,
    feedbackIos,
    feedbackIosIntensity = 1,
    feedbackAndroid,
    androidRipple = false,
    androidRippleBorderless = false,
    androidRippleColor = activeBackgroundColor,
    ...props
  }: TouchableProps) => {
    const { spacingStyle, restProps } = useSpacingStyle(props)
    const { backgroundColor, opacity, borderRadius } = StyleSheet.flatten(style) ?? {}
    const isFace = use(FaceContext) && !restProps.onPress
    if (isFace) return <TouchableFace {...restProps} style={[style, spacingStyle]} />
    return (
      <VeltraTouchable
        {...restProps}
        style={[style, spacingStyle]}
        activeOpacity={activeOpacity}
        // A style of opacity 0 hides only the start of a fade.
        inactiveOpacity={opacity === 0 ? 1 : undefined}
        background={backgroundColor ? toBackground(backgroundColor, activeBackgroundColor) : undefined}
        disabled={disabled}
        hitSlopHorizontal={hitSlopHorizontal}
        hitSlopVertical={hitSlopVertical}
        feedback={feedbackIos || feedbackAndroid ? { ios: feedbackIos, android: feedbackAndroid } : undefined}
        feedbackIntensity={feedbackIosIntensity || undefined}
        rippleBackgroundAndroid={
          isAndroid && androidRipple && androidRippleColor
            ? {
                color: androidRippleColor,
                borderless: androidRippleBorderless,
                borderRadius: androidRippleBorderless ? undefined : borderRadius,
              }
            : undefined
        }
      />
    )
  },
)
