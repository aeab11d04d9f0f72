/*
 * Checks the shared selectors against states built by the real reducer. Each case passes actions
 * to after(), which reduces them in order from the initial state, and then reads the result
 * through a selector. No store or effect runs, so what is tested is reducer and selectors
 * together.
 */
import { beforeAll, expect, it } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import { moduleManager } from '@veltra/framework/moduleManager'
import type { RootState } from '@veltra/framework/state'
import { setAppLocale, setFeatureFlags, setQuote, setSelectedTheme, setSystemTheme } from './actions'
import { defaultAppQuote, defaultAppQuotes } from './defaultQuotes'
import { appSharedReducer } from './reducer'
import {
  appLanguageSelector,
  enabledLanguagesSelector,
  enabledLocalesSelector,
  localeSelector,
  quoteSelector,
  themeNameSelector,
  themeSelector,
} from './selectors'

/**
 * Holds the appShared slice alone, hence the cast; a selector that reads another slice would fail
 * on it.
 */
const after = (...actions: Action[]) =>
  ({
    appShared: actions.reduce(appSharedReducer, appSharedReducer(undefined, { type: 'start' })),
  }) as RootState

// The selectors take the allowed quotes and the default locale from the module's configuration, so
// it must be set before the first case.
beforeAll(() => moduleManager.configureModule('app', { appQuotes: ['USD', 'XBT'], defaultLocale: 'en' }))

it('starts with the currency of the country', () => {
  expect(Object.keys(defaultAppQuotes)).toHaveLength(245)
  expect(['AE', 'GG', 'KP', undefined].map(defaultAppQuote)).toEqual(['AED', 'GBP', 'USD', 'USD'])
})

// Both quotes are stored as given. SEK is not among the configured appQuotes, so only the selector
// turns it into USD.
it('shows US dollars for a currency in which the app shows no values', () => {
  expect(quoteSelector(after(setQuote('XBT')))).toBe('XBT')
  expect(quoteSelector(after(setQuote('SEK')))).toBe('USD')
})

it('names the locale by its language alone where no region is known', () => {
  // The device's tag is the last source for a region, so it must name none here, or "en" would
  // gain one.
  Object.defineProperty(navigator, 'languages', { value: ['en'] })
  expect(localeSelector(after())).toBe('en')
  expect(localeSelector(after(setAppLocale('es-ES')))).toBe('es-ES')
  expect(localeSelector(after(setAppLocale('en-gb')))).toBe('en-GB')
  expect(localeSelector(after(setAppLocale('es-ES'), setAppLocale('de')))).toBe('de')
})

it('speaks English in place of a language that is disabled or has no texts', () => {
  // The flag yields the languages de and ja. German passes, French is not enabled, and Japanese is
  // enabled but has no texts, so the last two become "en".
  const flags = setFeatureFlags({ enabledLocales: 'de-DE,ja-JP' })
  const choices = ['de', 'fr', 'ja'].map(language =>
    appLanguageSelector(after(flags, setAppLocale(language))),
  )
  expect(choices).toEqual(['de', 'en', 'en'])
})

// The device is dark in both states. Without a choice the theme is dark but its name stays
// AUTOMATIC; the choice of "base" then wins over the device.
it('follows the device until the user chooses a theme', () => {
  const automatic = after(setSystemTheme('dark'))
  expect([themeSelector(automatic), themeNameSelector(automatic)]).toEqual([
    'dark',
    'THEME.ITEMS.AUTOMATIC.NAME',
  ])
  const chosen = after(setSystemTheme('dark'), setSelectedTheme('base'))
  expect([themeSelector(chosen), themeNameSelector(chosen)]).toEqual(['base', 'THEME.ITEMS.BASE.NAME'])
})

it('reads the enabled languages from their flag, and its default while none is stored', () => {
  // Three locales give two languages, since en-US and en-ES share "en".
  const state = after(setFeatureFlags({ enabledLocales: 'en-US,en-ES,es-ES' }))
  expect(enabledLocalesSelector(state)).toEqual(['en-US', 'en-ES', 'es-ES'])
  expect(enabledLanguagesSelector(state)).toEqual(['en', 'es'])
  expect(enabledLanguagesSelector(after(setFeatureFlags({})))).toEqual(['en'])
  expect(enabledLanguagesSelector(after(setFeatureFlags({ enabledLocales: '' })))).toEqual([''])
})
