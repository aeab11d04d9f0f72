import { Text as HostText } from 'react-native'
import { getFoundationalComponent } from '../Foundation'
import { Text, type TextProps } from '../text'
import { TYPE_MAP, type TextType } from '../text/tones'
import { useTextStyle, type TextDuoTone } from './useTextStyle'

const RawText = getFoundationalComponent(Text)

export type ZimTextDuoProps = Omit<TextProps, 'children' | 'color' | 'tone' | 'type'> & {
  /** As a rule an amount. */
  primaryText?: string
  /** As a rule its unit, in a quieter colour. */
  secondaryText?: string
  tone?: TextDuoTone
  type?: TextType
  /** Of the second text, where it is smaller than the first. */
  secondaryType?: TextType
  /** Gives the second text the colour of the first. */
  useSameColor?: boolean
}

/** Two texts that read and wrap as one. */
export const ZimTextDuo = ({
  primaryText,
  secondaryText,
  tone = 'primary',
  type = 'label1',
  secondaryType = type,
  useSameColor = false,
  ...props
}: ZimTextDuoProps) => {
  const { foundationType, primaryTextColor, secondaryTextColor, letterSpacing } = useTextStyle({ tone, type })
  return (
    <RawText {...props} type={foundationType}>
      <RawText type={foundationType} color={primaryTextColor}>
        {primaryText}
      </RawText>
      <HostText style={{ letterSpacing }}> </HostText>
      <RawText type={TYPE_MAP[secondaryType]} color={useSameColor ? primaryTextColor : secondaryTextColor}>
        {secondaryText}
      </RawText>
    </RawText>
  )
}
