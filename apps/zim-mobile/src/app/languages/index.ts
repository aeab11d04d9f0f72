/**
 * The texts of all features in the other languages, one file each. English texts stand in the features themselves.
 * Only the language in use is loaded.
 */
export const editionLanguages = {
  fr: { translation: () => import('./fr.json') },
  es: { translation: () => import('./es.json') },
  it: { translation: () => import('./it.json') },
  pt: { translation: () => import('./pt.json') },
  de: { translation: () => import('./de.json') },
  nl: { translation: () => import('./nl.json') },
  ru: { translation: () => import('./ru.json') },
  uk: { translation: () => import('./uk.json') },
  fil: { translation: () => import('./fil.json') },
  tr: { translation: () => import('./tr.json') },
  zh: { translation: () => import('./zh.json') },
  vi: { translation: () => import('./vi.json') },
}
