import type { InternalApiService } from '@veltra/api/internalApi/InternalApiService'
import { loadingReducer } from '@veltra/framework/loading'
import { moduleManager } from '@veltra/framework/moduleManager'
import { createAppFlags, type AppFlagAliases } from './flags/appFlags'
import { getLanguageTag } from './intl/locale'
import { appSharedReducer } from './appShared/reducer'
import en from './texts/en.json'

/** Other packages add what they keep here. */
export interface AppConfiguration extends AppFlagAliases {
  /** Currencies in which the user may see values. */
  appQuotes?: readonly string[]
  /** What `internalApiService` hands out. */
  api?: InternalApiService
  /** The locale until the user chooses one. */
  defaultLocale?: string
}

declare module '@veltra/framework/moduleManager' {
  interface ModuleConfigurations {
    app: AppConfiguration
  }
}

const DEFAULT_QUOTES: readonly string[] = ['USD', 'EUR', 'CAD', 'GBP', 'CHF', 'AUD', 'JPY']

const appLanguages = { en: { shared: en } }

/** Selectors read their settings here, so the effects, which use selectors, are defined apart. */
export const appModuleConfig = moduleManager.defineModule(
  'app',
  ({ appQuotes, defaultLocale, ...configuration }) => ({
    ...configuration,
    appQuotes: appQuotes ?? DEFAULT_QUOTES,
    defaultLocale: defaultLocale || getLanguageTag(),
    reducers: { appShared: appSharedReducer, loading: loadingReducer },
    translations: appLanguages,
    featureFlags: createAppFlags(configuration),
  }),
)
