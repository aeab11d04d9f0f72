/*
 * Runs the whole package against a real store: stored settings are taken up at the start, and
 * later actions and browser events reach the document, the texts and the services. All tests share
 * one store and one log, so they depend on their order.
 */
import i18next from 'i18next'
import { beforeAll, expect, it, vi } from 'vitest'
import { createStore } from '@veltra/framework/createStore'
import { deviceStorage } from '@veltra/platform/storage'
import { serviceLog } from '@veltra/platform/serviceLog'
import './appPackage'
import { appSharedRehydrated, localeSelector, setAppLocale, setSelectedTheme } from './appShared'
import { launchDarklyService } from './flags/LaunchDarklyService'
import { i18NextService } from './intl/i18NextService'

const recordError = vi.fn()
const getReportedLocales = () =>
  serviceLog.flatMap(({ call, data }) => {
    const { name, value } = (data ?? {}) as { name?: string; value?: string }
    return call === 'setTag' && name === 'locale' ? [value] : []
  })

let store: ReturnType<typeof createStore>['store']

beforeAll(async () => {
  // Each field is JSON inside the outer JSON, hence the double quotes.
  const stored = { language: '"es"', region: '"ES"', selectedTheme: '"dark"', _persist: '{"version":-1}' }
  // Has to be stored before the store is created, which reads it at the start.
  await deviceStorage.async.setItem('persist:appSharedReducer', JSON.stringify(stored))
  store = createStore({ middleware: [], enhanceReducer: reducer => reducer, recordError }).store
  await vi.waitUntil(() => appSharedRehydrated(store.getState()))
})

it('takes the stored theme and language up at the start', async () => {
  expect(document.documentElement.style.colorScheme).toBe('dark')
  expect(localeSelector(store.getState())).toBe('es-ES')
  await vi.waitFor(() => expect(getReportedLocales()).toEqual(['es-ES']))
  // The locale is known and reported, but no texts are loaded before `initialize`.
  expect(i18next.language).toBeUndefined()
})

it('switches the texts and tells the services when the locale changes', async () => {
  store.dispatch(setAppLocale('en-US'))
  // The repeated choice must not be reported again: the list below holds "en-US" once.
  store.dispatch(setAppLocale('en-US'))
  // Starts with the earlier locale on purpose; the one chosen since then has to win.
  await i18NextService.initialize('es-ES')
  await vi.waitFor(() => expect(i18next.language).toBe('en-US'))
  await vi.waitFor(() => expect(getReportedLocales()).toEqual(['es-ES', 'en-US']))
})

it('keeps the theme of the native side in step with the choice', () => {
  store.dispatch(setSelectedTheme('base'))
  expect(document.documentElement.style.colorScheme).toBe('light')
})

it('knows when the device is offline', () => {
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  window.dispatchEvent(new Event('offline'))
  expect(store.getState().appShared.connectionStatus).toBe('OFFLINE')
  // Restored before the next event, so that `onLine` is true again when it is read.
  onLine.mockRestore()
  window.dispatchEvent(new Event('online'))
  expect(store.getState().appShared.connectionStatus).toBe('CONNECTED')
})

it('stores each set of flags whole', () => {
  launchDarklyService.flags$.next({ languageSwitcher: true, localisedSignUp: true })
  launchDarklyService.flags$.next({ languageSwitcher: false })
  // `localisedSignUp` is gone, because the second set replaces the first and isn't merged into it.
  expect(store.getState().appShared.featureFlags).toEqual({ languageSwitcher: false })
  expect(recordError).not.toHaveBeenCalled()
})
