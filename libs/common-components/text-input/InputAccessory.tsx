/*
 * Draws the end of a field as exactly one of a spinner, a password's eye, an icon or nothing, in
 * that order of precedence. It holds no state: the field passes in whether the password is hidden,
 * and a press on the eye only calls back. The result is positioned absolutely, so the field must
 * keep room for it.
 */
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { layout, useThemeContext, type PaletteKey, type SvgIconName } from '@veltra/design/palette'
import { Touchable } from '@veltra/design/touchable'
import { buildConfig } from '@veltra/framework/buildConfig'
import { Icon } from '../legacy'
import type { InputType } from './InputContainer'

/**
 * Used while there is no error; with one, the icon is `negative` for each type.
 */
const ICON_COLORS: Record<InputType, PaletteKey> = {
  primary: 'brandText',
  secondary: 'brandText',
  tertiary: 'brandText',
  positive: 'positive',
  disabled: 'inputLabelDisabled',
}

type InputAccessoryProps = {
  type: InputType
  hasError: boolean
  isLoading: boolean
  /** Given for a password. */
  isPasswordHidden?: boolean
  onPasswordToggle: () => void
  icon?: SvgIconName
  /**
   * Not called for a password, whose press goes to `onPasswordToggle`.
   */
  onIconPress?: () => void
  /**
   * What a screen reader says for `icon`. The eye brings its own translated label.
   */
  iconLabel?: string
}

/** What stands at the end of a field: the eye of a password, an icon, or a spinner in place of either. */
export const InputAccessory = ({
  type,
  hasError,
  isLoading,
  isPasswordHidden,
  onPasswordToggle,
  icon,
  onIconPress,
  iconLabel,
}: InputAccessoryProps) => {
  const { t } = useTranslation()
  const { theme } = useThemeContext()

  // Stands after the hooks, since their number may not differ between renders.
  if (isLoading) {
    return (
      <View style={styles.accessory}>
        <ActivityIndicator
          accessibilityLabel={t('Shared.loading')}
          color={theme.primary}
          testID={buildConfig.E2E_MODE ? 'loading' : undefined}
        />
      </View>
    )
  }

  // False means a password that is shown, so the test is for undefined and not for a falsy value.
  const isPassword = isPasswordHidden !== undefined
  const name = isPassword ? (isPasswordHidden ? 'InvestPrivacyOn' : 'InvestPrivacyOff') : icon
  // A password always has a name by now, so this ends only a field without an icon.
  if (!name) return null
  // Names what a press will do, not the present state: a hidden password offers to show it.
  const passwordLabel = isPasswordHidden ? t('Inputs.showPassword') : t('Inputs.hidePassword')
  return (
    <Touchable
      onPress={isPassword ? onPasswordToggle : onIconPress}
      activeOpacity={type === 'disabled' ? 1 : undefined}
      accessibilityRole="button"
      accessibilityLabel={isPassword ? passwordLabel : iconLabel}
      hitSlopVertical={16}
      hitSlopHorizontal={12}
      style={styles.accessory}
      testID={buildConfig.E2E_MODE ? 'right icon' : undefined}
    >
      <Icon name={name} color={hasError ? 'negative' : ICON_COLORS[type]} />
    </Touchable>
  )
}

/**
 * `top` and `bottom` of 0 stretch the area over the whole box, and `justifyContent` then centres
 * the icon in it.
 */
const styles = StyleSheet.create({
  accessory: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 3 * layout.SPACING,
    paddingHorizontal: layout.SPACING,
    justifyContent: 'center',
    outlineOffset: -2,
  },
})
