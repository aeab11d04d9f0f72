import i18next from 'i18next'
import { beforeAll, expect, it, vi } from 'vitest'
import { moduleManager } from '@veltra/framework/moduleManager'
import { i18NextService } from './i18NextService'

const loadGerman = vi.fn(async () => ({ default: { greeting: 'Hallo {{name}}' } }))
const loadFrench = vi.fn(async () => ({ default: { greeting: 'Bonjour {{name}}' } }))

beforeAll(() => {
  moduleManager.defineModule('edition', () => ({
    translations: {
      en: {
        translation: {
          greeting: 'Hello {{name}}',
          only: { english: 'English', day: 'On {{val, DATE_MED}}' },
        },
      },
    },
    translationLoaders: {
      de: { translation: loadGerman },
      fr: { translation: loadFrench },
    },
  }))
})

it('translates at once after the start, without loading another language', () => {
  void i18NextService.initialize('en-US')
  expect(i18next.t('greeting', { name: 'Ada' })).toBe('Hello Ada')
  expect(i18next.t('LANGUAGE.ITEMS.DE')).toBe('Deutsch')
  expect(loadGerman).not.toHaveBeenCalled()
})

it('shows English for what a language lacks, never a key', async () => {
  await i18next.changeLanguage('de-DE')
  expect(i18next.t('greeting', { name: 'Ada' })).toBe('Hallo Ada')
  expect(i18next.t('only.english')).toBe('English')
  expect(i18next.t('LANGUAGE.ITEMS.DE')).toBe('Deutsch')
  expect(i18next.languages).toEqual(['de-DE', 'de', 'en'])
  expect(loadGerman).toHaveBeenCalledOnce()
})

it('shows English when the texts of a language cannot be loaded, until it is chosen again', async () => {
  loadFrench.mockRejectedValue(new Error('Offline'))
  vi.useFakeTimers()
  const change = i18next.changeLanguage('fr')
  await vi.runAllTimersAsync()
  await change
  vi.useRealTimers()
  expect(i18next.t('greeting', { name: 'Ada' })).toBe('Hello Ada')
  await i18next.changeLanguage('de-DE')
  loadFrench.mockReset()
  await i18next.changeLanguage('fr')
  expect(i18next.t('greeting', { name: 'Ada' })).toBe('Bonjour Ada')
  await i18next.changeLanguage('de-DE')
})

it('formats dates in the language of the text', () => {
  const val = new Date(2024, 4, 9)
  expect(i18next.t('only.day', { val })).toBe('On 9. Mai 2024')
  expect(i18next.t('only.day', { val, lng: 'en-US' })).toBe('On May 9, 2024')
  expect(i18next.t('DATE_SHORT', { val: new Date(NaN) })).toBe('Invalid Date')
})

it('reports a missing key once', () => {
  i18NextService.onMissingKey = vi.fn()
  i18next.t('no.such.key')
  i18next.t('no.such.key')
  expect(i18NextService.onMissingKey).toHaveBeenCalledExactlyOnceWith(
    expect.arrayContaining(['en']),
    'translation',
    'no.such.key',
    'no.such.key',
    false,
    expect.anything(),
  )
})

it('lists the languages that have texts and are enabled', () => {
  expect(i18NextService.availableLanguages()).toEqual(['en', 'fr', 'es', 'it', 'pt', 'de', 'nl'])
  expect(i18NextService.availableLanguages(['ja', 'de', 'en'])).toEqual(['en', 'de'])
  expect(i18NextService.availableLanguages([])).toEqual([])
})
