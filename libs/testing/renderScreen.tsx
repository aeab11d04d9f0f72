import { NavigationContainer } from '@react-navigation/native'
import { QueryClientProvider } from '@tanstack/react-query'
import { render } from '@testing-library/react'
import type { ComponentType, ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider, useSelector } from 'react-redux'
import { queryClient } from '@veltra/api/queryClient'
import { themeSelector } from '@veltra/app-shared/appShared'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { ThemeProvider as PaletteProvider } from '@veltra/design/palette/ThemeProvider'
import { ThemeProvider } from '@veltra/design/theme'
import type { Action } from '@veltra/framework/createAction'
import { getScreens } from '@veltra/navigation/holders'
import { navigatorRef } from '@veltra/navigation/navigationService'
import type { ParamsOf, RouteName } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { startStore } from './startStore'

const PHONE = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}

const Themes = ({ children }: { children: ReactNode }) => {
  const theme = useSelector(themeSelector)
  return (
    <ThemeProvider theme={theme === 'dark' ? 'dark' : 'light'}>
      <PaletteProvider name={theme}>{children}</PaletteProvider>
    </ThemeProvider>
  )
}

/**
 * What the app gives to its screens, after these actions: store, English texts, theme and server data. For hooks:
 *
 *   const { wrapper } = setUpApp(setAssets(ASSETS, 'currency'))
 *   const { result } = renderHook(useBalances, { wrapper })
 */
export const setUpApp = (...actions: readonly Action[]) => {
  void i18NextService.initialize('en-US')
  const { store, dispatched } = startStore()
  actions.forEach(store.dispatch)
  dispatched.length = 0
  queryClient.clear()

  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={PHONE}>
        <QueryClientProvider client={queryClient}>
          <Themes>{children}</Themes>
        </QueryClientProvider>
      </SafeAreaProvider>
    </Provider>
  )
  return { store, dispatched, wrapper }
}

const { Navigator, Screen } = createStackNavigator()
const Elsewhere = () => null

interface Place {
  screen: ComponentType
  params?: object
  /** The route under which the screen is open. */
  name?: string
}

type OfStack<Name extends RouteName> = { name: Name; screen?: never } & (undefined extends ParamsOf<Name>
  ? { params?: ParamsOf<Name> }
  : { params: ParamsOf<Name> })

/** Those that React keeps from needless renders are objects. */
const isComponent = (place: object): place is ComponentType =>
  typeof place === 'function' || '$$typeof' in place

/**
 * Shows a screen as the app does, after these actions. It may lead to every other route, all of which are empty.
 *
 *   renderScreen(OpenOrders, ordersLoaded([limitOrder]))
 *   fireEvent.click(screen.getByText('0.5 BTC'))
 *   expect(getCurrentRoute()).toMatchObject({ name: Routes.OrderDetails, params: { orderId: 'A' } })
 *
 * A screen that needs parameters comes with them: `renderScreen({ screen: OrderDetails, params: { orderId: 'A' } })`. Any
 * screen of the app's stacks is found by its name, and loads itself: `renderScreen({ name: Routes.Settings })`.
 */
export const renderScreen = <Name extends RouteName>(
  place: ComponentType | Place | OfStack<Name>,
  ...actions: readonly Action[]
) => {
  const { screen, params, name = 'TestedScreen' } = isComponent(place) ? { screen: place } : place
  const Tested = screen ?? getScreens().get(name)?.component
  if (!Tested) throw new Error(`No stack has a screen named ${name}.`)
  const { wrapper, ...app } = setUpApp(...actions)
  const others = new Set([...Object.values<string>(Routes), ...getScreens().keys()])
  others.delete(name)
  const view = render(
    <NavigationContainer ref={navigatorRef} documentTitle={{ enabled: false }}>
      <Navigator initialRouteName={name} screenOptions={{ headerShown: false }}>
        <Screen name={name} initialParams={params}>
          {() => <Tested />}
        </Screen>
        {[...others].map(route => (
          <Screen key={route} name={route} component={Elsewhere} />
        ))}
      </Navigator>
    </NavigationContainer>,
    { wrapper },
  )
  return { ...view, ...app }
}
