import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react'
import { Subject } from 'rxjs'
import { beforeEach, expect, it, vi } from 'vitest'
import { storeOpenOrders, type OpenOrders } from '@veltra/api/apiSlice/actions/openOrders'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { setSystemTheme } from '@veltra/app-shared/appShared/actions'
import { moduleManager } from '@veltra/framework/moduleManager'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { setPairs } from '@veltra/market-data/assets/actions'
import {
  setAssetPairDetailsTimeFrame,
  setChartIndicators,
  setChartType,
  setOnCharts,
} from '@veltra/market-data/assetPairDetails'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { setTradesHistoryByAssetPair } from '@veltra/orders/trades/actions'
import type { Trade } from '@veltra/orders/trades/Trade'
import type { AppStateValue } from '@veltra/platform/appState'
import { renderScreen } from '@veltra/testing/renderScreen'
import { MarketChart } from './MarketChart'
import type { PageRecord } from './page/PageRecord'

const appState = vi.hoisted(() => ({ changes: undefined as unknown }))
vi.mock('@veltra/platform/appState', async load => {
  const { Subject: Changes } = await import('rxjs')
  appState.changes = new Changes()
  return { ...(await load<object>()), appState$: appState.changes }
})
const changeAppState = (state: AppStateValue) =>
  act(() => (appState.changes as Subject<AppStateValue>).next(state))

moduleManager.configureModule('app', { api: { getRequestHeaders: () => ({ 'X-Test': '1' }) } as never })

const PAIRS = ['XBT/USD', 'ETH/USD'].map(name => {
  const [base_asset = '', quote_asset = ''] = name.split('/')
  const pair = {
    name: base_asset + quote_asset,
    websockets_name: name,
    base_asset,
    quote_asset,
    pair_decimals: 1,
  }
  return pair as unknown as AssetPair
})

const FUNCTIONS =
  'initialize reloadChart changeChartType changeResolution updateStudies removeAllOrders addOrder removeAllTrades addTrade removeAllPriceAlerts addPriceAlert resetWebSocket'

type Page = Window & { veltraData?: PageRecord }
let calls: unknown[][] = []
beforeEach(() => void (calls = []))

const findPage = () =>
  screen.queryByTitle<HTMLIFrameElement>('Market chart')?.contentWindow as Page | undefined

/** Stands in for the page behind the frame. */
const startPage = () => {
  const page = findPage()!
  for (const name of FUNCTIONS.split(' '))
    Object.assign(page, { [name]: (...args: unknown[]) => calls.push([name, ...args]) })
  return page
}
const post = (message: string) =>
  act(() => void fireEvent(window, new MessageEvent('message', { data: message, source: findPage() })))
const takeCalls = () => calls.splice(0)

const open = (params: object = { baseSymbol: 'XBT', quoteSymbol: 'USD' }) => {
  const app = renderScreen({ screen: MarketChart, params }, setPairs(PAIRS, 'currency'))
  const change = (...actions: Parameters<typeof app.store.dispatch>[0][]) =>
    act(() => actions.forEach(action => void app.store.dispatch(action)))
  return { ...app, change }
}

const fill = (order: string, time: string, side: string) =>
  ({
    order_transaction_id: order,
    transaction_id: `${order}${time}`,
    time,
    price: '250.75',
    type: side,
    order_type: 'limit',
    pair: 'XBT/USD',
  }) as unknown as Trade

it('sends what the chart shows once its page has loaded, and again whenever the page asks', () => {
  const { change } = open()
  startPage()
  change(setAssetPairDetailsTimeFrame('1H', 'XBT', 'USD'), setChartIndicators('XBTUSD', undefined, ['MACD']))
  expect(takeCalls()).toEqual([['changeResolution', '60']])

  post('chartLoaded')
  const everything = [
    ['removeAllOrders'],
    ['removeAllTrades'],
    ['removeAllPriceAlerts'],
    ['updateStudies', ['Volume', 'MACD']],
  ]
  expect(takeCalls()).toEqual(everything)
  post('chartLoaded')
  expect(takeCalls()).toEqual(everything)

  change(setChartType('area'))
  expect(takeCalls()).toEqual([['changeChartType', 'area']])
  post('reload')
  expect(takeCalls()).toEqual([['initialize']])
  expect(findPage()?.veltraData).toMatchObject({ symbol: 'XBTUSD', resolution: 60, chartType: 'area' })
})

