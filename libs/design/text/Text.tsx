import { createComponentWithFoundation } from '../Foundation'
import { FoundationText, type FoundationTextProps } from './FoundationText'
import { useTextStyle, type TextTone, type TextType } from './tones'

export type TextProps = Omit<FoundationTextProps, 'type'> & { type?: TextType; tone?: TextTone }

/** For screen readers. Each screen has titles of one level alone, however large they are. */
const HEADING = { accessibilityRole: 'header', 'aria-level': 1 } as const
/** A part of the screen, whose name looks like any other text. */
const SECTION = { 'aria-level': 2 } as const

const ZimText = ({ type = 'label1', tone = 'primary', ...props }: TextProps) => {
  const { color, foundationType } = useTextStyle({ tone, type })
  const isSection = props.accessibilityRole === 'header' || props.role === 'heading'
  const meaning = type.startsWith('heading') ? HEADING : isSection && SECTION
  return <FoundationText {...meaning} color={color} type={foundationType} {...props} />
}

export const Text = createComponentWithFoundation(ZimText, FoundationText)
