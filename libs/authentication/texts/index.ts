import en from './en.json'

export const authLanguages = {
  translations: { en: { shared: en } },
  translationLoaders: {
    fr: { shared: () => import('./fr.json') },
    es: { shared: () => import('./es.json') },
    it: { shared: () => import('./it.json') },
    pt: { shared: () => import('./pt.json') },
    de: { shared: () => import('./de.json') },
    nl: { shared: () => import('./nl.json') },
  },
}
