import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import { signalTickersInitialized } from '@veltra/api/apiSlice/actions/tickers'
import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { NO_ANSWER, setLoginError } from '@veltra/authentication/zimAuth'
import { markLoadingFailed } from '@veltra/framework/loading'
import { setHasFuturesAccount, getFuturesAccount, setFuturesError } from '@veltra/futures/slice/actions'
import {
  fetchBundledPositions,
  pollBundledPositions,
  positionsSetError,
  storeBundledPositions,
} from '@veltra/margin/positions/actions'
import { setShowOnlyOrdersForThisMarket } from '@veltra/market-data/assetPairDetails/actions'
import { assetValueConversionService } from '@veltra/market-data/conversion/AssetValueConversionService'
import { cancelOrders } from '@veltra/orders/cancelling/actions'
import type { ClosedOrderWithAssets, Order } from '@veltra/orders/order'
import { MARKETS } from '@veltra/orders/testing'
import { loadTradesHistory, setTradesHistory } from '@veltra/orders/trades/actions'
import type { Trade } from '@veltra/orders/trades/Trade'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../../testing'
import { createSectionScreen } from '../testing'
import { Balances } from './Balances'
import { FuturesBalances } from './FuturesBalances'
import { OpenOrders } from './OpenOrders'
import { Positions } from './Positions'
import { Trades } from './Trades'
import { groupBalances } from './useGroupedBalancesByAssetPair'

vi.mock('@veltra/orders/closedOrders/useOrdersHistory', () => ({
  useRecentlyClosedOrders: () => ({ isLoading: false, recentlyClosedOrders: CLOSED }),
}))
const CLOSED: ClosedOrderWithAssets[] = []

const FAILURE = { message: 'Offline' } as ApiFailure

const SIGNED_IN = [setAuthenticated(true), setCsrfAuth('token')]

const createOrders = (count: number, pair: string) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [
      `${pair} ${index}`,
      {
        type: 'limit',
        side: 'buy',
        pair,
        size: 2,
        price: 50,
        price2: null,
        leverage: '',
        flags: {},
        openedTime: new Date(index),
      } as Order,
    ]),
  )

const showOrders = (own: number, others: number, ...actions: Parameters<typeof renderScreen>[1][]) =>
  renderScreen(
    { screen: createSectionScreen(OpenOrders), params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } },
    ...MARKETS,
    ...SIGNED_IN,
    setHasFuturesAccount(false),
    setOpenOrdersWs(
      { ...createOrders(own, 'XBT/USD'), ...createOrders(others, 'SHIB/USD') },
      { replace: true },
    ),
    ...actions,
  )

const readRows = () => screen.getAllByRole('listitem').map(({ textContent }) => textContent ?? '')

it.each([
  { own: 3, others: 4, shown: [3, 2], end: 'Show more' },
  { own: 5, others: 0, shown: [5, 0], end: undefined },
  { own: 0, others: 2, shown: [0, 2], end: undefined },
  { own: 0, others: 0, shown: [0, 0], end: 'No open orders' },
])(
  'fills the five rows of $own orders here with some of $others elsewhere',
  ({ own, others, shown, end }) => {
    showOrders(own, others)
    const rows = readRows()
    const count = (asset: string) => rows.filter(row => row.includes(`Buy ${asset}`)).length
    expect([count('BTC'), count('SHIB')]).toEqual(shown)
    if (end) expect(rows.at(-1)).toBe(end)
    else expect(rows).toHaveLength(1 + own + others)
  },
)

it('takes a canceled order from the open ones, also when it was among the closed ones before', () => {
  const { 'XBT/USD 0': order } = createOrders(1, 'XBT/USD')
  const assets = { base: 'XBT', quote: 'USD' }
  CLOSED.push({ ...order!, ...assets, orderId: 'XBT/USD 0', status: 'canceled', closedTime: new Date() })
  const { store } = showOrders(1, 0)
  expect(readRows()).toHaveLength(4)
  act(() => void store.dispatch(setOpenOrdersWs({}, { replace: true })))
  expect(readRows()).toHaveLength(4)
  expect(readRows()[1]).toBe('No open orders')
  CLOSED.pop()
})

it('leads to the orders that are hidden, even when none is left to show', () => {
  showOrders(0, 2, setShowOnlyOrdersForThisMarket(true))
  expect(readRows()).toEqual(['OPEN', 'No open orders on this market', 'Show more'])
})

it('cancels every order of the market once the user has confirmed it, also those that are not shown', async () => {
  const { dispatched } = showOrders(7, 1)
  fireEvent.click(screen.getByLabelText('More options'))
  fireEvent.click(await screen.findByText('Cancel BTC/USD orders'))
  const dialog = getCurrentDialog()
  expect(dialog?.title).toBe('Cancel all orders on this market?')
  vi.useFakeTimers()
  act(() => dialog?.press(dialog.buttons[0]!))
  act(() => void vi.runAllTimers())
  vi.useRealTimers()
  const [cancelled] = dispatched.filter(({ type }) => type === cancelOrders.type)
  expect(cancelled?.payload).toMatchObject({ orderIds: { length: 7 } })
})

