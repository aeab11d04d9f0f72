/*
 * Holds the colours of the field types and draws the filled box that uses them. The colour table
 * is also the source of the `InputType` union, which other components use to pick matching text,
 * label and icon colours. An error replaces the box's colours but not those of its text.
 */
import { View, type ViewProps, type ViewStyle } from 'react-native'
import { layout, styledComponent, type PaletteKey } from '@veltra/design/palette'

const { SPACING } = layout

/**
 * The values are keys of the palette, not colours, so a field can follow the theme.
 */
type Colors = Record<'text' | 'label' | 'background' | 'border', PaletteKey>

const PRIMARY: Colors = {
  text: 'inputTextPrimary',
  // `inputLabelPrimary` is hard to read on the dark background.
  label: 'brandText',
  background: 'inputBackgroundPrimary',
  border: 'inputBorderPrimary',
}

/**
 * `satisfies` checks each entry and still keeps the exact names for `InputType`. A new entry here
 * becomes a new type, and `ICON_COLORS` then fails to compile until it has one too.
 */
export const INPUT_COLORS = {
  primary: PRIMARY,
  secondary: {
    text: 'inputTextSecondary',
    label: 'inputLabelSecondary',
    background: 'inputBackgroundSecondary',
    border: 'inputBorderSecondary',
  },
  tertiary: {
    text: 'inputTextTertiary',
    label: 'inputLabelTertiary',
    background: 'inputBackgroundTertiary',
    border: 'inputBorderTertiary',
  },
  positive: {
    text: 'inputTextPositive',
    label: 'inputLabelPositive',
    background: 'inputBackgroundPositive',
    border: 'inputBorderPositive',
  },
  disabled: { ...PRIMARY, text: 'inputTextDisabled', label: 'inputLabelDisabled' },
} satisfies Record<string, Colors>

export type InputType = keyof typeof INPUT_COLORS

/**
 * Has only the two keys the box needs; text and label colours still come from the type.
 */
const ERROR = { background: 'inputErrorBackground', border: 'inputErrorBorder' } satisfies Partial<Colors>

/**
 * A radius left undefined becomes 8, so `Input` can pass its own optional ones straight on. The
 * bottom corners get no radius.
 */
export type InputContainerProps = ViewProps & {
  type?: InputType
  hasError?: boolean
  borderTopLeftRadius?: number
  borderTopRightRadius?: number
  paddingVertical?: number
  paddingRight?: number
  marginBottom?: number
  justifyContent?: ViewStyle['justifyContent']
}

/** The filled box of a field. */
export const InputContainer = styledComponent<ViewProps, InputContainerProps>(
  View,
  ({
    type = 'primary',
    hasError = false,
    borderTopLeftRadius = 8,
    borderTopRightRadius = 8,
    paddingVertical = 3 * SPACING,
    paddingRight = 8 * SPACING,
    marginBottom = 0,
    justifyContent,
  }) => {
    // The error wins over the type, `disabled` included.
    const { background, border } = hasError ? ERROR : INPUT_COLORS[type]
    return {
      flexDirection: 'row',
      alignItems: 'flex-start',
      overflow: 'hidden',
      borderBottomWidth: 1,
      borderBottomColor: border,
      backgroundColor: background,
      borderTopLeftRadius,
      borderTopRightRadius,
      paddingVertical,
      paddingRight,
      marginBottom,
      justifyContent,
    }
  },
)
