import { TEXT_TONE_MAP, TYPE_MAP, type TextType } from '../text/tones'
import { useTheme, type Themed } from '../theme'
import { color } from '../tokens/colors'

const { green } = color

const SECONDARY_COLORS = {
  primary: TEXT_TONE_MAP.neutral,
  neutral: TEXT_TONE_MAP.neutral,
  positive: { light: green[400], dark: green[200] },
  negative: TEXT_TONE_MAP.negative,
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
