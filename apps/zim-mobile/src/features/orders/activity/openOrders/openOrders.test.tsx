import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { cancelAllOrders } from '@veltra/orders/cancelling/actions'
import type { ClosedOrderWithAssets, OpenOrder, Order } from '@veltra/orders/order'
import { renderScreen } from '../../../../testing'
import { getOpenEntries, getOpenOrdersEntries } from './hooks/openOrdersEntries'
import { sumUpOpenOrders } from './hooks/useOpenOrdersTotalValue'
import { OpenOrdersModal } from './screens/OpenOrdersModal'

const NOTHING = {
  openOrders: [],
  count: { lacks: [], isLoading: false },
  recentOrders: [],
  areRecentOrdersLoading: false,
  haveRecentOrdersFailed: false,
}
const openOrders = [{ orderId: 'A' }] as OpenOrder[]
const recentOrders = [{ orderId: 'Z' }] as ClosedOrderWithAssets[]

it.each([
  [{ count: { lacks: [], isLoading: true } }, 'openHeader openSkeleton openSkeleton openSkeleton'],
  [{ openOrders, count: { lacks: [], isLoading: true } }, 'openHeader open openSkeleton'],
  [{ count: { lacks: ['futures' as const], isLoading: false } }, 'openHeader openFailure'],
  [{}, 'openHeader empty'],
  [{ recentOrders }, 'openHeader empty recentHeader closed'],
  [{ openOrders, areRecentOrdersLoading: true }, 'openHeader open recentHeader recentSkeleton'],
  [{ openOrders, haveRecentOrdersFailed: true }, 'openHeader open recentHeader recentFailure'],
  [{ recentOrders, haveRecentOrdersFailed: true }, 'openHeader empty recentHeader closed'],
])('lists %j', (orders, kinds) => {
  const entries = getOpenOrdersEntries({ ...NOTHING, ...orders })
  expect(entries.map(({ kind }) => kind).join(' ')).toContain(kinds)
})

it('says in the list of open orders alone what it lacks beside them', () => {
  const entries = getOpenEntries({ openOrders, count: { lacks: ['futures'], isLoading: false } })
  expect(entries.map(({ kind }) => kind)).toEqual(['openHeader', 'open', 'openFailure'])
})

it('sums up what is still open, by the price for which each order waits', () => {
  const order = (more: object) => ({ type: 'limit', quote: 'EUR', size: 2, price: 100, ...more }) as OpenOrder
  const sum = (...orders: OpenOrder[]) => sumUpOpenOrders(orders, asset => (asset === 'EUR' ? 1.5 : null))
  expect(sum(order({ volumeExecuted: 0.5 }))).toBe(225)
  expect(sum(order({ type: 'stop-loss-limit', price2: 50 }))).toBe(150)
  expect(sum(order({ size: 500, cost: 100, flags: { volumeInQuoteCurrency: true } }))).toBe(600)
  expect(sum(order({ quote: undefined, instrument: 'PF_XBTUSD' }), order({ quote: 'USD' }))).toBe(0)
})

const ORDER = {
  pair: 'XBT/USD',
  type: 'limit',
  side: 'buy',
  size: 0.5,
  price: 50_000,
  percentFill: 0,
  leverage: '',
  openedTime: new Date(),
  flags: {},
} as Order

it('offers what can be done with open orders only while there are some', async () => {
  const { store } = renderScreen(OpenOrdersModal, setOpenOrdersWs({}, { replace: true }))
  const filter = await screen.findByRole('button', { name: 'Filter orders' })
  expect(screen.getByText('No open orders')).toBeTruthy()
  fireEvent.click(filter)
  expect(getCurrentRoute()?.name).toBe('TestedScreen')

  store.dispatch(setOpenOrdersWs({ A: ORDER }, { replace: true }))
  await screen.findByTestId('BTCUSDlabel')
  fireEvent.click(screen.getByRole('button', { name: 'Filter orders' }))
  expect(getCurrentRoute()?.name).toBe(Routes.OpenOrdersFilterPanel)
})

it('offers to cancel all orders only while none is being canceled', async () => {
  const { store } = renderScreen(OpenOrdersModal, setOpenOrdersWs({ A: ORDER }, { replace: true }))
  await screen.findByTestId('moreOptions')
  act(() => void store.dispatch(addLoadingAction(cancelAllOrders.type)))
  expect(screen.queryByTestId('moreOptions')).toBeNull()
  act(() => void store.dispatch(removeLoadingAction(cancelAllOrders.type)))
  expect(screen.getByTestId('moreOptions')).toBeTruthy()
})

const WITH_FUTURES = {
  futuresEnabled: true,
  futuresTradingEnabled: true,
  futuresTradingCountryRestrictions: [],
}

it('never takes the orders of the futures venue for none while the user is signed in there', async () => {
  const { store } = renderScreen(
    OpenOrdersModal,
    setCsrfAuth('held'),
    setAuthenticated(true),
    setFeatureFlags(WITH_FUTURES),
    setOpenOrdersWs({}, { replace: true }),
  )
  await screen.findByText('OPEN ORDERS')
  expect(screen.queryByText('No open orders')).toBeNull()
  store.dispatch(setFeatureFlags({ ...WITH_FUTURES, futuresEnabled: false }))
  await screen.findByText('No open orders')
})
