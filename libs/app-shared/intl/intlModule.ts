import type { InitOptions, Module } from 'i18next'
import { moduleManager, type TranslationTable } from '@veltra/framework/moduleManager'
import en from './texts/en.json'

/** The texts of one language, by namespace. */
export type LanguageTexts = Record<string, TranslationTable>

interface IntlConfiguration {
  i18next?: { plugins?: readonly Module[]; options?: InitOptions }
}

declare module '@veltra/framework/moduleManager' {
  interface ModuleConfigurations {
    intl: IntlConfiguration
  }
  interface ModuleValues {
    /**
     * The package's texts in the languages that it doesn't bring along: `{ fr: () => import('./texts/fr') }`, where
     * that file exports `texts`. Only the language in use is loaded.
     */
    translationLoaders?: Record<string, () => Promise<{ texts: LanguageTexts }>>
  }
}

export const intlModuleConfig = moduleManager.defineModule('intl', ({ i18next }) => ({
  translations: { en: { shared: en } },
  i18next,
}))
