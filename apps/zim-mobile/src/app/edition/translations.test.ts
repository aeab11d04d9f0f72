import { expect, it } from 'vitest'
import { flatten, readTranslations } from '../../../../../scripts/textTables'
import { zimTranslationLoaders, zimTranslations } from './translations'

const files = readTranslations().filter(({ path }) => path.includes('edition/languages'))

it('gathers the English texts of every feature', () => {
  expect(new Map(flatten(zimTranslations.en.translation))).toEqual(files[0]?.english)
})

it('loads every other language', () => {
  expect(Object.keys(zimTranslationLoaders)).toEqual(files.map(({ language }) => language))
})