it.each([
  ['trades', Trades, markLoadingFailed(loadTradesHistory.type), loadTradesHistory.type],
  ['positions', Positions, positionsSetError(fetchBundledPositions.type, FAILURE), pollBundledPositions.type],
  ['balances', Balances, BalancesActions.fetchError('Offline'), BalancesActions.fetchDirect.type],
])('says that the %s could not be loaded, and loads them again', (_what, Section, failure, load) => {
  const { dispatched } = renderScreen(
    { screen: createSectionScreen(Section), params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } },
    ...MARKETS,
    ...SIGNED_IN,
    setHasFuturesAccount(false),
    failure,
  )
  expect(readRows()).toEqual([expect.any(String), expect.stringContaining('Try again')])
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(dispatched.map(({ type }) => type)).toEqual([load])
})

it.each([
  ['trades', Trades, 'futuresSignIn'],
  ['wallet', FuturesBalances, 'futuresSignIn'],
  ['wallet', FuturesBalances, 'websocket'],
] as const)('never calls the %s empty while the futures venue can’t be reached', (_what, Section, error) => {
  const { dispatched } = renderScreen(
    { screen: createSectionScreen(Section), params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } },
    ...MARKETS,
    ...SIGNED_IN,
    setAccountSettings({ trade_futures: true } as never),
    setOpenOrdersWs({}, { replace: true }),
    setTradesHistory([]),
    setFuturesError(error, 'Offline'),
  )
  expect(readRows()).toEqual([expect.any(String), expect.stringContaining('Try again')])
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(dispatched).toEqual([getFuturesAccount()])
})

it('says beside trades of spot markets that those of futures could not be loaded', () => {
  const trade = { transaction_id: 'A', base: 'XBT', quote: 'USD', type: 'buy', volume: '0.17', price: '1' }
  renderScreen(
    { screen: createSectionScreen(Trades), params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } },
    ...MARKETS,
    ...SIGNED_IN,
    setAccountSettings({ trade_futures: true } as never),
    setOpenOrdersWs({}, { replace: true }),
    setTradesHistory([{ ...trade, pair: 'BTC/USD', time: 1 } as Trade]),
    setFuturesError('websocket', 'Offline'),
  )
  expect(readRows().slice(1)).toEqual([expect.stringContaining('0.17'), expect.stringContaining('Try again')])
})

it.each([
  ['to visitors', [], 'No open orders', 1],
  ['to nobody whose account can’t be opened', [setLoginError(NO_ANSWER)], 'We couldn’t load this.', 0],
])('offers a sign-in beside what could be theirs %s', async (_whom, actions, text, buttons) => {
  const params = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
  renderScreen({ screen: createSectionScreen(OpenOrders), params }, ...MARKETS, ...actions)
  await screen.findByText(text)
  expect(screen.queryAllByRole('button', { name: 'Sign in' })).toHaveLength(buttons)
})

it('tells no share of everything before all of it has a price', () => {
  assetValueConversionService.initialize([{ base: 'BTC', quote: 'USD' }])
  renderScreen(
    { screen: createSectionScreen(Balances), params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } },
    ...MARKETS,
    ...SIGNED_IN,
    signalTickersInitialized(),
    storeBundledPositions({}),
    BalancesActions.store({}, { XBT: { asset: 'XBT', balance: '1', has_history: true } }),
  )
  expect(readRows()[1]).not.toContain('%')
})

it('adds up what is staked of an asset, and lists others only when they are worth something', () => {
  const prices: Record<string, number> = { XBT: 50_000, ETH: 2000, DOT: 1, USD: 1 }
  const getPrice = (asset: string) => prices[asset] ?? null
  const balances = Object.entries({ ETH: '0.1', 'ETH.S': '0.2', DOT: '0.09', XBT: '1', FOO: '9' })
  const held = Object.fromEntries(balances.map(([asset, balance]) => [asset, { balance }]))
  const group = (base: string, quote: string, amounts = held) =>
    groupBalances(amounts as never, base, quote, {
      getConvertedPriceToAppCurrency: getPrice,
      getConvertedPriceToUsd: getPrice,
    })
  expect(group('XBT', 'USD')).toMatchObject({
    totalBalance: 50_600.09,
    balancesForAssetPair: [{ assetId: 'XBT' }, { assetId: 'USD', balance: '0' }],
    balancesOtherAssets: [{ assetId: 'ETH', balance: '0.3', value: 600 }],
  })
  expect(group('XBT', 'USD', {}).balancesForAssetPair).toEqual([])
  const cents = { USD: { balance: '0.7' }, DOT: { balance: '0.1' } }
  expect(group('XBT', 'USD', cents).totalBalance).toBe(0.8)
})
