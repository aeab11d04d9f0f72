import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View, type AccessibilityProps } from 'react-native'
import { ButtonBlur } from '../button/ButtonBlur'
import { useZimButtonColors, type ButtonEmphasis } from '../button/colors'
import type { ButtonSize } from '../button/sizes'
import { useSpacingStyle } from '../hooks'
import { ICON_SIZE } from '../icons/core/constants'
import type { IconComponent } from '../icons/core/createIconComponent'
import { ALIGN_SELF_MAP, type AlignSelf } from '../layout/alignment'
import { getAccessibilityProps, type SpacingProps } from '../styleUtils'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { Touchable, type TouchableProps } from '../touchable'
import { getTouchMargin } from '../touchable/touchArea'
import { useZimIconButtonColors, useZimIconButtonSizes, type IconButtonTone } from './styles'

export type IconButtonProps = AccessibilityProps &
  SpacingProps &
  Pick<TouchableProps, 'onPress' | 'hitSlop' | 'testID'> & {
    icon: IconComponent
    /** Without emphasis the icon stands alone, in the size of the button. */
    emphasis?: ButtonEmphasis
    tone?: IconButtonTone
    size?: ButtonSize
    loading?: boolean
    disabled?: boolean
    alignSelf?: AlignSelf
    /** For a button that floats over content. */
    zimHasBlurBackground?: boolean
  }

/** The colours and the measures of the surface, where there is one, and of the icon on it. */
const useLook = (emphasis: ButtonEmphasis, tone: IconButtonTone, size: ButtonSize) => {
  const theme = useTheme()
  const { color: bareColor, activeColor } = useZimIconButtonColors(tone)
  const surface = useZimButtonColors({ emphasis, tone })
  const { iconSize, ...box } = useZimIconButtonSizes(size)
  if (emphasis === 'none') return { iconSize, iconColor: bareColor, activeIconColor: activeColor }

  const isLitUp = tone === 'neutral' && emphasis !== 'high' && theme === 'dark'
  return {
    iconSize: ICON_SIZE.sm,
    iconColor: surface.textColor,
    activeIconColor: isLitUp ? color.grey[50] : surface.textColor,
    activeBackgroundColor: surface.activeBackgroundColor,
    blurColor: emphasis === 'high' ? undefined : surface.androidAbsoluteBackgroundColor,
    box: { ...box, backgroundColor: surface.backgroundColor },
  }
}

export const IconButton = ({
  icon: Icon,
  emphasis = 'high',
  tone = 'primary',
  size = 'xl',
  loading = false,
  disabled = false,
  onPress,
  alignSelf,
  hitSlop,
  zimHasBlurBackground,
  testID,
  ...props
}: IconButtonProps) => {
  const [isPressed, setIsPressed] = useState(false)
  const { spacingStyle, restProps } = useSpacingStyle(props)
  const look = useLook(emphasis, tone, size)
  const touchMargin = hitSlop || (emphasis === 'none' ? 4 : 0)
  const height = look.iconSize + 2 * (look.box?.padding ?? 0)

  return (
    <Touchable
      accessible
      accessibilityRole="button"
      accessibilityState={{ busy: loading, disabled }}
      {...getAccessibilityProps(restProps)}
      testID={testID}
      onPress={onPress}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      disabled={disabled || loading}
      hitSlop={touchMargin}
      hitSlopVertical={hitSlop || Math.max(touchMargin, getTouchMargin(height))}
      activeOpacity={1}
      activeScale={0.98}
      activeBackgroundColor={look.activeBackgroundColor}
      style={[
        styles.button,
        look.box,
        alignSelf && { alignSelf: ALIGN_SELF_MAP[alignSelf] },
        disabled && styles.disabled,
        spacingStyle,
      ]}
    >
      {zimHasBlurBackground && look.blurColor && (
        <ButtonBlur color={look.blurColor} borderRadius={look.box.borderRadius} />
      )}
      {loading && <ActivityIndicator aria-hidden color={look.iconColor} style={styles.spinner} />}
      <View style={loading && styles.hidden}>
        <Icon.foundational size={look.iconSize} color={isPressed ? look.activeIconColor : look.iconColor} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  spinner: { position: 'absolute', inset: 0 },
  hidden: { opacity: 0 },
})
