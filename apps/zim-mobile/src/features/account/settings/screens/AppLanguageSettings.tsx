import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { appLanguageSelector, enabledLanguagesSelector } from '@veltra/app-shared/appShared'
import { useLanguageSelect } from '@veltra/app-shared/components/useLanguageSelect'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Check } from '@veltra/design/icons/Check'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

/** The languages that the app speaks, each under its own name. */
export const AppLanguageSettings = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const current = useSelector(appLanguageSelector)
  const languages = i18NextService.availableLanguages(useSelector(enabledLanguagesSelector))
  const selectLanguage = useLanguageSelect()

  const choose = (language: string) => {
    selectLanguage(language)
    void sheet.current?.dismiss()
  }
  return (
    <BottomSheet ref={sheet} title={t('Account.settings.appLanguage.label')}>
      {languages.map(language => (
        <AccountSectionItem
          key={language}
          title={t(`LANGUAGE.ITEMS.${language.toUpperCase()}`)}
          right={language === current && <Check size="sm" tone="primary" />}
          isSelected={language === current}
          onPress={() => choose(language)}
        />
      ))}
    </BottomSheet>
  )
}
