import { flattenObject } from 'es-toolkit/object'
import type { i18n, ThirdPartyModule } from 'i18next'
import type { TranslationTable } from '@veltra/framework/moduleManager'
import { errorReporting } from '@veltra/platform/errorReporting'
import { recordError } from '../../recordError'
import { splitLocale } from '../locale'
import { PhraseClient } from './PhraseClient'
import { phraseTranslationFilesMap, transformNamespace } from './textFiles'

interface PhraseConfig {
  /** The service's ids. */
  distribution: string
  environments: { prod: string; dev?: string }
  /** The app's version. */
  version: string
  fileFormat: string
  namespace?: string
  /** "prod" or "dev"; anything else is off. */
  environment?: string
  /** Milliseconds. Without it texts are asked for at the start and when the language changes. */
  reloadInterval?: number
}

/** In the order in which the app looks for a text. */
const NAMESPACES = ['translation', 'shared']

/** Lays the service's file of corrected texts over those that the app was built with. */
export class PhrasePlugin implements ThirdPartyModule {
  readonly type = '3rdParty'
  private readonly namespace: string
  private readonly badConfig: boolean
  private environment: string
  /** What the app was built with in place of the corrected texts, by the language of their table. */
  private readonly originalTranslations = new Map<string, Record<string, string | undefined>>()
  private i18n: i18n | undefined
  private phraseClient: PhraseClient | undefined
  private interval: ReturnType<typeof setInterval> | undefined

  static withConfig(config: PhraseConfig) {
    return new PhrasePlugin(config)
  }

  private constructor(private readonly config: PhraseConfig) {
    this.namespace = config.namespace || 'translation'
    this.environment = config.environment ?? 'off'
    this.badConfig = !config.distribution || !config.environments.prod
    if (this.badConfig) {
      errorReporting.captureMessage('Bad PhrasePlugin project configuration', { level: 'error' })
    }
  }

  init(i18n: i18n) {
    if (this.badConfig) return
    this.i18n = i18n
    this.phraseClient = this.createClient()
    clearInterval(this.interval)
    const { reloadInterval } = this.config
    if (reloadInterval) this.interval = setInterval(this.requestOTAUpdate, reloadInterval)
    i18n.on('languageChanged', this.requestOTAUpdate)
    i18n.on('initialized', this.requestOTAUpdate)
  }

  updatePhraseEnv(environment: string) {
    if (environment === this.environment) return
    this.environment = environment
    if (!this.isActive || !this.i18n?.isInitialized) return
    this.phraseClient = this.createClient()
    void this.requestOTAUpdate()
  }

  /** Never fails: without an answer the texts stay as they are. */
  readonly requestOTAUpdate = async () => {
    const { i18n, phraseClient } = this
    if (!this.isActive || !i18n || !phraseClient) return
    try {
      await this.update(i18n, phraseClient)
    } catch (error) {
      i18n.services.logger.warn('Unable to fetch remote Phrase OTA resources', error)
      recordError(error)
    }
  }

  applyTranslations(file: TranslationTable, language = this.i18n?.language ?? '') {
    this.layOver(this.config.fileFormat === 'i18next_4' ? transformNamespace(language, file) : file, language)
  }

  /** The language whose table holds the texts: "fr" for "fr-FR", unless that has a table of its own. */
  getResourceLocale(language = this.i18n?.language ?? '') {
    return this.i18n?.hasResourceBundle(language, this.namespace) ? language : splitLocale(language)[0]
  }

  private get isActive() {
    return !this.badConfig && (this.environment === 'prod' || this.environment === 'dev')
  }

  private createClient() {
    const { distribution, environments, version, fileFormat } = this.config
    return new PhraseClient({
      distribution,
      environment: (this.environment === 'dev' && environments.dev) || environments.prod,
      namespace: this.namespace,
      fileFormat: fileFormat === 'i18next_4' ? 'i18next' : fileFormat,
      appVersion: version,
    })
  }

  private async update(i18n: i18n, client: PhraseClient) {
    // The user may choose another language while the file is on its way.
    const { language } = i18n
    const fileLocale = phraseTranslationFilesMap[splitLocale(language)[0]]
    if (!fileLocale) return

    const log = (message: string) => i18n.services.logger.log(`[PhrasePlugin] ${message}`)
    log(`getting ${fileLocale} from cache for namespace ${this.namespace}`)
    const cached = await client.getCachedTranslations(fileLocale)
    if (cached) this.applyTranslations(cached, language)

    log(`requesting ${fileLocale} from Phrase for namespace ${this.namespace}`)
    const file = await client.getTranslations(fileLocale)
    // Texts of the environment that was left must not cover those of the new one.
    if (client !== this.phraseClient) return
    if (file) {
      const details = `version: ${this.config.version} Root keys count: ${Object.keys(file).length}`
      log(`received OTA results for ${fileLocale} namespace: ${this.namespace}. ${details}`)
      this.applyTranslations(file, language)
    } else if (file === null) {
      const original = this.originalTranslations.get(this.getResourceLocale(language))
      if (original) this.layOver(original, language)
      log(`missing remote resources. Namespace: ${this.namespace}`)
    }
  }

  /** Another place would hide the correction behind the app's own text, or the texts of other languages behind it. */
  private findNamespace(i18n: i18n, locale: string, key: string) {
    const isThere = (namespace: string) =>
      [locale, 'en'].some(language => i18n.getResource(language, namespace, key) !== undefined)
    return NAMESPACES.find(isThere) ?? this.namespace
  }

  private layOver(table: object, language: string) {
    const { i18n } = this
    if (!i18n) return
    const locale = this.getResourceLocale(language)
    const originals = this.originalTranslations.get(locale) ?? {}
    this.originalTranslations.set(locale, originals)
    const changes: Record<string, Record<string, string>> = {}
    for (const [key, text] of Object.entries<string | undefined>(flattenObject(table))) {
      const namespace = this.findNamespace(i18n, locale, key)
      const current: string | undefined = i18n.getResource(locale, namespace, key)
      // A change of texts draws all screens anew, and most files bring none.
      if (text === undefined || text === current) continue
      if (!(key in originals)) originals[key] = current
      changes[namespace] ??= {}
      changes[namespace][key] = text
    }
    for (const [namespace, texts] of Object.entries(changes)) i18n.addResources(locale, namespace, texts)
  }
}
