import { createSelector } from 'reselect'
import type { RootState } from '@veltra/framework/state'
import { appModuleConfig } from '../appModule'
import { enabledLocalesFeatureSelector, featureFlagsHaveLoadedSelector } from '../flags/selectors'
import { i18NextService } from '../intl/i18NextService'
import { getLanguageTag, joinLocale, splitLocale } from '../intl/locale'

/** Whether the stored settings are back. */
export const appSharedRehydrated = ({ appShared }: RootState) => appShared._persist?.rehydrated ?? false

export const appQuotesSelector = () => appModuleConfig('appQuotes')

const storedQuoteSelector = ({ appShared }: RootState) => appShared.quote

/** The currency in which values show. */
export const quoteSelector = createSelector([storedQuoteSelector, appQuotesSelector], (quote, appQuotes) =>
  appQuotes.includes(quote) ? quote : 'USD',
)

export const isAppQuoteFactorySelector = createSelector([appQuotesSelector], appQuotes => {
  const quotes = new Set(appQuotes)
  return (currency: string) => quotes.has(currency)
})

export const enabledLocalesSelector = createSelector([enabledLocalesFeatureSelector], locales =>
  locales.split(','),
)

export const enabledLanguagesSelector = createSelector([enabledLocalesSelector], locales => [
  ...new Set(locales.map(locale => splitLocale(locale)[0])),
])

const wantedLanguageSelector = ({ appShared }: RootState) =>
  appShared.language || splitLocale(appModuleConfig('defaultLocale'))[0]

/**
 * What the user chose, or else the device's language. English takes its place while the flags disable it, or where this
 * release has no texts in it; the choice stays stored for the day when that changes.
 */
export const appLanguageSelector = createSelector(
  [wantedLanguageSelector, enabledLanguagesSelector, featureFlagsHaveLoadedSelector],
  (wanted, enabled, areFlagsKnown) =>
    areFlagsKnown && !i18NextService.availableLanguages(enabled).includes(wanted) ? 'en' : wanted,
)

/** Absent when neither the user, the app nor the device names one. */
export const appRegionSelector = ({ appShared }: RootState) =>
  appShared.region || splitLocale(appModuleConfig('defaultLocale'))[1] || splitLocale(getLanguageTag())[1]

/** "en-US", or "en" when no region is known. */
export const localeSelector = createSelector([appLanguageSelector, appRegionSelector], joinLocale)

export const selectedThemeSelector = ({ appShared }: RootState) => appShared.selectedTheme
export const systemThemeSelector = ({ appShared }: RootState) => appShared.systemTheme

/** The theme in force. */
export const themeSelector = createSelector(
  [selectedThemeSelector, systemThemeSelector],
  (selected, system) => selected ?? system,
)

/** Key of the text that names the user's choice. */
export const themeNameSelector = createSelector(
  [selectedThemeSelector],
  selected => `THEME.ITEMS.${selected?.toUpperCase() ?? 'AUTOMATIC'}.NAME`,
)

export const appStateSelector = ({ appShared }: RootState) => appShared.appState
export const appConnectionStatusSelector = ({ appShared }: RootState) => appShared.connectionStatus
export const isAppReadySelector = ({ appShared }: RootState) => appShared.ready
