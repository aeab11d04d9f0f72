import { retry } from 'es-toolkit/function'
import i18next, { type BackendModule } from 'i18next'
import { initReactI18next } from 'react-i18next'
import { moduleManager, type Translations } from '@veltra/framework/moduleManager'
import { cacheableFormats, formats } from './formats'
import { intlModuleConfig } from './intlModule'
import { getLanguageTag, splitLocale } from './locale'
import { mergeTexts } from './mergeTexts'
import './pluralRules'
import { VeltraIntl } from './VeltraIntl'

const DEFAULT_NAMESPACE = 'translation'
const SHARED_NAMESPACE = 'shared'
const FALLBACK_LANGUAGE = 'en'
const RETRY_DELAY_IN_MS = 500

type MissingKeyHandler = (
  languages: readonly string[],
  namespace: string,
  key: string,
  fallbackValue: string,
  updateMissing: boolean,
  options: unknown,
) => void

const findLoaders = (language: string, namespace: string) =>
  moduleManager
    .getValuesForAllModules('translationLoaders')
    .flatMap(loaders => loaders[language]?.[namespace] ?? [])

const textLoader: BackendModule = {
  type: 'backend',
  init: () => undefined,
  read: (language, namespace, callback) => {
    const loaders = findLoaders(language, namespace)
    // "en-US" has no texts of its own. An answer at once lets the first screen draw without a wait.
    if (loaders.length === 0) return callback(null, null)
    const load = () => Promise.all(loaders.map(async loadTable => (await loadTable()).default))
    retry(load, { retries: 2, delay: RETRY_DELAY_IN_MS }).then(
      tables => callback(null, mergeTexts(...tables)),
      // After an error the language would not load again when the user chooses it anew.
      () => callback(null, null),
    )
  },
}

/** Not the languages of the merged table, which takes in each one that is loaded. */
const listLanguages = () => {
  const { getValuesForAllModules } = moduleManager
  const tables = [...getValuesForAllModules('translations'), ...getValuesForAllModules('translationLoaders')]
  return [...new Set(tables.flatMap(table => Object.keys(table)))]
}

/** Sets translation up. Screens translate with `useTranslation`, other code with `i18next.t`. */
export class I18NextService {
  private merged: Translations | undefined
  private languages: readonly string[] | undefined
  private initialization: Promise<void> | undefined
  private readonly missingKeys = new Set<string>()
  private onInitComplete = () => {}
  private readonly initPromise = new Promise<void>(resolve => (this.onInitComplete = resolve))

  /** Hears once of each key that no table holds, however often a screen draws it. */
  onMissingKey: MissingKeyHandler | undefined

  /** The texts that the packages bring along, by language and namespace. */
  get translations() {
    this.merged ??= mergeTexts(...moduleManager.getValuesForAllModules('translations')) as Translations
    return this.merged
  }

  /** The languages that have texts, in the order in which the packages name them. */
  availableLanguages(enabledLanguages?: readonly string[]) {
    this.languages ??= listLanguages()
    return this.languages.filter(language => enabledLanguages?.includes(language) ?? true)
  }

  /** The language whose texts show: "pt" for the locale "pt-BR". Nothing before there are any. */
  get resolvedLanguage() {
    return i18next.resolvedLanguage
  }

  /** Waits for `initialize`, also when that is still to come. */
  awaitInit() {
    return this.initPromise
  }

  initialize(locale?: string) {
    this.initialization ??= this.start(locale || getLanguageTag())
    return this.initialization
  }

  private async start(locale: string) {
    i18next.on('languageChanged', this.onLanguageChanged)
    i18next.on('initialized', this.onInitialized)
    const { plugins = [], options } = intlModuleConfig('i18next') ?? {}
    for (const plugin of plugins) i18next.use(plugin)

    await i18next
      .use(textLoader)
      .use(initReactI18next)
      .init({
        lng: locale,
        ns: [DEFAULT_NAMESPACE, SHARED_NAMESPACE],
        defaultNS: DEFAULT_NAMESPACE,
        fallbackNS: SHARED_NAMESPACE,
        fallbackLng: code => [...new Set([splitLocale(code ?? '')[0], FALLBACK_LANGUAGE])].filter(Boolean),
        resources: this.translations,
        partialBundledLanguages: true,
        interpolation: { escapeValue: false },
        saveMissing: true,
        missingKeyHandler: this.reportMissingKey,
        ...options,
      })
    this.onInitComplete()
  }

  private readonly reportMissingKey: MissingKeyHandler = (languages, namespace, key, ...details) => {
    if (this.missingKeys.has(key)) return
    this.missingKeys.add(key)
    this.onMissingKey?.(languages, namespace, key, ...details)
  }

  readonly onInitialized = () => {
    const { formatter } = i18next.services
    for (const [name, format] of Object.entries(formats)) formatter?.add(name, format)
    for (const [name, format] of Object.entries(cacheableFormats)) {
      formatter?.add(name, (value, language, options) => format(language, options)(value))
    }
    this.onLanguageChanged()
  }

  readonly onLanguageChanged = () => VeltraIntl.setNativeOSLocales(i18next.languages)
}

export const i18NextService = new I18NextService()
