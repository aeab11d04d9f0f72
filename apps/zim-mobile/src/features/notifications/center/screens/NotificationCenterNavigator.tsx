import { useTranslation } from 'react-i18next'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { Screen } from '@veltra/design/screen'
import { UnseenTitle } from '@veltra/design/screen/UnseenTitle'
import { Routes } from '@veltra/navigation/Routes'
import { createTopTabNavigator } from '@veltra/navigation/tabs/createTopTabNavigator'
import { NotificationCenterTabBar } from '../components/NotificationCenterTabBar'
import { NotificationCenterAlertsTab } from './NotificationCenterAlertsTab'
import { NotificationCenterNotificationsTab } from './NotificationCenterNotificationsTab'

const NAME = 'NotificationCenterNavigator'

const Tabs = createTopTabNavigator()

const TABS = [
  [Routes.NotificationCenterNotificationsTab, NotificationCenterNotificationsTab],
  [Routes.NotificationCenterAlertsTab, NotificationCenterAlertsTab],
] as const

/** What the user has been told, beside the alerts that wait. */
export const NotificationCenterNavigator = () => {
  useRunMarkerOnce(NAME)
  const { t } = useTranslation()
  return (
    <>
      <UnseenTitle>{t('notificationCenter.notificationsTab.tabLabel')}</UnseenTitle>
      <Screen scrollable>
        <Tabs.Navigator
          initialRouteName={Routes.NotificationCenterNotificationsTab}
          backBehavior="initialRoute"
          tabBar={props => <NotificationCenterTabBar {...props} />}
        >
          {TABS.map(([name, component]) => (
            <Tabs.Screen key={name} name={name} component={component} />
          ))}
        </Tabs.Navigator>
      </Screen>
      <TimeToRender name={NAME} />
    </>
  )
}
