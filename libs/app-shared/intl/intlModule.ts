import type { InitOptions, Module } from 'i18next'
import { moduleManager, type TranslationTable } from '@veltra/framework/moduleManager'
import en from './texts/en.json'

/** Loads the texts of one language, by namespace: `{ shared: () => import('./languages/fr.json') }`. */
export type TextLoaders = Readonly<Record<string, () => Promise<{ default: TranslationTable }>>>

interface IntlConfiguration {
  i18next?: { plugins?: readonly Module[]; options?: InitOptions }
}

declare module '@veltra/framework/moduleManager' {
  interface ModuleConfigurations {
    intl: IntlConfiguration
  }
  interface ModuleValues {
    /** The package's texts in the languages that it doesn't bring along. Only the language in use is loaded. */
    translationLoaders?: Readonly<Record<string, TextLoaders>>
  }
}

const sharedLanguages = { en: { shared: en } }

/** What all libs write. The list of languages shows them in this order, and then those that only the edition has. */
const sharedLanguageLoaders = {
  fr: { shared: () => import('./languages/fr.json') },
  es: { shared: () => import('./languages/es.json') },
  it: { shared: () => import('./languages/it.json') },
  pt: { shared: () => import('./languages/pt.json') },
  de: { shared: () => import('./languages/de.json') },
  nl: { shared: () => import('./languages/nl.json') },
}

export const intlModuleConfig = moduleManager.defineModule('intl', ({ i18next }) => ({
  translations: sharedLanguages,
  translationLoaders: sharedLanguageLoaders,
  i18next,
}))
