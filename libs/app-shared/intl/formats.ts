import { dateTimePresets, type DateFormat } from './dateTimePresets'
import { splitLocale } from './locale'

const VOWELS = 'aeiouy'

/** Puts the article before a word: "an order". Other languages than English give their own two articles. */
const startsWithVowel = (value: string, language = 'en', options: { yes?: string; no?: string } = {}) => {
  const isEnglish = splitLocale(language)[0] === 'en'
  const isVowel = value !== '' && VOWELS.includes(value.charAt(0).toLowerCase())
  const given = isVowel ? options.yes : options.no
  const article = (given || (isEnglish ? (isVowel ? 'an' : 'a') : '')).trim()
  return article ? `${article} ${value}` : value
}

/** Formats that a text applies to a value: "Create {{order, startsWithVowel}}". */
export const formats = { startsWithVowel }

/** Formats that are costly to build, and so are built once for each language and set of options. */
export const cacheableFormats: Readonly<Record<string, DateFormat>> = dateTimePresets
