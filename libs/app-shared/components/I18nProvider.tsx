import i18next from 'i18next'
import { Suspense, useState, type ReactNode } from 'react'
import { I18nextProvider } from 'react-i18next'
import { localeSelector } from '../appShared'
import { useSelectorSnapshot } from '../appShared/useSelectorSnapshot'
import { i18NextService } from '../intl/i18NextService'

export const I18nProvider = ({ children }: { children: ReactNode }) => {
  const locale = useSelectorSnapshot(localeSelector)
  // Before the children render, or all of them would have to wait for an effect.
  useState(() => void i18NextService.initialize(locale))

  return (
    <I18nextProvider i18n={i18next}>
      <Suspense fallback={null}>{children}</Suspense>
    </I18nextProvider>
  )
}
