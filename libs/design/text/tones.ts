/*
 * Maps the names that screens use for types and tones to type tokens and to a colour for each
 * theme. The hook joins the two maps, and the name types are derived from their keys, so a new
 * entry is available at once.
 */
import { color } from '../tokens/colors'
import { useTheme, type Themed } from '../theme'
import type { TypeToken } from '../tokens/typography'

const { green, grey, purple, red, yellow } = color

/**
 * A name that starts with "heading" also makes the text a header for screen readers.
 */
export const TYPE_MAP = {
  heading1: 'plex/36/medium',
  heading2: 'plex/28/medium',
  heading3: 'plex/24/medium',
  heading4: 'plex/20/medium',
  heading5: 'plex/16/medium',
  label1: 'plex/14/medium',
  label2: 'plex/12/semiboldCaps',
  label3: 'plex/12/medium',
  label4: 'plex/10/semiboldCaps',
  labelMono1: 'plex/14/mediumMono',
  labelMono2: 'plex/12/mediumMono',
  body1: 'plex/16/regular',
  body2: 'plex/14/regular',
  caption1: 'plex/12/regular',
  caption2: 'plex/12/regular',
} as const satisfies Record<string, TypeToken>

export type TextType = keyof typeof TYPE_MAP

/**
 * A test holds each tone to a contrast of 4.5 and reads the colours as '#rrggbb', so translucent
 * ones don't fit here.
 */
export const TEXT_TONE_MAP = {
  primary: { light: grey[1200], dark: grey[50] },
  neutral: { light: grey[700], dark: grey[500] },
  // As quiet as can still be read on cards.
  dimmed: { light: grey[700], dark: grey[500] },
  positive: { light: green[500], dark: green[200] },
  negative: { light: red[500], dark: red[300] },
  warning: { light: yellow[400], dark: yellow[200] },
  brand: { light: purple[500], dark: purple[400] },
  inverted: { light: grey[1200], dark: grey[50] },
  info: { light: grey[1200], dark: grey[50] },
  disabled: { light: grey[1200], dark: grey[50] },
} satisfies Record<string, Themed<string>>

export type TextTone = keyof typeof TEXT_TONE_MAP

/**
 * In the dark theme, 'positive' with 'body2' gives '#38db91' and 'plex/14/regular'.
 */
export const useTextStyle = ({ tone, type }: { tone: TextTone; type: TextType }) => ({
  color: TEXT_TONE_MAP[tone][useTheme()],
  foundationType: TYPE_MAP[type],
})
