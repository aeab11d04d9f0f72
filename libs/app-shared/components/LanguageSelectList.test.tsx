/*
 * Follows one change of language from the click to the screen. The click alters the stored locale,
 * the effects switch i18next, and the number formatter is selected anew from the state, so texts,
 * dates and numbers must all turn together. The callback and the tracking event are checked as
 * well.
 */
import { fireEvent, render, screen, within } from '@testing-library/react'
import { useTranslation } from 'react-i18next'
import { Provider } from 'react-redux'
import { expect, it, vi } from 'vitest'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { startStore } from '@veltra/testing/startStore'
import { setAppLocale, setFeatureFlags } from '../appShared'
import { appSharedEffects } from '../appShared/effects'
import { percentFormatterSelector } from '../formatting'
import { trackingService } from '../tracking/TrackingService'
import { I18nProvider } from './I18nProvider'
import { LanguageSelectList } from './LanguageSelectList'

/**
 * A spy without a replacement: calls are recorded and still reach the service.
 */
const trackEvent = vi.spyOn(trackingService, 'trackEvent')

/**
 * Joins a text, a date and a number in one paragraph, so a single query proves that all three
 * changed. Months count from 0, so 4 is May; 0.015 with two decimals reads 1.50%.
 */
const Sample = () => {
  const { t } = useTranslation()
  const { format } = useParameterizedSelector(percentFormatterSelector, { numDecimals: 2 })
  return (
    <p>
      {[t('THEME.ITEMS.DARK.NAME'), t('DATE_MED', { val: new Date(2024, 4, 9) }), format(0.015)].join(' | ')}
    </p>
  )
}

it('turns texts, dates and numbers to the chosen language at once', async () => {
  const { store } = startStore(appSharedEffects)
  store.dispatch(setAppLocale('en-US'))
  store.dispatch(setFeatureFlags({ enabledLocales: 'en-US,fr-FR,ja-JP,de-DE' }))
  const onLanguageSelected = vi.fn()
  render(
    <Provider store={store}>
      <I18nProvider>
        <Sample />
        <LanguageSelectList onLanguageSelected={onLanguageSelected} />
      </I18nProvider>
    </Provider>,
  )
  expect(screen.getByText('Dark | May 9, 2024 | 1.50%')).toBeTruthy()
  const languages = screen.getAllByRole('button')
  // Japanese is enabled by the flag but has no texts, so three of the four appear, in the flag's
  // order.
  expect(languages.map(language => language.textContent)).toEqual(['English', 'Français', 'Deutsch'])
  expect(within(screen.getByRole('button', { current: true })).getByText('English')).toBeTruthy()

  fireEvent.click(screen.getByText('Deutsch'))
  // The new texts arrive asynchronously, hence findByText here, where the English line could be
  // read at once.
  expect(await screen.findByText('Dunkel | 9. Mai 2024 | 1,50 %')).toBeTruthy()
  expect(within(screen.getByRole('button', { current: true })).getByText('Deutsch')).toBeTruthy()
  expect(onLanguageSelected).toHaveBeenCalledExactlyOnceWith('de')
  expect(trackEvent).toHaveBeenCalledWith('App language switched', { to: 'de', from: 'en' })
})
