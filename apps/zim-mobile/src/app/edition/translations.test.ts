import { expect, it } from 'vitest'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { flatten, readTranslations } from '../../../../../scripts/textTables'
import './index'
import { zimTranslations } from './translations'

const files = readTranslations().filter(({ path }) => path.includes('edition/languages'))

it('gathers the English texts of every feature', () => {
  expect(new Map(flatten(zimTranslations.en.translation))).toEqual(files[0]?.english)
})

it('offers every language that has texts', () => {
  expect(i18NextService.availableLanguages()).toEqual(['en', ...files.map(({ language }) => language)])
})
