import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { FloatingFooter } from '@veltra/common-components/FloatingFooter'
import { Toast } from '@veltra/common-components/toast'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { UnseenTitle } from '@veltra/design/screen/UnseenTitle'
import { useTheme } from '@veltra/design/theme'
import { Routes } from '@veltra/navigation/Routes'
import { createTopTabNavigator } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { isAndroid } from '@veltra/platform/os'
import { setStatusBarStyle } from '@veltra/platform/statusBar'
import { DisabledPermissionsBanner } from '../components/DisabledPermissionsBanner'
import { PriceAlertsTabBar } from '../components/PriceAlertsTabBar'
import { ActivePriceAlerts } from './ActivePriceAlerts'
import { HistoryPriceAlerts } from './HistoryPriceAlerts'

const NAME = 'PriceAlertsNavigator'

const Tabs = createTopTabNavigator()

/** The shell leaves the bar of these screens alone, as only they know whether iPhones show them as a sheet. */
const useStatusBar = (isModal = false) => {
  const isDark = useTheme() === 'dark'
  useFocusEffect(
    useCallback(() => {
      if (!isAndroid) setStatusBarStyle(isModal || isDark ? 'light-content' : 'dark-content')
    }, [isModal, isDark]),
  )
}

/** The user's price alerts: those that wait, and those that have gone off. */
export const PriceAlertsNavigator = () => {
  useRunMarkerOnce(NAME)
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { isModal, tab } = useParams<Routes.PriceAlertsNavigatorFullScreen>()
  useStatusBar(isModal)
  return (
    <>
      <UnseenTitle>{t('notificationCenter.alertsTab.tabLabel')}</UnseenTitle>
      <Screen isModal={isModal}>
        <Tabs.Navigator
          initialRouteName={tab === 'history' ? Routes.HistoryPriceAlerts : Routes.ActivePriceAlerts}
          backBehavior="initialRoute"
          tabBar={props => <PriceAlertsTabBar {...props} />}
        >
          <Tabs.Screen name={Routes.ActivePriceAlerts} component={ActivePriceAlerts} />
          <Tabs.Screen name={Routes.HistoryPriceAlerts} component={HistoryPriceAlerts} />
        </Tabs.Navigator>
        <FloatingFooter>
          <Layout flex gap={3}>
            <DisabledPermissionsBanner />
            <Button
              emphasis="medium"
              zimHasBlurBackground
              text={t('priceAlerts.create.title')}
              onPress={() => navigate(Routes.CreateAlertPanelInsideModal)}
            />
          </Layout>
        </FloatingFooter>
        <Toast.Modal />
      </Screen>
      <TimeToRender name={NAME} />
    </>
  )
}
