import type { TranslationTable } from '@veltra/framework/moduleManager'
import { splitLocale } from '../locale'

const FILE_LOCALES = ['en', 'fr', 'es', 'it', 'pt', 'de', 'nl', 'ru', 'uk', 'fil', 'tr', 'zh', 'vi']

/** Under which locale the service keeps a language's file. */
export const phraseTranslationFilesMap: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  FILE_LOCALES.map(language => [language, language]),
)

/** The service numbers the plural forms of languages that have other forms than "one" and "other". */
const NUMBERED_FORMS: Readonly<Record<string, readonly string[]>> = {
  ru: ['one', 'few', 'many'],
  uk: ['one', 'few', 'many'],
  zh: ['other'],
  vi: ['other'],
}

const renameKey = (key: string, language: string, siblings: TranslationTable) => {
  if (`${key}_plural` in siblings) return `${key}_one`
  const [, name, ending] = /^(.+)_(plural|\d)$/.exec(key) ?? []
  // Other texts end in a number, too, but only forms are counted from 0.
  const forms = `${name}_0` in siblings ? NUMBERED_FORMS[language] : undefined
  const form = ending === 'plural' ? 'other' : forms?.[Number(ending)]
  return name && form ? `${name}_${form}` : key
}

/** Names plural forms as the app's own tables do: "days" and "days_plural" become "days_one" and "days_other". */
export const transformNamespace = (locale: string, file: TranslationTable): TranslationTable => {
  const [language] = splitLocale(locale)
  return Object.fromEntries(
    Object.entries(file).map(([key, value]) =>
      typeof value === 'string'
        ? [renameKey(key, language, file), value]
        : [key, transformNamespace(locale, value)],
    ),
  )
}
