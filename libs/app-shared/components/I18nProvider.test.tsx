/*
 * Tests the two components that hold back the screen at start: the provider until its texts are
 * loaded, the gate until the needed slices are read. The first runs a store with the real effects,
 * since setLanguage$ performs the later switches; the second drives a hand-made persistor.
 */
import { act, render, screen } from '@testing-library/react'
import { useTranslation } from 'react-i18next'
import { Provider } from 'react-redux'
import { expect, it } from 'vitest'
import { startStore } from '@veltra/testing/startStore'
import { setAppLocale, setFeatureFlags } from '../appShared'
import { appSharedEffects } from '../appShared/effects'
import { I18nProvider } from './I18nProvider'
import { PartialPersistGate } from './PartialPersistGate'

const ThemeName = () => <p>{useTranslation().t('THEME.ITEMS.DARK.NAME')}</p>

it('waits for the stored language, and shows English as long as that is disabled', async () => {
  const { store } = startStore(appSharedEffects)
  // Must precede the render, because the provider takes its locale once, at its first render.
  store.dispatch(setAppLocale('de-DE'))
  render(
    <Provider store={store}>
      <I18nProvider>
        <ThemeName />
      </I18nProvider>
    </Provider>,
  )
  expect(screen.queryByText('Dark')).toBeNull()
  expect(await screen.findByText('Dunkel')).toBeTruthy()
  // German shows at first because no flags are known yet. "fr,en" disables it, so English steps
  // in; "de,en" brings it back from the choice that stayed stored.
  const enable = (enabledLocales: string) =>
    act(async () => void store.dispatch(setFeatureFlags({ enabledLocales })))
  await enable('fr,en')
  expect(await screen.findByText('Dark')).toBeTruthy()
  await enable('de,en')
  expect(await screen.findByText('Dunkel')).toBeTruthy()
})

it('waits for the stored slices but for those left out', () => {
  // The gate reads the registry again when report() notifies it, so the list is changed first.
  // "account" is still pending at the end but is omitted, so the gate opens.
  let registry = ['settings', 'account']
  let report = () => {}
  const persistor = {
    getState: () => ({ registry, bootstrapped: false }),
    subscribe: (listener: () => void) => ((report = listener), () => {}),
  }
  const gate = (
    <PartialPersistGate persistor={persistor} omitReducers={['account']}>
      <p>Open</p>
    </PartialPersistGate>
  )
  render(gate)
  expect(screen.queryByText('Open')).toBeNull()
  registry = ['account']
  act(() => report())
  expect(screen.getByText('Open')).toBeTruthy()
})
