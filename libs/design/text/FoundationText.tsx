import type { ReactNode, Ref } from 'react'
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native'
import { useSpacingStyle } from '../hooks'
import { ALIGN_SELF_MAP, type AlignSelf } from '../layout/alignment'
import type { SpacingProps } from '../styleUtils'
import type { TypeToken } from '../tokens/typography'
import { useTypeStyle } from './useTypeStyle'

export type FoundationTextProps = Omit<TextProps, 'style'> &
  Pick<TextStyle, 'textAlign' | 'textDecorationLine' | 'textDecorationStyle' | 'textDecorationColor'> &
  SpacingProps & {
    type?: TypeToken
    color?: string
    alignSelf?: AlignSelf
    children?: ReactNode
    ref?: Ref<Text>
  }

const styles = StyleSheet.create({
  base: { includeFontPadding: false, textAlignVertical: 'center' },
})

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
  const typeStyle = useTypeStyle(type)
  return (
    <Text
      accessibilityRole="text"
      {...restProps}
      style={[
        styles.base,
        {
          alignSelf: alignSelf && ALIGN_SELF_MAP[alignSelf],
          color,
          textAlign,
          textDecorationLine,
          textDecorationStyle,
          textDecorationColor,
        },
        typeStyle,
        spacingStyle,
      ]}
    />
  )
}
