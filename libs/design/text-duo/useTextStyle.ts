import { TEXT_TONE_MAP, TYPE_MAP, type TextType } from '../text/tones'
import { useTheme, type Themed } from '../theme'
import { color } from '../tokens/colors'

const { green, grey, red } = color

const SECONDARY_COLORS = {
  primary: { light: grey[600], dark: grey[500] },
  neutral: { light: grey[600], dark: grey[600] },
  positive: { light: green[300], dark: green[400] },
  negative: { light: red[300], dark: red[500] },
} satisfies Record<string, Themed<string>>

export type TextDuoTone = keyof typeof SECONDARY_COLORS

/** Of the space between the texts, which would look too wide in large types. */
const GAP_LETTER_SPACING: Partial<Record<TextType, number>> = {
  heading1: -6,
  heading2: -4,
  heading3: -3,
  heading4: -2,
  heading5: -1,
  label1: -1,
  // Its space is as narrow as that of the other labels: only the figures have one width.
  labelMono1: -1,
}

export const useTextStyle = ({ tone, type }: { tone: TextDuoTone; type: TextType }) => {
  const theme = useTheme()
  return {
    foundationType: TYPE_MAP[type],
    primaryTextColor: TEXT_TONE_MAP[tone][theme],
    secondaryTextColor: SECONDARY_COLORS[tone][theme],
    letterSpacing: GAP_LETTER_SPACING[type] ?? 0,
  }
}
