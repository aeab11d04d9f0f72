import { moduleManager } from '@veltra/framework/moduleManager'
import en from './en.json'

/** What goes wrong, in words that help. */
moduleManager.defineModule('api', () => ({
  translations: { en: { shared: en } },
  translationLoaders: {
    fr: { shared: () => import('./fr.json') },
    es: { shared: () => import('./es.json') },
    it: { shared: () => import('./it.json') },
    pt: { shared: () => import('./pt.json') },
    de: { shared: () => import('./de.json') },
    nl: { shared: () => import('./nl.json') },
  },
}))
