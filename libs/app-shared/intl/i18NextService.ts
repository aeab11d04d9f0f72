import i18next, { type BackendModule } from 'i18next'
import { initReactI18next } from 'react-i18next'
import { moduleManager, type TranslationTable, type Translations } from '@veltra/framework/moduleManager'
import { cacheableFormats, formats } from './formats'
import { intlModuleConfig } from './intlModule'
import { getLanguageTag, splitLocale } from './locale'
import { mergeTexts } from './mergeTexts'
import { VeltraIntl } from './VeltraIntl'

const DEFAULT_NAMESPACE = 'translation'
const SHARED_NAMESPACE = 'shared'
const FALLBACK_LANGUAGE = 'en'

type MissingKeyHandler = (
  languages: readonly string[],
  namespace: string,
  key: string,
  fallbackValue: string,
  updateMissing: boolean,
  options: unknown,
) => void

const getLoaders = (language: string) =>
  moduleManager.getValuesForAllModules('translationLoaders').flatMap(loaders => loaders[language] ?? [])

/** Loads each language once, although it is asked for by namespace. */
const createTextLoader = (): BackendModule => {
  const loaded = new Map<string, Promise<TranslationTable>>()
  const load = (language: string) => {
    const texts = Promise.all(getLoaders(language).map(async loader => (await loader()).texts))
    return texts.then(all => mergeTexts(...all))
  }
  return {
    type: 'backend',
    init: () => undefined,
    read: (language, namespace, callback) => {
      // "en-US" has no texts of its own. An answer at once lets the first screen draw without a wait.
      if (getLoaders(language).length === 0) return callback(null, null)
      const texts = loaded.get(language) ?? load(language)
      loaded.set(language, texts)
      texts.then(
        table => callback(null, table[namespace] as TranslationTable | undefined),
        error => {
          loaded.delete(language)
          callback(error, true)
        },
      )
    },
  }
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
    this.languages ??= [
      ...new Set([
        ...Object.keys(this.translations),
        ...moduleManager.getValuesForAllModules('translationLoaders').flatMap(Object.keys),
      ]),
    ]
    return this.languages.filter(language => enabledLanguages?.includes(language) ?? true)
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
      .use(createTextLoader())
      .use(initReactI18next)
      .init({
        lng: locale,
        ns: [DEFAULT_NAMESPACE, SHARED_NAMESPACE],
        defaultNS: DEFAULT_NAMESPACE,
        fallbackNS: SHARED_NAMESPACE,
        fallbackLng: code => [...new Set([splitLocale(code ?? '')[0], FALLBACK_LANGUAGE])].filter(Boolean),
        resources: this.translations,
        partialBundledLanguages: true,
        maxRetries: 2,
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
