import { renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { createStore } from 'redux'
import { expect, it, vi } from 'vitest'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useOpenCreateTrade } from './useOpenCreateTrade'

vi.mock('../lastTradedMarket', () => ({ getLastTradedMarket: () => ({ asksForForm: true, market: {} }) }))

it.each([
  ['opens the market', 'Home', [[Routes.AssetPairDetails, {}]]],
  ['leaves alone who has opened something else meanwhile', 'Account', []],
])('%s once its code is there', async (_what, nextScreen, opened) => {
  const navigate = vi.spyOn(navigationService, 'navigate').mockReset()
  const getRoute = vi.spyOn(navigationService, 'getCurrentRoute')
  getRoute.mockReturnValue({ key: 'Home', name: 'Home' })
  const store = createStore(() => ({}))
  const { result } = renderHook(useOpenCreateTrade, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  })
  result.current.onOpenCreateTrade()
  getRoute.mockReturnValue({ key: nextScreen, name: nextScreen })
  await vi.dynamicImportSettled()
  expect(navigate.mock.calls).toEqual(opened)
})
