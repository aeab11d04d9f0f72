import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { Screen } from '@veltra/design/screen'
import { isFuturesTradingAllowedToConnectSelector } from '@veltra/futures/slice/access'
import { Routes } from '@veltra/navigation/Routes'
import { createTopTabNavigator } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import type { HistoryTab } from '@veltra/orders/routes'
import { HistoryTabBar } from '../components/HistoryTabBar'
import { FuturesOrdersHistoryScreen } from './FuturesOrdersHistoryScreen'
import { FuturesTradesHistoryScreen } from './FuturesTradesHistoryScreen'
import { OrdersHistoryScreen } from './OrdersHistoryScreen'
import { PositionsHistoryScreen } from './PositionsHistoryScreen'
import { SpotTradesHistoryScreen } from './SpotTradesHistoryScreen'

const NAME = 'HistoryNavigator'

const Tabs = createTopTabNavigator()

const TABS: Readonly<Partial<Record<HistoryTab, Routes>>> = {
  positions: Routes.PositionsHistory,
  trades: Routes.TradesHistory,
  futuresOrders: Routes.FuturesOrdersHistory,
  futuresTrades: Routes.FuturesTradesHistory,
}

/** All that the user has traded. */
export const HistoryNavigator = () => {
  useRunMarkerOnce(NAME)
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { tab } = useParams<Routes.HistoryNavigator>()
  const initialTab = (tab && TABS[tab]) ?? Routes.OrdersHistory
  const hasFutures = useSelector(isFuturesTradingAllowedToConnectSelector)
  /** A swipe leads to every screen, so there is none without a tab but the one that was asked for. */
  const isOffered = (name: Routes) => hasFutures || name === initialTab
  return (
    <>
      <Screen
        bottomPadding={false}
        header={<Screen.NavBar title={t('tradingActivity.history.title')} onBack={goBack} />}
      >
        <Tabs.Navigator
          initialRouteName={initialTab}
          backBehavior="initialRoute"
          tabBar={props => <HistoryTabBar {...props} />}
        >
          <Tabs.Screen name={Routes.OrdersHistory} component={OrdersHistoryScreen} />
          <Tabs.Screen name={Routes.PositionsHistory} component={PositionsHistoryScreen} />
          <Tabs.Screen name={Routes.TradesHistory} component={SpotTradesHistoryScreen} />
          {isOffered(Routes.FuturesOrdersHistory) && (
            <Tabs.Screen name={Routes.FuturesOrdersHistory} component={FuturesOrdersHistoryScreen} />
          )}
          {isOffered(Routes.FuturesTradesHistory) && (
            <Tabs.Screen name={Routes.FuturesTradesHistory} component={FuturesTradesHistoryScreen} />
          )}
        </Tabs.Navigator>
      </Screen>
      <TimeToRender name={NAME} />
    </>
  )
}
