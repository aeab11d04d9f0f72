/*
 * Draws a text from a raw type token and colour, and is the base on which the themed text is
 * built. Spacing props are split off first, and what remains goes to the platform's text, with its
 * press handler wrapped. The look, the type and the spacing are then joined in that order, so that
 * a later one wins.
 */
import type { ReactNode, Ref } from 'react'
import { Text, type TextProps, type TextStyle } from 'react-native'
import { isAndroid } from '@veltra/platform/os'
import { unlessCaught } from '@veltra/platform/tapShield'
import { useSpacingStyle } from '../hooks'
import { ALIGN_SELF_MAP, type AlignSelf } from '../layout/alignment'
import { memoizeStyle } from '../memoizeStyle'
import type { SpacingProps } from '../styleUtils'
import type { TypeToken } from '../tokens/typography'
import { cutInMiddle } from './cutInMiddle'
import { useLinkLine } from './linkLine'
import { useTypeStyle } from './useTypeStyle'

/**
 * The look comes as single props, since `style` itself is not accepted.
 */
type LookProps = Pick<
  TextStyle,
  'textAlign' | 'textDecorationLine' | 'textDecorationStyle' | 'textDecorationColor'
> & { color?: string; alignSelf?: AlignSelf }

export type FoundationTextProps = Omit<TextProps, 'style'> &
  SpacingProps &
  LookProps & { type?: TypeToken; children?: ReactNode; ref?: Ref<Text> }

/**
 * Leaves out what isn't given, so that a text within another one keeps the colour and lines it
 * inherits. A decoration colour counts only together with a line.
 */
const getTextStyle = memoizeStyle(
  ({
    color,
    alignSelf,
    textAlign,
    textDecorationLine,
    textDecorationStyle,
    textDecorationColor,
  }: LookProps): TextStyle => ({
    // Browsers would take it for the place of a text within another one.
    ...(isAndroid && { includeFontPadding: false, textAlignVertical: 'center' }),
    ...(alignSelf && { alignSelf: ALIGN_SELF_MAP[alignSelf] }),
    ...(color && { color }),
    ...(textAlign && { textAlign }),
    ...(textDecorationLine && { textDecorationLine, textDecorationColor }),
    ...(textDecorationStyle && { textDecorationStyle }),
  }),
)

/**
 * The role "text" is just a default, as the caller's props follow it. The wrapped handler has to
 * come after them, or the bare one would replace it.
 */
export const FoundationText = ({
  type,
  color,
  alignSelf,
  textAlign,
  textDecorationLine,
  textDecorationStyle,
  textDecorationColor = color,
  ...props
}: FoundationTextProps) => {
  const { spacingStyle, restProps } = useSpacingStyle(props)
  // Used only where no line is given: 'none' is a value too, and keeps this underline away.
  const linkLine = useLinkLine(props)
  return (
    <Text
      accessibilityRole="text"
      {...restProps}
      onPress={unlessCaught(restProps.onPress)}
      style={[
        getTextStyle({
          color,
          alignSelf,
          textAlign,
          textDecorationLine: textDecorationLine ?? linkLine,
          textDecorationStyle,
          textDecorationColor,
        }),
        useTypeStyle(type),
        spacingStyle,
      ]}
    >
      {cutInMiddle(restProps)}
    </Text>
  )
}
