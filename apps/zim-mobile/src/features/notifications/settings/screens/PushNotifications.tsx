import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { pushNotificationsSettingsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { PushNotificationsSwitchItem } from '../components/PushNotificationsSwitchItem'
import {
  ComingSoonSection,
  FundingAlertsSection,
  PriceAlertsSection,
  TradingAlertsSection,
} from '../components/sections'

/** What the user wants to be notified of. */
export const PushNotifications = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title={t('PushNotifications.notifications')} onBack={goBack} />}
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={3}>
          <AccountContainer spacingBottom={5}>
            <PushNotificationsSwitchItem />
          </AccountContainer>
          {useSelector(pushNotificationsSettingsEnabledSelector) && (
            <>
              <TradingAlertsSection />
              <FundingAlertsSection />
              <PriceAlertsSection />
              <ComingSoonSection />
            </>
          )}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
