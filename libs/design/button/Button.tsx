/*
 * Draws a button from two lookups, colours by emphasis and tone, and sizes by direction, size and
 * emphasis. An outer view carries the spacing, the corners and the place among its siblings, while
 * the touchable inside carries the background, the padding and the presses. Whether a finger is
 * down is the one piece of state; it recolours the text and icons, while the touchable itself
 * changes the background. Loading and disabled both stop presses but look different: the first
 * swaps the content for a spinner, the second dims the button.
 */
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View, type AccessibilityProps } from 'react-native'
import { PressShield } from '@veltra/platform/PressShield'
import { getFoundationalComponent } from '../Foundation'
import { useSpacingStyle, useTypeStyle } from '../hooks'
import { ICON_SIZE, type IconSize } from '../icons/core/constants'
import type { IconComponent } from '../icons/core/createIconComponent'
import { ALIGN_SELF_MAP, type AlignSelf } from '../layout'
import { getAccessibilityProps, type SpacingProps } from '../styleUtils'
import { Text } from '../text'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { Touchable, type TouchableProps } from '../touchable'
import { getTouchMargin } from '../touchable/touchArea'
import { ButtonBlur } from './ButtonBlur'
import { useZimButtonColors, type ButtonEmphasis, type ButtonTone } from './colors'
import { useZimButtonSizes, type ButtonDirection, type ButtonSize } from './sizes'

export type ButtonProps = AccessibilityProps &
  SpacingProps &
  Pick<TouchableProps, 'onPress' | 'onLongPress' | 'hitSlop' | 'testID'> & {
    text?: string
    emphasis?: ButtonEmphasis
    tone?: ButtonTone
    size?: ButtonSize
    direction?: ButtonDirection
    iconLeft?: IconComponent
    iconStart?: IconComponent
    iconRight?: IconComponent
    iconEnd?: IconComponent
    loading?: boolean
    disabled?: boolean
    fullWidth?: boolean
    alignSelf?: AlignSelf
    zimHasBlurBackground?: boolean
    /** Moves money, opens an account or turns something on: a press counts only once that could be read. */
    isBinding?: boolean
  }

/**
 * Takes its colour as a plain string, which the button needs for colours that come from its own
 * table and change with a press.
 */
const RawText = getFoundationalComponent(Text)

/**
 * Text colours for a pressed neutral button of medium or low emphasis.
 */
const PRESSED_NEUTRAL = { light: color.grey[1200], dark: color.grey[50] }

/**
 * The start and end icons have to be destructured before the left and right ones, whose defaults
 * they are. Where both are given, iconLeft wins over iconStart and iconRight over iconEnd.
 */
