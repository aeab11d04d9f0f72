import { createBottomTabNavigator, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'
import { useTranslation } from 'react-i18next'
import { BottomTabBar } from '@veltra/common-components/BottomTabBar'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { AssetPair } from '@veltra/design/icons/AssetPair'
import { LineChartAxis } from '@veltra/design/icons/LineChartAxis'
import { User } from '@veltra/design/icons/User'
import { Wallet } from '@veltra/design/icons/Wallet'
import { FoundationText } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { noHeadersOption } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { AccountStackComponent } from '../../features/account'
import { HomeScreen } from '../../features/markets'
import { TradingActivityNavigator } from '../../features/orders'
import { BalancesStackComponent } from '../../features/portfolio'
import { TradeButton } from './TradeButton'

const { color } = Foundation

const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator()

export const MarketsStackComponent = () => (
  <Stack.Navigator initialRouteName={Routes.MarketsNavigation} screenOptions={noHeadersOption}>
    <Stack.Screen name={Routes.MarketsNavigation} component={HomeScreen} />
  </Stack.Navigator>
)

export const TradesStackComponent = () => (
  <Stack.Navigator screenOptions={noHeadersOption}>
    <Stack.Screen name={Routes.Trades} component={TradingActivityNavigator} />
  </Stack.Navigator>
)

const TAB_COLORS = {
  dark: { selected: color.white.pure, other: color.grey[500] },
  light: { selected: color.purple[500], other: color.grey[600] },
}

type TabIcon = ComponentType<{ size: number; color: string }>

const MAIN_TABS: readonly { name: Routes; title: string; component: ComponentType; Icon: TabIcon }[] = [
  {
    name: Routes.Markets,
    title: 'Tabs.Markets',
    component: MarketsStackComponent,
    Icon: getFoundationalComponent(AssetPair),
  },
  {
    name: Routes.Trades,
    title: 'Tabs.Trading',
    component: TradesStackComponent,
    Icon: getFoundationalComponent(LineChartAxis),
  },
  {
    name: Routes.Balances,
    title: 'Tabs.Balances',
    component: BalancesStackComponent,
    Icon: getFoundationalComponent(Wallet),
  },
  {
    name: Routes.Account,
    title: 'Tabs.Account',
    component: AccountStackComponent,
    Icon: getFoundationalComponent(User),
  },
]

/** Keeps the trade button's slot in the bar; it can never be selected. */
const FakeScreen = () => null

export const MainTabsStack = () => {
  const { t } = useTranslation()
  const { selected, other } = TAB_COLORS[useTheme()]

  const screens = MAIN_TABS.map(({ name, title, component, Icon }) => {
    const options: BottomTabNavigationOptions = {
      title: t(title),
      tabBarAccessibilityLabel: `Go to ${t(title)}`,
      tabBarIcon: ({ focused }) => <Icon size={28} color={focused ? selected : other} />,
      tabBarLabel: ({ focused }) => (
        <FoundationText
          type="plex/12/medium"
          color={focused ? selected : other}
          numberOfLines={1}
          spacingTop={2}
        >
          {t(title)}
        </FoundationText>
      ),
    }
    return <Tabs.Screen key={name} name={name} component={component} options={options} />
  })
  const tradeButton = (
    <Tabs.Screen
      key="fakeScreenName"
      name="fakeScreenName"
      component={FakeScreen}
      options={{ tabBarButton: () => <TradeButton /> }}
    />
  )

  return (
    <Tabs.Navigator
      initialRouteName={Routes.Markets}
      backBehavior="initialRoute"
      tabBar={props => <BottomTabBar {...props} />}
      screenOptions={{ headerShown: false }}
    >
      {[...screens.slice(0, 2), tradeButton, ...screens.slice(2)]}
    </Tabs.Navigator>
  )
}
