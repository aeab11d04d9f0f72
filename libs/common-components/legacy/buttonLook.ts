/*
 * Works out how a button looks and how much room it keeps, apart from rendering it.
 * `useButtonLook` picks palette keys by type, state and override. It resolves those of the box and
 * of the pressed state to colours, but leaves the label's colour a key, because `Label` looks that
 * up itself. `toMargins` is a plain function and needs no theme.
 */
import { layout, useThemeContext, type PaletteKey } from '@veltra/design/palette'
import { sizeSelect } from '@veltra/platform/sizeSelect'
import { BUTTON_TYPES, type ButtonTypeName } from './buttonTypes'
import type { LabelProps } from './Label'

/** The room around the button, in points. A side wins over its axis, the axis over `space`. */
export type ButtonSpace = {
  space?: number
  spaceHorizontal?: number
  spaceVertical?: number
  spaceLeft?: number
  spaceRight?: number
  spaceTop?: number
  spaceBottom?: number
}

/** The colours are keys of the palette, which take the place of those of the type. */
export type ButtonLook = {
  type?: ButtonTypeName
  disabled?: boolean
  small?: boolean
  rounded?: boolean
  borderColorOverride?: PaletteKey
  backgroundColorOverride?: PaletteKey
  activeBackgroundColorOverride?: PaletteKey
  disabledBackgroundColorOverride?: PaletteKey
  textColorOverride?: PaletteKey
  disabledTextColorOverride?: PaletteKey
  borderWidthOverride?: number
  borderRadiusOverride?: number
  textTypeOverride?: LabelProps['type']
}

/**
 * Each default reads a parameter named before it, so their order matters. `{ space: 4, spaceTop: 0
 * }` gives 0 at the top and 4 elsewhere, as a zero counts as given.
 */
export const toMargins = ({
  space = 8,
  spaceHorizontal = space,
  spaceVertical = space,
  spaceLeft = spaceHorizontal,
  spaceRight = spaceHorizontal,
  spaceTop = spaceVertical,
  spaceBottom = spaceVertical,
}: ButtonSpace) => ({
  marginLeft: spaceLeft,
  marginRight: spaceRight,
  marginTop: spaceTop,
  marginBottom: spaceBottom,
})

export const useButtonLook = ({
  type = 'primary',
  disabled,
  small,
  rounded,
  borderColorOverride,
  backgroundColorOverride,
  activeBackgroundColorOverride,
  disabledBackgroundColorOverride,
  textColorOverride,
  disabledTextColorOverride = 'buttonTextDisabled',
  borderWidthOverride,
  borderRadiusOverride,
  textTypeOverride,
}: ButtonLook) => {
  const { theme } = useThemeContext()
  const keys = BUTTON_TYPES[type]
  // While disabled, `backgroundColorOverride` is ignored. A disabled "positive" button takes its
  // own key from `BUTTON_TYPES`, and "primary", which has none, falls back to the shared one.
  const background = disabled
    ? (disabledBackgroundColorOverride ?? keys.backgroundColorDisabled ?? 'buttonBackgroundDisabled')
    : (backgroundColorOverride ?? keys.backgroundColor)
  // A disabled border has one fixed key, whatever the type or the override.
  const border = disabled ? 'buttonBackgroundDisabled' : (borderColorOverride ?? keys.borderColor)
  // `??` lets an override of 0 remove the border or the rounding. A radius of 50 is more than half
  // the height of 56, so `rounded` gives half-circle ends. `as const` keeps the names literal, as
  // the props of `Label` require.
  return {
    box: {
      height: small ? sizeSelect(44, 36) : 56,
      backgroundColor: theme[background],
      borderColor: theme[border],
      borderWidth: borderWidthOverride ?? (keys.hasBorder ? 1 : 0),
      borderRadius: borderRadiusOverride ?? (rounded ? 50 : layout.BORDER_RADIUS),
    },
    activeBackgroundColor: theme[activeBackgroundColorOverride ?? keys.activeBackgroundColor],
    label: {
      type: textTypeOverride ?? (small ? 'caption4' : 'body3'),
      color: disabled ? disabledTextColorOverride : (textColorOverride ?? keys.textColor),
    },
  } as const
}
