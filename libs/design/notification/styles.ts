import { useTheme, type Themed } from '../theme'
import { color } from '../tokens/colors'

export type NotificationTone = 'primary' | 'neutral' | 'positive' | 'negative' | 'warning' | 'info'

interface ToneColors {
  background: string
  active: string
  text: Themed<string>
  title: Themed<string>
}

const { grey, purple, green, red, yellow, blue } = color

const PURPLE: ToneColors = {
  background: purple['opacity-16'],
  active: purple['opacity-24'],
  text: { light: purple[700], dark: purple[300] },
  title: { light: purple[800], dark: purple[50] },
}

const COLORS: Record<NotificationTone, ToneColors> = {
  primary: PURPLE,
  info: PURPLE,
  neutral: {
    background: grey['opacity-16'],
    active: grey['opacity-24'],
    text: { light: grey[700], dark: grey[400] },
    title: { light: grey[1200], dark: grey[50] },
  },
  positive: {
    background: green['opacity-16'],
    active: green['opacity-24'],
    text: { light: green[600], dark: green[200] },
    title: { light: green[800], dark: green[100] },
  },
  negative: {
    background: red['opacity-16'],
    active: red['opacity-24'],
    text: { light: red[600], dark: red[300] },
    title: { light: red[800], dark: red[200] },
  },
  warning: {
    background: yellow['opacity-16'],
    active: yellow['opacity-24'],
    text: { light: yellow[600], dark: yellow[200] },
    title: { light: yellow[800], dark: yellow[100] },
  },
}

/** Lies under a notification that has to hide what is behind it. */
export const ANDROID_ABSOLUTE_BACKGROUND_COLOR_MAP: Record<NotificationTone, Themed<string>> = {
  primary: { light: '#deddf4', dark: grey[1000] },
  neutral: { light: grey[100], dark: grey[1000] },
  positive: { light: green[50], dark: green[900] },
  negative: { light: red[50], dark: red[900] },
  warning: { light: yellow[50], dark: yellow[900] },
  info: { light: blue[50], dark: blue[900] },
}

export const useNotificationStyles = (tone: NotificationTone) => {
  const theme = useTheme()
  const { background, active, text, title } = COLORS[tone]
  return {
    iconSize: 'md',
    backgroundColor: background,
    activeBackgroundColor: active,
    textColor: text[theme],
    titleColor: title[theme],
    textType: 'plex/14/regular',
    boldTextType: 'plex/14/medium',
    linkType: 'plex/14/medium',
    titleType: 'plex/14/medium',
    buttonEmphasis: tone === 'primary' ? 'high' : 'medium',
    buttonSpacingTop: 4,
    buttonSpacingBetween: 4,
    androidAbsoluteBackgroundColor: ANDROID_ABSOLUTE_BACKGROUND_COLOR_MAP[tone][theme],
  } as const
}
