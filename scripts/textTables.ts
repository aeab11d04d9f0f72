import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { ROOT } from './run'

/** Texts by their whole key, such as "Tabs.Markets". */
export type Texts = ReadonlyMap<string, string>
export type Translation = { language: string; path: string; english: Texts; texts: Texts }

const SHARED_LANGUAGES = ['fr', 'es', 'it', 'pt', 'de', 'nl']

/** English texts stand beside the code that shows them, those of another language in one file for all. */
const AREAS = [
  {
    folder: 'apps/zim-mobile/src',
    tables: 'apps/zim-mobile/src/app/languages',
    languages: [...SHARED_LANGUAGES, 'ru', 'uk', 'fil', 'tr', 'zh', 'vi'],
  },
  { folder: 'libs', tables: 'libs/app-shared/intl/languages', languages: SHARED_LANGUAGES },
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
export const readEnglishTexts = () => AREAS.flatMap(({ folder }) => readEnglish(folder))

export const readTranslations = (): Translation[] =>
  AREAS.flatMap(({ folder, tables, languages }) => {
    const english = new Map(readEnglish(folder))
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

/** The names of languages, and texts that only format a value, are the same everywhere. */
const isTranslatable = (key: string, text: string) =>
  !key.startsWith('LANGUAGE.ITEMS.') && /\p{L}/u.test(text.replace(/\{\{.*?\}\}/g, ''))

/** What the table should hold: its keys, each with the English text. */
export const getExpectedTexts = ({ english, language }: Translation): Texts =>
  new Map(
    [...english].flatMap(([key, text]) =>
      isTranslatable(key, text)
        ? getKeys(key, english, language).map((name): [string, string] => [name, text])
        : [],
    ),
  )
