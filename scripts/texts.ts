import { getExpectedTexts, readTranslations, type Translation } from './textTables'

/**
 * Lists the texts that other languages lack, and those that English no longer has.
 *
 *   npm run texts         how many, by language
 *   npm run texts de fr   the texts themselves, as tables to be translated and copied into the files
 */
const compare = (translation: Translation) => {
  const expected = getExpectedTexts(translation)
  const missing = [...expected].filter(([key]) => !translation.texts.has(key))
  const leftOver = [...translation.texts.keys()].filter(key => !expected.has(key))
  return { ...translation, missing, leftOver }
}

type Table = { [name: string]: string | Table }

const nest = (texts: readonly [string, string][]) => {
  const root: Table = {}
  for (const [key, text] of texts) {
    const path = key.split('.')
    const name = path.pop() ?? key
    const parent = path.reduce((table, part) => (table[part] ??= {}) as Table, root)
    parent[name] = text
  }
  return root
}

const languages = process.argv.slice(2)
const results = readTranslations().map(compare)

for (const { path, missing, leftOver } of results.filter(({ language }) => languages.includes(language))) {
  if (missing.length) console.log(`${path} lacks:\n${JSON.stringify(nest(missing), null, 2)}\n`)
  if (leftOver.length) console.log(`${path} has what English lacks:\n  ${leftOver.join('\n  ')}\n`)
}

if (languages.length === 0) {
  for (const language of new Set(results.map(result => result.language))) {
    const own = results.filter(result => result.language === language)
    const count = (key: 'missing' | 'leftOver') => own.reduce((sum, result) => sum + result[key].length, 0)
    console.log(`${language.padEnd(4)}${count('missing')} missing, ${count('leftOver')} left over`)
  }
}
