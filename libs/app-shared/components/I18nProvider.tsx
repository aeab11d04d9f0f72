import i18next from 'i18next'
import { Suspense, useEffect, useState, type ReactNode } from 'react'
import { I18nextProvider } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { enabledLanguagesSelector, localeSelector, setAppLocale } from '../appShared'
import { useSelectorSnapshot } from '../appShared/useSelectorSnapshot'
import { featureFlagsHaveLoadedSelector } from '../flags/selectors'
import { i18NextService } from '../intl/i18NextService'
import { splitLocale } from '../intl/locale'

/** Turns to English when the language in use is not, or no longer, among the enabled ones. */
const useEnabledLanguage = () => {
  const dispatch = useDispatch()
  const enabledLanguages = useSelector(enabledLanguagesSelector)
  const haveFlagsLoaded = useSelector(featureFlagsHaveLoadedSelector)

  useEffect(() => {
    const [language] = splitLocale(i18next.language ?? '')
    if (haveFlagsLoaded && !enabledLanguages.includes(language)) dispatch(setAppLocale('en'))
  }, [dispatch, enabledLanguages, haveFlagsLoaded])
}

export const I18nProvider = ({ children }: { children: ReactNode }) => {
  const locale = useSelectorSnapshot(localeSelector)
  // Before the children render, or all of them would have to wait for an effect.
  useState(() => void i18NextService.initialize(locale))
  useEnabledLanguage()

  return (
    <I18nextProvider i18n={i18next}>
      <Suspense fallback={null}>{children}</Suspense>
    </I18nextProvider>
  )
}
