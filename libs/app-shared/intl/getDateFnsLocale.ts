import type { Locale } from 'date-fns'
import { de } from 'date-fns/locale/de'
import { enUS } from 'date-fns/locale/en-US'
import { es } from 'date-fns/locale/es'
import { fr } from 'date-fns/locale/fr'
import { it } from 'date-fns/locale/it'
import { nl } from 'date-fns/locale/nl'
import { ptBR } from 'date-fns/locale/pt-BR'
import { ru } from 'date-fns/locale/ru'
import { tr } from 'date-fns/locale/tr'
import { uk } from 'date-fns/locale/uk'
import { vi } from 'date-fns/locale/vi'
import { zhCN } from 'date-fns/locale/zh-CN'
import i18next from 'i18next'
import { fil } from './filipino'

const LOCALES: Readonly<Record<string, Locale>> = {
  de,
  es,
  fil,
  fr,
  it,
  nl,
  pt: ptBR,
  ru,
  tr,
  uk,
  vi,
  zh: zhCN,
}

/**
 * How the date library words a time span in a language, or in that of the app. A big module: import it from screens that
 * load on demand.
 */
export const getDateFnsLocale = (language = i18next.resolvedLanguage ?? 'en') => LOCALES[language] ?? enUS
