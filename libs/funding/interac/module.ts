import { moduleManager } from '@veltra/framework/moduleManager'
import { interacReducer } from './reducer'
import en from './texts/en.json'

const interacLanguages = {
  fr: { shared: () => import('./texts/fr.json') },
  de: { shared: () => import('./texts/de.json') },
  es: { shared: () => import('./texts/es.json') },
  it: { shared: () => import('./texts/it.json') },
  nl: { shared: () => import('./texts/nl.json') },
  pt: { shared: () => import('./texts/pt.json') },
}

/** Canadian dollars by e-mail, both ways. */
export const interacModuleConfig = moduleManager.defineModule('interac', () => ({
  reducers: { interac: interacReducer },
  laterEffects: async () => (await import('./effects')).interacEffects,
  translations: { en: { shared: en } },
  translationLoaders: interacLanguages,
}))
