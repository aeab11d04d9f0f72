export { Text, type TextProps } from './Text'
export { FoundationText, type FoundationTextProps } from './FoundationText'
export { TEXT_TONE_MAP, useTextStyle, type TextTone, type TextType } from './tones'
