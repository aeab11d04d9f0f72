import { useTranslation } from 'react-i18next'
import { toFontFamily } from '@veltra/design/fonts'
import { Foundation } from '@veltra/design/Foundation'
import { useTheme } from '@veltra/design/theme'
import {
  ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK,
  ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { DialogHost, type DialogTheme } from '@veltra/platform/DialogHost'

const { color, typography } = Foundation
const fontFamily = toFontFamily(typography.plex[16].medium.fontFamily)

const THEMES: Record<'light' | 'dark', DialogTheme> = {
  light: {
    fontFamily,
    backdrop: color.black['opacity-56'],
    surface: ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT,
    title: color.grey[1200],
    message: color.grey[700],
    buttons: {
      primary: { background: color.purple[500], text: color.white.pure },
      secondary: { background: color.grey[100], text: color.grey[1200] },
      destructive: { background: color.red[500], text: color.white.pure },
    },
  },
  dark: {
    fontFamily,
    backdrop: color.black['opacity-56'],
    surface: ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK,
    title: color.grey[50],
    message: color.grey[400],
    buttons: {
      primary: { background: color.purple[500], text: color.white.pure },
      secondary: { background: color.grey[900], text: color.grey[50] },
      destructive: { background: color.red[500], text: color.white.pure },
    },
  },
}

export const Dialogs = () => {
  const { t } = useTranslation()
  return <DialogHost theme={THEMES[useTheme()]} ok={t('Shared.ok')} />
}
