import { NavigationContext } from '@react-navigation/native'
import { renderHook } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { expect, it, vi } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setAccountProfile } from '@veltra/user-account/actions'
import { useOpenCreateTrade } from './useOpenCreateTrade'

vi.mock('../lastTradedMarket', () => ({ getLastTradedMarket: () => ({ asksForForm: true, market: {} }) }))

const newBriton = [
  setFeatureFlags({ ukFinPromFlowsEnabled: true }),
  setAccountProfile({ country: 'GB', created_time: Date.now() / 1000 }),
]
/** That of the tab bar, which is never in front. */
const navigation = { isFocused: () => false } as never

it.each<[what: string, nextScreen: string, actions: Action[], opened: unknown[][]]>([
  ['opens the market', 'Home', [], [[Routes.AssetPairDetails, {}]]],
  ['leaves alone who has opened something else meanwhile', 'Account', [], []],
  ['tells a new British user how long they have to wait', 'Home', newBriton, [['OnboardingKycInfoPanel']]],
])('%s, and nothing else', async (_what, nextScreen, actions, opened) => {
  const navigate = vi.spyOn(navigationService, 'navigate').mockReset()
  const getRoute = vi.spyOn(navigationService, 'getCurrentRoute')
  getRoute.mockReturnValue({ key: 'Home', name: 'Home' })
  const { wrapper: App } = setUpApp(...actions)
  const wrapper = ({ children }: PropsWithChildren) => (
    <App>
      <NavigationContext value={navigation}>{children}</NavigationContext>
    </App>
  )
  const { result } = renderHook(useOpenCreateTrade, { wrapper })
  result.current.onOpenCreateTrade()
  getRoute.mockReturnValue({ key: nextScreen, name: nextScreen })
  await vi.dynamicImportSettled()
  expect(navigate.mock.calls.map(call => call.filter(Boolean))).toEqual(opened)
})
