import { formatDuration } from 'date-fns'
import { expect, it, vi } from 'vitest'
import { formats } from './formats'
import { dateTimePresets } from './dateTimePresets'
import { getDateFnsLocale } from './getDateFnsLocale'
import { getLocaleByLangTag, splitLocale } from './locale'

it.each([
  ['apple', 'en', undefined, 'an apple'],
  ['Orange', 'en-GB', undefined, 'an Orange'],
  ['banana', undefined, undefined, 'a banana'],
  ['yacht', 'en', undefined, 'an yacht'],
  ['pomme', 'fr', undefined, 'pomme'],
  ['ordre', 'fr', { yes: 'un ', no: 'un' }, 'un ordre'],
])('puts the article before "%s" in %s', (word, language, articles, text) => {
  expect(formats.startsWithVowel(word, language, articles)).toBe(text)
})

it.each([
  ['en-US', ['en', 'US'], 'en-US'],
  ['de', ['de', undefined], 'de-DE'],
  ['pt-pt', ['pt', 'pt'], 'pt-BR'],
  ['zh-Hant-TW', ['zh', 'TW'], 'zh-CN'],
  ['', ['', undefined], ''],
])('takes the locale "%s" apart', (tag, parts, accountLocale) => {
  expect(splitLocale(tag)).toEqual(parts)
  expect(getLocaleByLangTag(tag)).toBe(accountLocale)
})

it('words time spans in the language, or in English', () => {
  const write = (language?: string) => formatDuration({ days: 2 }, { locale: getDateFnsLocale(language) })
  expect(['de', 'pt', 'fil', undefined].map(write)).toEqual(['2 Tage', '2 dias', '2 araw', '2 days'])
})

it('learns the time zone anew after a journey, and builds a format once in each', () => {
  const build = vi.spyOn(Intl, 'DateTimeFormat')
  const offset = vi.spyOn(Date.prototype, 'getTimezoneOffset')
  const write = dateTimePresets.DATE_HUGE('en')
  for (const minutes of [-540, -540, 300]) {
    offset.mockReturnValue(minutes)
    write(0)
  }
  expect(build).toHaveBeenCalledTimes(2)
  vi.restoreAllMocks()
})
