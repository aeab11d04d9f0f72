import type { PaletteKey } from '@veltra/design/palette'

type Name = 'Primary' | 'Secondary' | 'Tertiary' | 'Quaternary' | 'Positive' | 'Negative'

type ButtonType = {
  backgroundColor: PaletteKey
  activeBackgroundColor: PaletteKey
  backgroundColorDisabled?: PaletteKey
  borderColor: PaletteKey
  textColor: PaletteKey
  hasBorder: boolean
}

const keysOf = (name: Name, hasBorder = false): ButtonType => ({
  backgroundColor: `buttonBackground${name}`,
  activeBackgroundColor: `buttonActiveBackground${name}`,
  borderColor: `buttonBorder${name}`,
  textColor: `buttonText${name}`,
  hasBorder,
})

export type ButtonTypeName = Uncapitalize<Name>

/** The keys of the palette that each type of button takes its colours from. */
export const BUTTON_TYPES: Record<ButtonTypeName, ButtonType> = {
  primary: keysOf('Primary'),
  secondary: keysOf('Secondary', true),
  tertiary: keysOf('Tertiary', true),
  quaternary: keysOf('Quaternary'),
  positive: {
    ...keysOf('Positive'),
    // Its own text stays white on the dark palette, whose green is pale.
    textColor: 'buttonTextPrimary',
    backgroundColorDisabled: 'buttonPositiveBackgroundDisabled',
  },
  negative: { ...keysOf('Negative'), backgroundColorDisabled: 'buttonNegativeBackgroundDisabled' },
}
