import type { i18n } from 'i18next'
import type { TranslationTable } from '@veltra/framework/moduleManager'
import { mergeTexts } from './mergeTexts'

/** All texts under a key, such as the country names by code. What the language lacks stands there in English. */
export const getTranslations = ({ languages = [], getResource }: i18n, key: string) => {
  const byRank = ['shared', 'translation'].flatMap(namespace =>
    [...languages]
      .reverse()
      .map(language => getResource(language, namespace, key) as TranslationTable | undefined),
  )
  return mergeTexts(...byRank.filter(table => table !== undefined))
}
