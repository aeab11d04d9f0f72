import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import overview from '../details/overview/texts/en.json'
import details from '../details/texts/en.json'
import home from '../home/texts/en.json'
import search from '../search/texts/en.json'
import shared from './en.json'

export const texts = {
  en: mergeTexts(shared, home, search, details, overview),
  fr: () => import('./fr.json'),
  es: () => import('./es.json'),
  it: () => import('./it.json'),
  pt: () => import('./pt.json'),
  de: () => import('./de.json'),
  nl: () => import('./nl.json'),
  ru: () => import('./ru.json'),
  uk: () => import('./uk.json'),
  fil: () => import('./fil.json'),
  tr: () => import('./tr.json'),
  zh: () => import('./zh.json'),
  vi: () => import('./vi.json'),
}
