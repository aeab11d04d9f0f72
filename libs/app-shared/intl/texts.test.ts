/*
 * Compares the text tables with the code that uses them and with each other. Each test gathers the
 * offending keys in a list and expects it to be empty, so a failure shows what to mend.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import * as errorCodes from '@veltra/api/errorCodes/codes'
import { ROOT } from '../../../scripts/run'
import { getExpectedTexts, listFiles, readEnglishTexts, readTranslations } from '../../../scripts/textTables'
import { getKeyDuplicates } from './getKeyDuplicates'

const allKeys = readEnglishTexts().map(([key]) => key)
const keys = new Set(allKeys)

/**
 * A key such as `orders.${kind}` passes if some known key starts with "orders.". A plural such as
 * "day" passes through its "day_other".
 */
const hasText = (key: string) => {
  // Of a key that is put together at run time, only its beginning is known.
  const [beginning = '', ...rest] = key.split('${')
  if (rest.length > 0) return allKeys.some(known => known.startsWith(beginning))
  return keys.has(key) || keys.has(`${key}_other`)
}

/**
 * The closing quote must equal the opening one, so a key in backticks may hold other quotes. The
 * key is the second group.
 */
const USE = /(?:\bt\(\s*|<Trans\s[^>]*?i18nKey=\{?)(['"`])(.+?)\1/g

it('has a text for every key that the code uses', () => {
  const missing = ['apps/zim-mobile/src', 'libs']
    .flatMap(listFiles)
    .filter(path => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path))
    .flatMap(path =>
      [...readFileSync(join(ROOT, path), 'utf8').matchAll(USE)].flatMap(([, , key = '']) =>
        hasText(key) ? [] : `${path}: ${key}`,
      ),
    )
  expect(missing).toEqual([])
})

it('has a text for every reason why a request fails', () => {
  expect(Object.values(errorCodes).filter(code => !hasText(code.value))).toEqual([])
})

it('keeps each text in one place', () => {
  expect(getKeyDuplicates(allKeys)).toEqual([])
})

/**
 * "<0>{{count}} days</0>" gives "</0>", "<0>" and "count". Sorting them lets a translation use
 * another word order.
 */
const PLACEHOLDERS = /\{\{\s*(\w+)|<\/?\d+\/?>/g
const listPlaceholders = (text: string) =>
  [...text.matchAll(PLACEHOLDERS)].map(([all, name]) => name ?? all).sort()

it('gives every translation the values and links of its English text', () => {
  const broken = readTranslations().flatMap(translation =>
    [...getExpectedTexts(translation)].flatMap(([key, english]) => {
      const text = translation.texts.get(key)
      // Where English writes a single one in full, others may, too.
      const models = [english, translation.english.get(key) ?? english]
      // A text that is still untranslated passes. The template strings join the lists, since
      // arrays would be compared by identity.
      const isWhole =
        text === undefined ||
        models.some(model => `${listPlaceholders(text)}` === `${listPlaceholders(model)}`)
      return isWhole ? [] : `${translation.path}: ${key}`
    }),
  )
  expect(broken).toEqual([])
})