it('opens its page with what was chosen while it loaded', () => {
  const { change } = open()
  change(setAssetPairDetailsTimeFrame('1H', 'XBT', 'USD'))
  expect(screen.getByTitle('Market chart')).toMatchObject({
    pageGlobals: { veltraData: { symbol: 'XBTUSD', resolution: 60 } },
  })
})

it('draws the open orders of its market, as long as they are wanted', () => {
  const { change } = open()
  startPage()
  post('chartLoaded')
  takeCalls()
  const order = { type: 'stop-loss', side: 'sell', size: 0.5, price: 90_000, openedTime: new Date(0) }
  const orders = { A: { ...order, pair: 'XBT/USD' }, B: { ...order, pair: 'ETH/USD' } }
  change(storeOpenOrders(orders as unknown as OpenOrders))
  const drawn = { orderId: 'A', price: 90_000, quantity: 0.5, side: 'Sell', type: 'Stop loss' }
  expect(takeCalls()).toEqual([['removeAllOrders'], ['addOrder', expect.objectContaining(drawn)]])
  change(setOnCharts(['alerts']))
  expect(takeCalls().filter(([name]) => /Order/.test(String(name)))).toEqual([['removeAllOrders']])
})

it('marks each order of the past once, at the time of its newest fill', () => {
  const { change } = open()
  startPage()
  post('chartLoaded')
  takeCalls()
  const fills = [fill('A', '101.25', 'buy'), fill('B', '90', 'sell'), fill('A', '100.5', 'buy')]
  change(setTradesHistoryByAssetPair('XBTUSD', fills))
  const markers = [
    ['addTrade', '101.25A100.5', 250, 'buy', 'limit', 101.25, expect.any(String)],
    ['addTrade', '90B90', 250, 'sell', 'limit', 90, expect.any(String)],
  ]
  expect(takeCalls()).toEqual([['removeAllTrades'], ...markers])

  change(setOnCharts(['trades']))
  const ofTrades = () => takeCalls().filter(([name]) => /Trade|reset/.test(String(name)))
  expect(ofTrades()).toEqual([['removeAllTrades'], ...markers, ['resetWebSocket']])
  change(setOnCharts([]))
  expect(ofTrades()).toEqual([['removeAllTrades']])
})

it('shows another market on the same screen, also a future of the same pair', () => {
  const { change } = open()
  startPage()
  post('chartLoaded')
  takeCalls()
  const goTo = (params: object) => act(() => navigatorRef.dispatch(CommonActions.setParams(params)))

  goTo({ baseSymbol: 'ETH' })
  expect(takeCalls()).toContainEqual(['reloadChart'])
  expect(findPage()?.veltraData).toMatchObject({ symbol: 'ETHUSD', isFutures: false })

  post('chartLoaded')
  takeCalls()
  goTo({ instrument: 'PF_ETHUSD' })
  expect(takeCalls()).toContainEqual(['reloadChart'])
  expect(findPage()?.veltraData).toMatchObject({ symbol: 'PF_ETHUSD', isFutures: true })

  // Only the list of futures tells with how many decimals prices are drawn.
  change(storeFuturesInstruments([createFuturesSymbol({ symbol: 'PF_ETHUSD', tickSize: 0.1 })!]))
  expect(takeCalls()).toContainEqual(['reloadChart'])
})

it('lets go of its page in the background, and loads a new one on the way back', () => {
  open()
  const page = findPage()
  changeAppState('inactive')
  changeAppState('active')
  expect(findPage()).toBe(page)
  changeAppState('background')
  expect(findPage()).toBeUndefined()
  changeAppState('inactive')
  expect(findPage()).toBeUndefined()
  changeAppState('active')
  expect(findPage()).toBeDefined()
})

it('says that it loads until the page of another theme is there', () => {
  const { change } = open()
  const isLoading = () => screen.queryByRole('progressbar') !== null
  startPage()
  post('chartLoaded')
  expect(isLoading()).toBe(false)
  change(setSystemTheme('dark'))
  expect(isLoading()).toBe(true)
  post('chartLoaded')
  expect(isLoading()).toBe(false)
})

it('has no page for a market that is not there', () => {
  open({ baseSymbol: 'NO', quoteSymbol: 'PAIR' })
  expect(findPage()).toBeUndefined()
})
