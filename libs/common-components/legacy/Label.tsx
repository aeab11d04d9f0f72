/*
 * Renders text in a palette colour and a named typography, and derives a test id from the text
 * when the caller gives none.
 */
import type { Ref } from 'react'
import { Text, type TextProps, type TextStyle } from 'react-native'
import { Typography, useThemeContext, type PaletteKey } from '@veltra/design/palette'
import { addTestID } from './addTestID'

export type LabelProps = TextProps & {
  ref?: Ref<Text>
  type?: keyof typeof Typography
  /** A key of the palette. */
  color?: PaletteKey
  align?: TextStyle['textAlign']
}

/**
 * 42 gives "42", but 0 and an empty string give no id, and neither do mixed children, which React
 * passes as an array.
 */
const toTestName = (children: LabelProps['children']) =>
  (typeof children === 'string' || typeof children === 'number') && children ? String(children) : undefined

/** The text of components that take their colours from the palettes. */
export const Label = ({
  type = 'body1',
  color = 'textPrimary',
  align,
  style,
  testID,
  children,
  ...props
}: LabelProps) => {
  const { theme } = useThemeContext()
  // Later entries win, so `style` can replace the colour, the typography and the alignment.
  return (
    <Text
      {...props}
      style={[{ color: theme[color] }, Typography[type], { textAlign: align }, style]}
      testID={addTestID(testID ?? toTestName(children))}
    >
      {children}
    </Text>
  )
}
