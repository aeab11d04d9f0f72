import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import auth from '../../features/auth/texts/en.json'
import markets from '../../features/markets/texts/en.json'
import tracking from '../../features/tracking/texts/en.json'
import app from '../texts/en.json'

/** The edition's English texts, one line a feature. */
export const zimTranslations = { en: { translation: mergeTexts(app, auth, markets, tracking) } }

/** The other languages, one table each for the whole edition. */
export const zimTranslationLoaders = {
  fr: { translation: () => import('./languages/fr.json') },
  es: { translation: () => import('./languages/es.json') },
  it: { translation: () => import('./languages/it.json') },
  pt: { translation: () => import('./languages/pt.json') },
  de: { translation: () => import('./languages/de.json') },
  nl: { translation: () => import('./languages/nl.json') },
  ru: { translation: () => import('./languages/ru.json') },
  uk: { translation: () => import('./languages/uk.json') },
  fil: { translation: () => import('./languages/fil.json') },
  tr: { translation: () => import('./languages/tr.json') },
  zh: { translation: () => import('./languages/zh.json') },
  vi: { translation: () => import('./languages/vi.json') },
}
