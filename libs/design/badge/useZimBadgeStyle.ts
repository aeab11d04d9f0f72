/*
 * Looks up the colours and measures of a badge for the current theme. The tone picks an entry of
 * LOOKS, the emphasis picks its strong or faint background, and the theme picks the light or dark
 * string; the size alone decides the measures. The tables are built once when the module loads, so
 * a call computes nothing, but it reads the theme through a hook and has to follow React's rules
 * for hooks.
 */
import { useTheme, type Themed } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import type { TypeToken } from '../tokens/typography'

export type BadgeTone = 'primary' | 'neutral' | 'positive' | 'warning' | 'negative' | 'info' | 'new'
export type BadgeEmphasis = 'high' | 'low'
export type BadgeSize = 'sm' | 'md' | 'lg'

const { green, grey, purple, red, white, yellow } = color

/**
 * Gives a colour that doesn't change between themes the same shape as one that does, so that the
 * lookup by theme needs no special case.
 */
const same = (value: string): Themed<string> => ({ light: value, dark: value })

/**
 * The keys high and low have to match BadgeEmphasis, which indexes them. High has no text colour
 * here, because its text is white for each tone.
 */
type Look = { high: Themed<string>; low: Themed<string>; lowText: Themed<string> }

const PRIMARY: Look = {
  high: same(purple[500]),
  low: same(purple['opacity-16']),
  lowText: { light: purple[500], dark: purple[300] },
}

/**
 * Three tones share the PRIMARY object, so a change to it shows in all of them. To set one apart,
 * give it an entry of its own.
 */
const LOOKS: Record<BadgeTone, Look> = {
  primary: PRIMARY,
  info: PRIMARY,
  new: PRIMARY,
  neutral: {
    high: { light: grey[500], dark: grey[600] },
    low: { light: grey['opacity-12'], dark: grey['opacity-16'] },
    lowText: { light: grey[700], dark: grey[500] },
  },
  positive: {
    high: same(green[300]),
    low: same(green['opacity-16']),
    lowText: { light: green[600], dark: green[200] },
  },
  warning: {
    high: same(yellow[300]),
    low: { light: yellow['opacity-24'], dark: yellow['opacity-16'] },
    lowText: { light: yellow[700], dark: yellow[200] },
  },
  negative: {
    high: same(red[400]),
    low: same(red['opacity-16']),
    lowText: { light: red[500], dark: red[300] },
  },
}

type Metrics = {
  paddingHorizontal: number
  paddingVertical: number
  borderRadius: number
  textType: TypeToken
}

const METRICS: Record<BadgeSize, Metrics> = {
  sm: {
    paddingHorizontal: spacing[2],
    paddingVertical: spacing[1],
    borderRadius: borderRadius[3],
    textType: 'plex/10/regular',
  },
  md: {
    paddingHorizontal: spacing[3],
    paddingVertical: spacing[2],
    borderRadius: borderRadius[4],
    textType: 'plex/12/regular',
  },
  lg: {
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
    borderRadius: borderRadius[5],
    textType: 'plex/14/regular',
  },
}

export type BadgeLook = { emphasis: BadgeEmphasis; tone: BadgeTone; size: BadgeSize }

/**
 * For example, a low, neutral, md badge in the dark theme gets the grey opacity-16 background,
 * grey 500 text and the 12 point type.
 */
export const useZimBadgeStyle = ({ emphasis, tone, size }: BadgeLook) => {
  const theme = useTheme()
  const look = LOOKS[tone]
  return {
    ...METRICS[size],
    backgroundColor: look[emphasis][theme],
    textColor: emphasis === 'high' ? white.pure : look.lowText[theme],
  }
}
