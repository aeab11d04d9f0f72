import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { ROOT } from './run'

/** Texts by their whole key, such as "Tabs.Markets". */
export type Texts = ReadonlyMap<string, string>
export type Translation = { language: string; path: string; english: Texts; texts: Texts }

const FEATURES = 'apps/zim-mobile/src'
const LIBS = 'libs'
const LANGUAGES = `${FEATURES}/app/languages`
const SHARED_LANGUAGES = ['fr', 'es', 'it', 'pt', 'de', 'nl']

/** English texts stand beside the code that shows them, those of another language in one file for all. */
const AREAS = [
  { folders: [FEATURES], tables: LANGUAGES, languages: SHARED_LANGUAGES },
  // The libs have no tables of these, so that the app's own hold all texts.
  { folders: [FEATURES, LIBS], tables: LANGUAGES, languages: ['ru', 'uk', 'fil', 'tr', 'zh', 'vi'] },
  { folders: [LIBS], tables: 'libs/app-shared/intl/languages', languages: SHARED_LANGUAGES },
]

export const listFiles = (folder: string) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .map(path => join(folder, path))
    .filter(path => !path.includes('node_modules'))

/** The texts of a table with their whole keys. */
export const flatten = (table: object, path = ''): [string, string][] =>
  Object.entries(table).flatMap(([name, text]: [string, string | object]) =>
    typeof text === 'string' ? [[path + name, text] as const] : flatten(text, `${path}${name}.`),
  ) as [string, string][]

const readTexts = (path: string) =>
  existsSync(join(ROOT, path)) ? flatten(JSON.parse(readFileSync(join(ROOT, path), 'utf8'))) : []

const readEnglish = (folder: string) =>
  listFiles(folder)
    .filter(path => path.endsWith('texts/en.json'))
    .flatMap(readTexts)

/** Every English text with its key, a key that stands in two files twice. */
export const readEnglishTexts = () => [FEATURES, LIBS].flatMap(readEnglish)

export const readTranslations = (): Translation[] =>
  AREAS.flatMap(({ folders, tables, languages }) => {
    const english = new Map(folders.flatMap(readEnglish))
    return languages.map(language => {
      const path = `${tables}/${language}.json`
      return { language, path, english, texts: new Map(readTexts(path)) }
    })
  })

const COUNTS = [...Array(100).keys(), 1.5]

/** Languages differ in their plural forms: where English has "_one" and "_other", Russian has "_few" and "_many" too. */
const getKeys = (key: string, english: Texts, language: string) => {
  const [, name, form] = /^(.+)_(one|other)$/.exec(key) ?? []
  // Some keys merely end so; what depends on a number also tells it.
  if (!name || !english.get(`${name}_other`)?.includes('{{')) return [key]
  if (form === 'one') return []
  const rules = new Intl.PluralRules(language)
  return [...new Set(COUNTS.map(count => rules.select(count)))].map(category => `${name}_${category}`)
}

const ADDRESS = /^\{\{\w+\}\}\/\S+$/

/** The names of languages, addresses, and texts that only format a value, are the same everywhere. */
const isTranslatable = (key: string, text: string) =>
  !key.startsWith('LANGUAGE.ITEMS.') && !ADDRESS.test(text) && /\p{L}/u.test(text.replace(/\{\{.*?\}\}/g, ''))

/** In the languages that the libs have no tables of, charts write "1D" and "1W" as in English, but not the word "all". */
const isSign = (key: string, language: string) =>
  /^CHART\.INTERVALS\.\d/.test(key) && !SHARED_LANGUAGES.includes(language)

/** What the table should hold: its keys, each with the English text. */
export const getExpectedTexts = ({ english, language }: Translation): Texts =>
  new Map(
    [...english].flatMap(([key, text]) =>
      isTranslatable(key, text) && !isSign(key, language)
        ? getKeys(key, english, language).map((name): [string, string] => [name, text])
        : [],
    ),
  )
