import { Toast } from '@veltra/common-components/toast'
import { Screen } from '@veltra/design/screen'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import { Routes } from '@veltra/navigation/Routes'
import { createTopTabNavigator } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useParams } from '@veltra/navigation/useParams'
import { CheckPositionExists } from '@veltra/orders/lists/positionGuards'
import { OpenBundledPositionDetail } from '../components/bundledPosition'
import { OpenPositionTabBar } from '../components/OpenPositionTabBar'
import { OpenPositionTrades } from '../components/OpenPositionTrades'

const Tabs = createTopTabNavigator()

/** The open positions of a market, summed up and one by one. */
export const OpenPositionScreen = () => {
  const { params } = useParams<Routes.OpenPositionNavigator>()
  const { assetPairId = '' } = params
  return (
    <Screen isModal>
      <Tabs.Navigator
        initialRouteName={Routes.OpenPositionDetails}
        backBehavior="initialRoute"
        tabBar={props => <OpenPositionTabBar {...props} assetPairId={assetPairId} />}
      >
        <Tabs.Screen name={Routes.OpenPositionDetails}>
          {() => <OpenBundledPositionDetail assetPairId={assetPairId} />}
        </Tabs.Screen>
        <Tabs.Screen name={Routes.OpenPositionTrades}>
          {() => <OpenPositionTrades assetPairId={assetPairId} />}
        </Tabs.Screen>
      </Tabs.Navigator>
      <OpenBundledPositionsPoller />
      <CheckPositionExists />
      <Toast.Modal />
    </Screen>
  )
}
