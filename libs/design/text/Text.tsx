import { createComponentWithFoundation } from '../Foundation'
import { FoundationText, type FoundationTextProps } from './FoundationText'
import { useTextStyle, type TextTone, type TextType } from './tones'

export type TextProps = Omit<FoundationTextProps, 'type'> & { type?: TextType; tone?: TextTone }

const ZimText = ({ type = 'label1', tone = 'primary', ...props }: TextProps) => {
  const { color, foundationType } = useTextStyle({ tone, type })
  return <FoundationText color={color} type={foundationType} {...props} />
}

export const Text = createComponentWithFoundation(ZimText, FoundationText)
