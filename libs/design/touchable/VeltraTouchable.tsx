import { triggerHaptic, type IosHaptic } from '@veltra/platform/haptics'
import { Pressable } from '@veltra/platform/Pressable'
import { getPressStyle, type VeltraTouchableProps } from './pressStyle'

const IMPACTS: readonly IosHaptic[] = ['impactLight', 'impactMedium', 'impactHeavy']

/** Phones have fixed strengths of an impact: a lower intensity plays a weaker one. */
const soften = (haptic: IosHaptic | undefined, intensity = 1) =>
  haptic && (IMPACTS[Math.round(IMPACTS.indexOf(haptic) * intensity)] ?? haptic)

export const VeltraTouchable = (props: VeltraTouchableProps) => {
  const {
    style,
    onPress,
    hitSlopHorizontal,
    hitSlopVertical,
    feedback,
    feedbackIntensity,
    rippleBackgroundAndroid: ripple,
    holdsControls,
    ...viewProps
  } = props
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      accessible={!holdsControls}
      {...viewProps}
      onPress={event => {
        if (feedback) triggerHaptic([soften(feedback.ios, feedbackIntensity), feedback.android])
        onPress?.(event)
      }}
      hitSlop={{
        left: hitSlopHorizontal,
        right: hitSlopHorizontal,
        top: hitSlopVertical,
        bottom: hitSlopVertical,
      }}
      android_ripple={ripple && { color: ripple.color, borderless: ripple.borderless, foreground: true }}
      style={({ pressed }) => {
        const press = getPressStyle(props, pressed)
        return [
          style,
          press.style,
          { experimental_backgroundImage: press.gradient },
          // A ripple keeps to the corners only of a view that clips.
          ripple?.borderRadius !== undefined && { overflow: 'hidden' },
        ]
      }}
    />
  )
}