export const Button = ({
  text,
  onPress,
  onLongPress,
  emphasis = 'high',
  tone = 'primary',
  size = 'xl',
  direction = 'horizontal',
  iconStart,
  iconLeft = iconStart,
  iconEnd,
  iconRight = iconEnd,
  loading = false,
  disabled = false,
  fullWidth,
  alignSelf,
  hitSlop,
  zimHasBlurBackground,
  isBinding = false,
  testID,
  ...props
}: ButtonProps) => {
  const theme = useTheme()
  const [isPressed, setIsPressed] = useState(false)
  const { spacingStyle, restProps } = useSpacingStyle(props)
  const colors = useZimButtonColors({ emphasis, tone })
  const sizes = useZimButtonSizes(direction, size, emphasis)
  // Needed to know the height before layout, for the touch margin below.
  const { lineHeight = 0 } = useTypeStyle(sizes.textType)
  const { borderRadius, paddingHorizontal, paddingVertical = 0, textMargin = 0 } = sizes
  // The text margin counts on both sides, like the padding, and may be negative. A horizontal sm
  // button has a padding of 6 and no text margin, so its height is the line height plus 12.
  // Text-only sizes set neither, which leaves the bare line height.
  const height = lineHeight + 2 * (paddingVertical + textMargin)

  const isTextOnly = emphasis === 'none'
  // Text-only buttons show no background, so their active colour goes to the text instead. A
  // neutral button of medium emphasis in the light theme goes from grey 700 to grey 1200; tones
  // outside these two cases keep their text colour when pressed.
  const pressedColor = isTextOnly
    ? colors.activeBackgroundColor
    : tone === 'neutral' && emphasis !== 'high'
      ? PRESSED_NEUTRAL[theme]
      : colors.textColor
  const contentColor = isPressed ? pressedColor : colors.textColor

  // One element for two places, of which at most one is used: beside the touchable when disabled,
  // inside it otherwise.
  const blur = <ButtonBlur color={colors.androidAbsoluteBackgroundColor} borderRadius={borderRadius} />
  // An enabled button of high emphasis covers what lies behind it and needs no backdrop. Once
  // disabled it is dimmed and lets the content through, so there the backdrop doesn't depend on
  // the emphasis.
  const isTranslucent = emphasis === 'medium' || emphasis === 'low'

  // The accessibility props of the caller are spread after the defaults, so that a label of theirs
  // replaces the text. While loading, the content stays in the layout at zero opacity and the
  // spinner lies over it, so the button keeps its width. A hitSlop from the caller also takes the
  // place of the computed vertical margin.
  return (
    <View
      style={[
        { borderRadius, alignSelf: alignSelf && ALIGN_SELF_MAP[alignSelf] },
        fullWidth && styles.fullWidth,
        spacingStyle,
      ]}
    >
      {/* Beside the touchable, so that its dimming doesn't fade the backdrop. */}
      {zimHasBlurBackground && disabled && blur}
      <Touchable
        accessible
        accessibilityRole="button"
        accessibilityLabel={text}
        accessibilityState={{ busy: loading, disabled }}
        {...getAccessibilityProps(restProps)}
        testID={testID}
        onPress={onPress}
        onLongPress={onLongPress}
        onPressIn={() => setIsPressed(true)}
        onPressOut={() => setIsPressed(false)}
        disabled={disabled || loading}
        hitSlop={hitSlop}
        hitSlopVertical={hitSlop ?? getTouchMargin(height)}
        activeOpacity={1}
        activeScale={0.98}
        activeBackgroundColor={isTextOnly ? undefined : colors.activeBackgroundColor}
        style={[
          styles.touchable,
          { backgroundColor: colors.backgroundColor, borderRadius, paddingHorizontal, paddingVertical },
          disabled && styles.disabled,
        ]}
      >
        {zimHasBlurBackground && !disabled && isTranslucent && blur}
        {loading && <ActivityIndicator aria-hidden color={colors.textColor} style={styles.spinner} />}
        <View
          style={[
            styles.content,
            direction === 'horizontal' && styles.horizontal,
            !!text && { gap: sizes.iconMargin },
            loading && styles.hidden,
          ]}
        >
          <ButtonIcon icon={iconLeft} size={sizes.iconSize} color={contentColor} />
          {!!text && (
            <View
              style={[
                styles.label,
                !isTextOnly && !iconLeft && !iconRight && styles.alone,
                { marginVertical: textMargin },
              ]}
            >
              <RawText type={sizes.textType} color={contentColor} textAlign="center" numberOfLines={1}>
                {text}
              </RawText>
            </View>
          )}
          <ButtonIcon icon={iconRight} size={sizes.iconSize} color={contentColor} />
        </View>
      </Touchable>
      {isBinding && <PressShield />}
    </View>
  )
}

/**
 * Without an icon this yields undefined, for which React draws nothing.
 */
const ButtonIcon = ({ icon, size, color }: { icon?: IconComponent; size: IconSize; color: string }) =>
  icon && <icon.foundational size={ICON_SIZE[size]} color={color} />

/**
 * The label may shrink and the content is no wider than the button, so a long text is cut to its
 * one line rather than pushing the icons out.
 */
const styles = StyleSheet.create({
  fullWidth: { flex: 1 },
  touchable: { alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  spinner: { position: 'absolute', inset: 0 },
  content: { alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
  horizontal: { flexDirection: 'row' },
  label: { flexShrink: 1 },
  // A long word reaches a little into the padding before it is cut.
  alone: { marginHorizontal: -2 },
  hidden: { opacity: 0 },
})
