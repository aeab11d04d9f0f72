import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs'
import { Fragment, type ComponentType } from 'react'
import { useTranslation } from 'react-i18next'
import { createProfiledBottomTabBarButton } from '@veltra/app-shared/performance/createProfiledBottomTabBarButton'
import { BottomTabBar } from '@veltra/common-components/BottomTabBar'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { AssetPair } from '@veltra/design/icons/AssetPair'
import { LineChartAxis } from '@veltra/design/icons/LineChartAxis'
import { User } from '@veltra/design/icons/User'
import { Wallet } from '@veltra/design/icons/Wallet'
import { FoundationText } from '@veltra/design/text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import { useTheme } from '@veltra/design/theme'
import { registerScreens } from '@veltra/navigation/holders'
import { Routes } from '@veltra/navigation/Routes'
import { drawScreen } from '@veltra/navigation/ScreenBoundary'
import { createTabNavigator } from '@veltra/navigation/tabs/createTabNavigator'
import { gatherScreens } from '../edition/gather'
import { AccountStackComponent } from './AccountStack'
import { TradeButton } from './TradeButton'

const { color } = Foundation

const Tabs = createTabNavigator()

const TAB_COLORS = {
  dark: { selected: color.white.pure, other: color.grey[500] },
  light: { selected: color.purple[500], other: color.grey[600] },
}

type TabProps = Parameters<typeof drawScreen>[0] & { route: { name: string } }

/**
 * Figures, and sentences with links in them, stay in the language in which they were first written. So the tabs begin anew
 * with another language, but for the one where the user has just chosen it.
 */
const TabInLanguage = (props: TabProps) => {
  const { language } = useTranslation().i18n
  return (
    <Fragment key={props.route.name === Routes.Account ? undefined : language}>{drawScreen(props)}</Fragment>
  )
}
const drawTab = (props: TabProps) => <TabInLanguage {...props} />

type Tab = {
  name: Routes
  title: string
  Icon: ComponentType<{ size: number; color: string }>
  button?: BottomTabNavigationOptions['tabBarButton']
}

const MAIN_TABS: readonly Tab[] = [
  {
    name: Routes.Markets,
    title: 'Tabs.Markets',
    Icon: getFoundationalComponent(AssetPair),
  },
  {
    name: Routes.Trades,
    title: 'Tabs.Trading',
    Icon: getFoundationalComponent(LineChartAxis),
    button: createProfiledBottomTabBarButton(Routes.Trades),
  },
  {
    name: Routes.Balances,
    title: 'Tabs.Balances',
    Icon: getFoundationalComponent(Wallet),
    button: createProfiledBottomTabBarButton('Portfolio'),
  },
  {
    name: Routes.Account,
    title: 'Tabs.Account',
    Icon: getFoundationalComponent(User),
    button: createProfiledBottomTabBarButton(Routes.Account),
  },
]

const COMPONENTS = Object.fromEntries([...gatherScreens('tabs'), [Routes.Account, AccountStackComponent]])

registerScreens(
  Routes.Main,
  MAIN_TABS.map(tab => [tab.name]),
)

/** Keeps the trade button's slot in the bar; it can never be selected. */
const FakeScreen = () => null

export const MainTabsStack = () => {
  const { t } = useTranslation()
  const { selected, other } = TAB_COLORS[useTheme()]

  const screens = MAIN_TABS.map(({ name, title, Icon, button }) => {
    const options: BottomTabNavigationOptions = {
      title: t(title),
      tabBarAccessibilityLabel: `Go to ${t(title)}`,
      tabBarIcon: ({ focused, size }) => <Icon size={size} color={focused ? selected : other} />,
      tabBarLabel: ({ focused, children }) => (
        <FoundationText
          type="plex/12/medium"
          color={focused ? selected : other}
          numberOfLines={1}
          maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
          spacingTop={2}
        >
          {children}
        </FoundationText>
      ),
      ...(button && { tabBarButton: button }),
    }
    return <Tabs.Screen key={name} name={name} component={COMPONENTS[name] ?? FakeScreen} options={options} />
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
      screenLayout={drawTab}
    >
      {[...screens.slice(0, 2), tradeButton, ...screens.slice(2)]}
    </Tabs.Navigator>
  )
}
