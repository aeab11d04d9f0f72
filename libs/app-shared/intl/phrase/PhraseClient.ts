import type { TranslationTable } from '@veltra/framework/moduleManager'
import { asyncStorageService } from '@veltra/framework/storage'
import { device } from '@veltra/platform/device'
import { errorReporting } from '@veltra/platform/errorReporting'
import { fetchOverTheAirTexts, getOverTheAirTextsUrl } from '@veltra/platform/overTheAirTexts'
import { recordError } from '../../recordError'

interface Source {
  distribution: string
  /** The service's own id of the environment. */
  environment: string
  namespace: string
  fileFormat: string
  appVersion: string
}

const SDK_VERSION = '1.1.2'

const isTable = (value: unknown): value is TranslationTable =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Fetches files of corrected texts, and keeps the last one of each language on the device. */
export class PhraseClient {
  constructor(private readonly source: Source) {}

  getCacheKey(fileLocale: string) {
    return `phrase_ota_translations_${this.source.namespace}_${fileLocale}`
  }

  async getCachedTranslations(fileLocale: string) {
    try {
      const cached: unknown = JSON.parse(
        (await asyncStorageService.getItem(this.getCacheKey(fileLocale))) ?? 'null',
      )
      return isTable(cached) ? cached : null
    } catch (error) {
      recordError(error)
      return null
    }
  }

  /** Null when the service has no such file; undefined when it has nothing new or cannot be reached. */
  async getTranslations(fileLocale: string): Promise<TranslationTable | null | undefined> {
    try {
      const { status, readFile } = await fetchOverTheAirTexts(this.url(fileLocale))
      if (status === 304) return undefined
      if (status === 404) {
        await asyncStorageService.removeItem(this.getCacheKey(fileLocale))
        return null
      }
      if (status < 200 || status > 299) {
        errorReporting.captureMessage(
          `[PhraseClient] Failed to fetch translations. Locale: ${fileLocale} Response status: ${status}`,
        )
        return undefined
      }
      const file = await readFile()
      if (!isTable(file)) throw new Error(`[PhraseClient] The file of ${fileLocale} holds no texts`)
      await asyncStorageService.setItem(this.getCacheKey(fileLocale), JSON.stringify(file))
      return file
    } catch (error) {
      recordError(error)
      return undefined
    }
  }

  url(fileLocale: string) {
    const { distribution, environment, fileFormat, appVersion } = this.source
    return getOverTheAirTextsUrl([distribution, environment, fileLocale, fileFormat], {
      client: 'i18next',
      sdk_version: SDK_VERSION,
      unique_identifier: device.uniqueId,
      app_version: appVersion,
    })
  }
}
