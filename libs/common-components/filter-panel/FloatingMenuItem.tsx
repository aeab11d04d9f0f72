/*
 * Draws a pressable row of an icon and a one-line text, and hands the caller's own `action` value
 * back on a press. Tone, theme and press state together choose one colour that the icon and the
 * text share. The press state is kept here just for that colour, while Touchable is told the scale
 * and background of a press.
 */
import { useState } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { FoundationText } from '@veltra/design/text/FoundationText'
import { useTheme } from '@veltra/design/theme'
import { Touchable } from '@veltra/design/touchable'

const { borderRadius, color, spacing } = Foundation
const { green, grey, red, yellow } = color

/**
 * Each tone has a colour for both themes. The keys are also the allowed values of `tone`, so a
 * tone added here is accepted at once.
 */
const CONTENT_COLORS = {
  primary: { light: grey[700], dark: grey[100] },
  neutral: { light: grey[700], dark: grey[500] },
  positive: { light: green[500], dark: green[200] },
  negative: { light: red[500], dark: red[300] },
  warning: { light: yellow[600], dark: yellow[200] },
}
const PRESSED_CONTENT = { light: grey[1200], dark: grey[50] }
const PRESSED_BACKGROUND = { light: grey['opacity-8'], dark: grey['opacity-16'] }

const ICON_SIZE = 20

export type FloatingMenuItemProps<MenuAction> = {
  /** Tells `onPress` which item of the menu it was. */
  action: MenuAction
  text: string
  iconLeft: IconComponent
  onPress: (action: MenuAction) => void
  tone?: keyof typeof CONTENT_COLORS
  /**
   * Matters only with the neutral tone, where 'low' and 'none' change the content colour during a
   * press.
   */
  emphasis?: 'high' | 'medium' | 'low' | 'none'
  disabled?: boolean
  iconContainerStyle?: StyleProp<ViewStyle>
}

/** One action of an action sheet. */
export const FloatingMenuItem = <MenuAction,>({
  action,
  text,
  iconLeft: Icon,
  onPress,
  tone = 'primary',
  emphasis = 'low',
  disabled = false,
  iconContainerStyle,
}: FloatingMenuItemProps<MenuAction>) => {
  const theme = useTheme()
  const [isPressed, setIsPressed] = useState(false)
  // A neutral item with emphasis 'low' in the light theme goes from grey[700] to grey[1200] while
  // pressed. With 'high', or with the default tone 'primary', it keeps its colour, and only the
  // background and scale show the press.
  const lightsUp = tone === 'neutral' && (emphasis === 'low' || emphasis === 'none')
  const contentColor = (isPressed && lightsUp ? PRESSED_CONTENT : CONTENT_COLORS[tone])[theme]

  return (
    <Touchable
      accessible
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={() => onPress(action)}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      activeOpacity={1}
      activeScale={0.98}
      activeBackgroundColor={PRESSED_BACKGROUND[theme]}
      style={[styles.item, disabled && styles.disabled]}
    >
      <View style={[styles.icon, iconContainerStyle]}>
        <Icon.foundational size={ICON_SIZE} color={contentColor} />
      </View>
      <View style={styles.label}>
        <FoundationText type="plex/14/medium" color={contentColor} numberOfLines={1} textAlign="left">
          {text}
        </FoundationText>
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing[5],
    paddingVertical: spacing[4],
    borderRadius: borderRadius[5],
    backgroundColor: color.transparent,
  },
  disabled: { opacity: 0.4 },
  icon: { marginEnd: spacing[6] },
  label: { flexShrink: 1, marginVertical: -1 },
})
