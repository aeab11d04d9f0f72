/*
 * Draws a line as the bottom border of a View, whose colour `styledComponent` looks up in the
 * palette.
 */
import { View, type ViewProps, type ViewStyle } from 'react-native'
import { layout, styledComponent, type PaletteKey } from '@veltra/design/palette'

export type DividerProps = ViewProps &
  Pick<
    ViewStyle,
    | 'marginHorizontal'
    | 'marginVertical'
    | 'marginLeft'
    | 'marginRight'
    | 'marginTop'
    | 'marginBottom'
    | 'width'
  > & {
    /** A key of the palette. */
    color?: PaletteKey
  }

/**
 * The sides are inset unless told otherwise, so a line from edge to edge needs
 * `marginHorizontal={0}`. `marginLeft` or `marginRight` wins over it on its own side.
 */
export const Divider = styledComponent<ViewProps, DividerProps>(
  View,
  ({
    color = 'dividerPrimary',
    marginHorizontal = 8 * layout.SPACING,
    marginVertical,
    marginLeft,
    marginRight,
    marginTop,
    marginBottom,
    width,
  }) => ({
    borderBottomWidth: 1,
    borderBottomColor: color,
    marginHorizontal,
    marginVertical,
    marginLeft,
    marginRight,
    marginTop,
    marginBottom,
    width,
  }),
)
