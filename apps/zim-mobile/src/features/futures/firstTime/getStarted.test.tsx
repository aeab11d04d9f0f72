import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { acceptFuturesTermsAndConditions, setHasFuturesAccount } from '@veltra/futures/slice/actions'
import { getCurrentRoute, navigatorRef, resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { FutureFTUEDeepLink } from './screens/FutureFTUEDeepLink'
import { FuturesGetStartedScreen } from './screens/FuturesGetStartedScreen'
import { FuturesLearnMoreScreen } from './screens/FuturesLearnMoreScreen'

const { Navigator, Screen } = createStackNavigator()
const Introduction = () => (
  <Navigator>
    <Screen name={Routes.FuturesGetStarted} component={FuturesGetStartedScreen} />
  </Navigator>
)

it('closes the introduction beneath the terms once they are accepted or have failed', () => {
  const { store } = renderScreen(
    { screen: Introduction, name: Routes.FuturesFTUE },
    setCsrfAuth('held'),
    setAuthenticated(true),
  )
  act(() => resetRoot({ index: 1, routes: [{ name: Routes.Root }, { name: Routes.FuturesFTUE }] }))
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }))
  const { type } = acceptFuturesTermsAndConditions
  act(() => void store.dispatch(addLoadingAction(type)))
  act(() => void store.dispatch(removeLoadingAction(type)))
  expect(navigatorRef.getRootState()?.routes.map(({ name }) => name)).toEqual([
    Routes.Root,
    Routes.FuturesAcceptTermsAndConditionsPanel,
  ])
})

it('leads a link to an introduction only once it is known who has an account', () => {
  const { store } = renderScreen(
    FutureFTUEDeepLink,
    setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: [] }),
    setCsrfAuth('held'),
    setAuthenticated(true),
  )
  const readRoutes = () => navigatorRef.getRootState()?.routes.map(({ name }) => name)
  act(() => void store.dispatch(setAccountSettings({ trade_futures: true } as never)))
  expect(readRoutes()).not.toContain(Routes.FuturesFTUE)
  act(() => void store.dispatch(setHasFuturesAccount(true)))
  expect(readRoutes()).toContain(Routes.FuturesFTUE)
})

it('lets who waits in vain for a link to futures go to the start', () => {
  renderScreen(
    FutureFTUEDeepLink,
    setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: [] }),
    setCsrfAuth('held'),
    setAuthenticated(true),
    setAccountSettings({ trade_futures: true } as never),
  )
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})

it('leads a link to futures back to the start for who may not open an account', () => {
  const { store } = renderScreen(
    FutureFTUEDeepLink,
    setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: ['DE'] }),
    setCsrfAuth('held'),
    setAuthenticated(true),
    setAccountSettings({ trade_futures: true } as never),
  )
  act(() => void store.dispatch(setAccountProfile({ country: 'DE' })))
  expect(navigatorRef.getRootState()?.routes.map(({ name }) => name)).toEqual([Routes.Root])
})

it.each([
  [true, [setHasFuturesAccount(false)], 'Get started', Routes.FuturesAcceptTermsAndConditionsPanel],
  [false, [], 'Get started', Routes.FuturesRestrictedPanel],
  [true, [], 'Trade futures', Routes.AssetPairDetails],
])(
  'leads from reading about futures to the terms only who may open an account and has none: %s, %j',
  (trade_futures, known, name, route) => {
    renderScreen(
      FuturesLearnMoreScreen,
      setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: [] }),
      setCsrfAuth('held'),
      setAuthenticated(true),
      setAccountSettings({ trade_futures } as never),
      ...known,
    )
    fireEvent.click(screen.getByRole('button', { name }))
    expect(getCurrentRoute()?.name).toBe(route)
  },
)
