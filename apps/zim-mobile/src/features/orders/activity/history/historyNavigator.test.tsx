import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import * as orders from '@veltra/api/operations/orders'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { markLoadingDone, markLoadingFailed } from '@veltra/framework/loading'
import { setFuturesOrdersHistory } from '@veltra/futures/history/actions'
import {
  fetchFuturesInstruments,
  futuresResetSession,
  setFuturesError,
  setFuturesSignedIn,
  setHasFuturesAccount,
  setTrades,
  storeFuturesInstruments,
} from '@veltra/futures/slice/actions'
import type { FuturesTrade } from '@veltra/futures/symbols/records'
import { fetchPositionsHistory, setPositionsHistory } from '@veltra/margin/history/actions'
import { getCurrentRoute, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import {
  loadMoreTradesHistory,
  loadTradesHistory,
  setGroupedTradesHistory,
  setTradesHistory,
  setTradesHistoryCount,
} from '@veltra/orders/trades/actions'
import type { Trade } from '@veltra/orders/trades/Trade'
import { renderScreen } from '../../../../testing'
import { FuturesOrdersHistoryScreen } from './screens/FuturesOrdersHistoryScreen'
import { HistoryNavigator } from './screens/HistoryNavigator'
import { SpotTradesHistoryScreen } from './screens/SpotTradesHistoryScreen'
import { TradesHistoryScreen } from './screens/TradesHistoryScreen'

vi.spyOn(orders, 'getOrderHistory').mockResolvedValue({
  data: { result: { closed: [], close_count: 0 } },
} as never)

it.each([
  [undefined, Routes.OrdersHistory],
  ['positions', Routes.PositionsHistory],
  ['trades', Routes.TradesHistory],
  ['futuresOrders', Routes.FuturesOrdersHistory],
])('opens with %s on %s, and offers futures only to who trades them', async (tab, route) => {
  renderScreen({ screen: HistoryNavigator, params: { tab } })
  const tabs = await screen.findAllByRole('tab')
  expect(getCurrentRoute()?.name).toBe(route)
  expect(tabs.map(({ textContent }) => textContent)).toEqual(['Orders', 'Positions', 'Trades'])
})

it('shows another tab when it is opened for that once more', async () => {
  renderScreen({ screen: HistoryNavigator, params: { tab: 'positions' } })
  await screen.findAllByRole('tab')
  act(() => navigatorRef.dispatch(CommonActions.navigate('TestedScreen', { tab: 'trades' }, { pop: true })))
  await vi.waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.TradesHistory))
})

it('stays on the tab of futures while their session begins anew', async () => {
  const { store } = renderScreen(
    { screen: HistoryNavigator, params: {} },
    storeFuturesInstruments([]),
    setFuturesSignedIn(true),
  )
  fireEvent.click(await screen.findByRole('tab', { name: 'Futures trades' }))
  act(() => void store.dispatch(futuresResetSession()))
  expect(getCurrentRoute()?.name).toBe(Routes.FuturesTradesHistory)
})

it('never takes positions that could not be loaded for none', async () => {
  const { store, dispatched } = renderScreen({ screen: HistoryNavigator, params: { tab: 'positions' } })
  await screen.findAllByRole('tab')
  expect(screen.queryByText('No closed margin positions yet')).toBeNull()

  act(() => void store.dispatch(markLoadingFailed(fetchPositionsHistory.type)))
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  expect(dispatched).toContainEqual(fetchPositionsHistory())

  act(() => void store.dispatch(setPositionsHistory([])))
  act(() => void store.dispatch(markLoadingDone(fetchPositionsHistory.type)))
  await screen.findByText('No closed margin positions yet')
})

it('calls no futures orders none while their markets are still to come', async () => {
  const { store } = renderScreen(FuturesOrdersHistoryScreen, setFuturesOrdersHistory([]))
  expect(screen.queryByText('No closed orders yet')).toBeNull()
  act(() => void store.dispatch(markLoadingFailed(fetchFuturesInstruments.type)))
  await screen.findByText('We couldn’t load this.')
  act(() => void store.dispatch(storeFuturesInstruments([])))
  expect(await screen.findByText('No closed orders yet')).toBeTruthy()
})

it('offers to load a further page again that could not be loaded', async () => {
  const trades = Array.from(
    { length: 30 },
    (_, index) =>
      ({
        transaction_id: String(index),
        base: 'XBT',
        quote: 'USD',
        type: 'buy',
        price: '1',
        volume: '1',
      }) as Trade,
  )
  const { store, dispatched } = renderScreen(
    SpotTradesHistoryScreen,
    setTradesHistory(trades),
    setGroupedTradesHistory([{ name: 'older', trades }]),
    setTradesHistoryCount(45),
  )
  expect(screen.queryByText('Try again')).toBeNull()
  act(() => void store.dispatch(markLoadingFailed(loadMoreTradesHistory.type)))
  fireEvent.click(screen.getByText('Try again'))
  expect(dispatched.at(-1)).toEqual(loadMoreTradesHistory())
})

const FUTURES_TRADER = [
  setCsrfAuth('held'),
  setAuthenticated(true),
  setHasFuturesAccount(true),
  setFuturesSignedIn(true),
]

it('calls no trades none while those of futures are missing, and waits for none where futures are not traded', async () => {
  const { store } = renderScreen(TradesHistoryScreen, ...FUTURES_TRADER, setTradesHistory([]))
  expect(screen.queryByText('No trades yet')).toBeNull()
  act(() => void store.dispatch(setFuturesError('websocket', 'offline')))
  expect(await screen.findByText('Try again')).toBeTruthy()
  act(() => void store.dispatch(setFeatureFlags({ futuresEnabled: true, futuresTradingEnabled: false })))
  act(() => void store.dispatch(setFuturesError('websocket')))
  expect(await screen.findByText('No trades yet')).toBeTruthy()
})

it('tells beside trades of futures that those of spot markets could not be loaded', async () => {
  const trade = { transaction_id: 'A', instrument: 'PF_XBTUSD', pair: 'BTC/USD', type: 'buy', time: '1' }
  const { store } = renderScreen(
    TradesHistoryScreen,
    ...FUTURES_TRADER,
    setTrades({ A: { ...trade, price: '3', volume: '0.17' } as FuturesTrade }),
  )
  act(() => void store.dispatch(markLoadingFailed(loadTradesHistory.type)))
  expect(await screen.findByText('Try again')).toBeTruthy()
  expect(screen.getByText(/0\.17/)).toBeTruthy()
})
