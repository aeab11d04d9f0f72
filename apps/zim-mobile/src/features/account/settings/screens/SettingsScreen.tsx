import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import {
  AppCurrencySelectSectionItem,
  LanguageSwitcherSectionItem,
  ThemeSelectSectionItem,
  WebsocketDebugSectionItem,
} from '../components/displayItems'
import { HidePortfolioBalancesSectionItem } from '../components/HidePortfolioBalancesSectionItem'
import {
  PersistOrderFormDetailsSwitchSectionItem,
  SkipOrderConfirmationSwitchSectionItem,
} from '../components/orderCreationItems'

/** How the app looks and behaves, on all its screens. */
export const SettingsScreen = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  return (
    <Screen scrollable header={<Screen.NavBar title={t('Account.settings.title')} onBack={goBack} />}>
      <Screen.ScrollView>
        <AccountContainer spacingBottom={5} spacingHorizontal={3}>
          {useSelector(isAuthenticatedSelector) && (
            <>
              <HidePortfolioBalancesSectionItem />
              <PersistOrderFormDetailsSwitchSectionItem />
              <SkipOrderConfirmationSwitchSectionItem />
            </>
          )}
          <LanguageSwitcherSectionItem />
          <AppCurrencySelectSectionItem />
          <ThemeSelectSectionItem />
          <WebsocketDebugSectionItem />
        </AccountContainer>
      </Screen.ScrollView>
    </Screen>
  )
}
