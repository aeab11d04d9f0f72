// Part of the package's interface; the app's own screens don't show it.

import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSelector } from 'react-redux'
import { appLanguageSelector, enabledLanguagesSelector } from '../appShared'
import { i18NextService } from '../intl/i18NextService'
import { LanguageListItem } from './LanguageListItem'
import { useLanguageSelect } from './useLanguageSelect'

interface Props {
  onLanguageSelected?: (language: string) => void
}

/** The languages that the app speaks and that are switched on, each under its own name. */
export const LanguageSelectList = ({ onLanguageSelected }: Props) => {
  const { t } = useTranslation()
  const appLanguage = useSelector(appLanguageSelector)
  const languages = i18NextService.availableLanguages(useSelector(enabledLanguagesSelector))
  const selectLanguage = useLanguageSelect({ onLanguageSelected })

  return (
    <View>
      {languages.map((language, index) => (
        <LanguageListItem
          key={language}
          text={t(`LANGUAGE.ITEMS.${language.toUpperCase()}`)}
          value={language}
          selected={language === appLanguage}
          showDivider={index < languages.length - 1}
          onSelect={selectLanguage}
        />
      ))}
    </View>
  )
}
