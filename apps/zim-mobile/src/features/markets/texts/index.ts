import en from './en.json'

export const texts = {
  en,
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
