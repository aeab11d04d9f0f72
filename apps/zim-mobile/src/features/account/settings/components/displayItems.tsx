import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import {
  appLanguageSelector,
  enabledLanguagesSelector,
  quoteSelector,
  themeNameSelector,
} from '@veltra/app-shared/appShared'
import { languageSwitcherFeatureEnabled } from '@veltra/app-shared/flags/selectors'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { enableWebSocketDebugScreenSelector } from '@veltra/web-socket/state/selectors'

const Choice = ({ children }: { children: string }) => (
  <Text type="body2" tone="neutral" numberOfLines={1}>
    {children}
  </Text>
)

/** Only where there is something to choose from. */
export const LanguageSwitcherSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const language = useSelector(appLanguageSelector)
  const isOn = useSelector(languageSwitcherFeatureEnabled)
  const languages = i18NextService.availableLanguages(useSelector(enabledLanguagesSelector))
  if (!isOn || languages.length < 2) return null
  return (
    <AccountSectionItem
      title={t('Account.settings.appLanguage.label')}
      right={<Choice>{t(`LANGUAGE.ITEMS.${language.toUpperCase()}`)}</Choice>}
      onPress={() => navigate(Routes.AppLanguageSettings)}
    />
  )
}

export const AppCurrencySelectSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      title={t('Account.settings.appCurrency.label')}
      right={<Choice>{getCommonAssetName(useSelector(quoteSelector))}</Choice>}
      onPress={() => navigate(Routes.AppCurrencySettings)}
    />
  )
}

export const ThemeSelectSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      isLastItem
      title={t('Account.settings.theme.label')}
      right={<Choice>{t(useSelector(themeNameSelector))}</Choice>}
      onPress={() => navigate(Routes.ThemeSettings)}
    />
  )
}

/** For testers, so it is in no other language. */
export const WebsocketDebugSectionItem = () => {
  const { navigate } = useNavigation()
  if (!useSelector(enableWebSocketDebugScreenSelector)) return null
  return (
    <AccountSectionItem
      isLastItem
      title="WebSocket Debug"
      onPress={() => navigate(Routes.WebSocketDebugMessages)}
    />
  )
}
