import { act, fireEvent, renderHook, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { BalancesActions, ErrorActions, OpenOrdersActions, TradeBalancesActions } from '@veltra/api/apiSlice'
import type { OrderType } from '@veltra/api/enumerations'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { markLoadingDone, markLoadingFailed } from '@veltra/framework/loading'
import { NumberValue } from '@veltra/framework/NumberValue'
import { setFuturesOrderFormActiveInstrument } from '@veltra/futures/orderForm/actions'
import { marginGetUserFlags } from '@veltra/margin/account/actions'
import {
  fetchBundledPositions,
  pollBundledPositions,
  positionsSetError,
  storeBundledPositions,
} from '@veltra/margin/positions/actions'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import {
  leaveSideForm,
  openSideForm,
  resetOrderForm,
  setAmount,
  setLeverage,
  setOrderFormAssetPairId,
  setOrderFormErrors,
  setOrderFormState,
  setOrderType,
  setReduceOnly,
  setTradeType,
  storeAssetPairId,
} from '@veltra/order-form/draft/actions'
import { currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { isAwaitingMarginSelector } from '@veltra/orders/form/margin'
import type { OrderWithAssets } from '@veltra/orders/order'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen, setUpApp } from '../../../testing'
import { MarginNotLoaded } from './balance/MarginNotLoaded'
import { Header } from './header/Header'
import { useCurrentPair } from './hooks/useCurrentPair'
import { useEditOrderValues } from './hooks/useEditOrderValues'
import { MoreOptions } from './options/MoreOptions'
import { ReduceOnlyRow } from './options/ReduceOnlyRow'
import { MarginTermsPanel } from './panels/MarginTermsPanel'
import { PriceInputs } from './prices/PriceInputs'
import { SettlementPriceInput } from './prices/SettlementPriceInput'

const FORM: readonly Action[] = [...MARKETS, storeAssetPairId('XBTUSD')]
const params = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
const withType = (orderType: OrderType) => setOrderFormState('XBTUSD', { orderType })

it.each<[type: OrderType, options: string[]]>([
  ['market', ['Conditional close']],
  ['limit', ['Post only', 'Time in force', 'Conditional close']],
  ['stop-loss', ['Time in force', 'Trigger signal', 'Conditional close']],
  ['iceberg', ['Time in force']],
  ['settle-position', []],
])('offers for a %s order what it can have', async (type, options) => {
  renderScreen(
    { screen: () => <MoreOptions scrollToEnd={() => undefined} />, params },
    ...FORM,
    withType(type),
  )
  await screen.findByText('Estimated fee')
  const all = ['Post only', 'Time in force', 'Reduce only', 'Trigger signal', 'Conditional close']
  expect(all.filter(name => screen.queryByText(name))).toEqual(options)
})

it('says what holds the balance back that an order lacks', async () => {
  const order = { pair: 'XBT/USD', side: 'sell', type: 'limit', size: 2, price: 40_000 }
  renderScreen(
    () => <PriceInputs base="XBT" quote="USD" />,
    ...FORM,
    BalancesActions.store({ XBT: { asset: 'XBT', balance: '5', has_history: true } }, {}),
    OpenOrdersActions.storeOpenOrders({ A: order as never }),
    setOrderFormState('XBTUSD', { tradeType: 'sell', orderType: 'limit' }),
    setOrderFormErrors({ amount: ['CreateTrade.inlineErrors.amount.overBalance'] }),
  )
  expect(await screen.findByText('Open orders hold 2 BTC back.')).toBeTruthy()
})

it('explains margin before the first order with it', async () => {
  const { store } = renderScreen(Header, ...FORM)
  fireEvent.click(await screen.findByRole('button', { name: 'Spot' }))
  fireEvent.click(await screen.findByText('Margin'))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.MarginTermsPanel, params: { action: 'margin' } })
  expect(currentOrderFormSelector(store.getState()).leverage).toBeNull()
})

const MARGIN_ACCOUNT = { equity: '9', margin: '4', free_margin: '5', unrealized_cost: '0' }

it('says why an order with leverage waits when its margin or its position can’t be loaded, and loads them again', async () => {
  const { dispatched, store } = renderScreen(
    () => <MarginNotLoaded asset="USD" />,
    ...FORM,
    setLeverage('XBTUSD', 5),
    ErrorActions.setApiError(TradeBalancesActions.fetch.type, new Error('No')),
    positionsSetError(fetchBundledPositions.type, { message: 'No' }),
  )
  await screen.findByText('We couldn’t load your margin positions.')
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(dispatched).toContainEqual(pollBundledPositions())
  expect(dispatched).toContainEqual(TradeBalancesActions.fetch('USD'))
  act(() => void store.dispatch(storeBundledPositions({})))
  expect(screen.getByText('We couldn’t load your available margin.')).toBeTruthy()
  act(() => void store.dispatch(TradeBalancesActions.storeTradeBalance(MARGIN_ACCOUNT, 'USD')))
  expect(screen.queryByRole('alert')).toBeNull()
})

it('waits with an order on margin until it is known by which rules the user trades', async () => {
  const { dispatched, store } = renderScreen(
    () => <MarginNotLoaded asset="USD" />,
    ...FORM,
    setFeatureFlags({ isSMv2Enabled: true }),
    setLeverage('XBTUSD', 5),
    storeBundledPositions({}),
    TradeBalancesActions.storeTradeBalance(MARGIN_ACCOUNT, 'USD'),
    markLoadingFailed(marginGetUserFlags.type),
  )
  expect(isAwaitingMarginSelector(store.getState())).toBe(true)
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  expect(dispatched).toContainEqual(marginGetUserFlags())
  act(() => void store.dispatch(markLoadingDone(marginGetUserFlags.type)))
  expect(isAwaitingMarginSelector(store.getState())).toBe(false)
})

it('settles a position on its own side, also once it is known which that is', async () => {
  const { store } = renderScreen(Header, ...FORM, withType('settle-position'))
  await screen.findByRole('radio', { name: 'Sell' })
  act(
    () =>
      void store.dispatch(storeBundledPositions({ XBTUSD: { type: 'sell', volume: '3' } as OpenPosition })),
  )
  const sell = await screen.findByRole('radio', { name: 'Sell', checked: true })
  expect(currentOrderFormSelector(store.getState()).tradeType).toBe('sell')
  expect(sell.getAttribute('aria-disabled')).toBe('true')
})

it('settles a position at the price at which it was opened', async () => {
  const { store } = renderScreen(
    () => <SettlementPriceInput base="XBT" quote="USD" />,
    ...FORM,
    setOrderFormState('XBTUSD', {
      orderType: 'settle-position',
      amount: { value: '1' },
      activeInput: 'amount',
    }),
    storeBundledPositions({ XBTUSD: { type: 'buy', volume: '3', cost_open: '150' } as OpenPosition }),
  )
  await screen.findByLabelText('Price in USD')
  expect(currentOrderFormSelector(store.getState())).toMatchObject({ price: { value: '50' } })
})

it('keeps an order that makes a position smaller from opening the opposite one, also once the position has gone', async () => {
  const { store } = renderScreen(
    ReduceOnlyRow,
    ...FORM,
    setOrderFormState('XBTUSD', { tradeType: 'sell', orderType: 'market', leverage: 5 }),
    storeBundledPositions({ XBTUSD: { type: 'buy', volume: '3' } as OpenPosition }),
  )
  await screen.findByText('Reduce only')
  act(() => void store.dispatch(storeBundledPositions({})))
  expect(currentOrderFormSelector(store.getState()).reduceOnly).toBe(true)
  // Whoever buys instead asks for something else.
  act(() => void store.dispatch(setTradeType('XBTUSD', 'buy')))
  expect(currentOrderFormSelector(store.getState()).reduceOnly).toBe(false)
})

const LONG = storeBundledPositions({ XBTUSD: { type: 'buy', volume: '3' } as OpenPosition })
const NONE = storeBundledPositions({})

it('turns reduce only off for who chooses another order than one that settles, not when its position goes', async () => {
  const settling = setOrderFormState('XBTUSD', {
    orderType: 'settle-position',
    leverage: 5,
    reduceOnly: true,
  })
  const { store, dispatched } = renderScreen(Header, ...FORM, settling, LONG)
  const toMarket = setOrderType('XBTUSD', 'market')
  fireEvent.click(await screen.findByRole('button', { name: /Settle/ }))
  fireEvent.click(await screen.findByText('Market'))
  expect(dispatched.splice(0)).toEqual([toMarket, setReduceOnly('XBTUSD', false)])
  act(() => void store.dispatch(NONE))
  expect(dispatched).toEqual([NONE, toMarket])
})

it.each<[isKept: boolean, title: string, actions: readonly Action[]]>([
  [false, 'without a position', [NONE]],
  [false, 'on the side of its position', [LONG]],
  [true, 'that closes a position, also once that has gone', [openSideForm('XBTUSD', 'closing'), NONE]],
])('opens with reduce only %s for an order %s', async (isKept, _title, actions) => {
  const form = setOrderFormState('XBTUSD', { leverage: 5, reduceOnly: true })
  const { store } = renderScreen(ReduceOnlyRow, ...FORM, ...actions, form)
  await screen.findByText('Reduce only')
  expect(currentOrderFormSelector(store.getState()).reduceOnly).toBe(isKept)
})

it('takes the terms of margin for the order that asked for them', async () => {
  const { store, dispatched } = renderScreen(
    { screen: MarginTermsPanel, params: { action: 'settle' } },
    ...FORM,
  )
  fireEvent.click(await screen.findByText('Got it'))
  expect(currentOrderFormSelector(store.getState()).leverage).toBe(5)
  expect(dispatched.map(({ type }) => type)).toContain('ORDER_FORM/SET_ORDER_TYPE')
  expect(store.getState().spotCreateOrder.viewedMarginTerms).toBe(true)
})

it('comes back to the form of its own market, and shows no other', async () => {
  const Ticket = () => <>{useCurrentPair() ? 'Ready' : 'Another market'}</>
  const { store, dispatched } = renderScreen({ screen: Ticket, params }, ...FORM, storeAssetPairId('SHIBUSD'))
  await screen.findByText('Another market')
  expect(dispatched).toContainEqual(setOrderFormAssetPairId('XBTUSD'))
  act(() => void store.dispatch(storeAssetPairId('XBTUSD')))
  await screen.findByText('Ready')
})

const ORDER = {
  type: 'limit',
  side: 'sell',
  pair: 'XBT/USD',
  ticker: 'BTC/USD',
  base: 'XBT',
  quote: 'USD',
  size: 2,
  price: 100,
  price2: null,
  leverage: '5:1',
  flags: { postOnly: true },
  trailingMaxDeviation: null,
  trailingUnit: null,
} as OrderWithAssets

it('keeps what the user has made of an order when the exchange tells of it again, and gives the form back', () => {
  const { store, wrapper } = setUpApp(...FORM)
  const draft = currentOrderFormSelector(store.getState())
  const { result, rerender, unmount } = renderHook(useEditOrderValues, { wrapper, initialProps: ORDER })
  expect(currentOrderFormSelector(store.getState())).toMatchObject({
    tradeType: 'sell',
    leverage: 5,
    postOnly: true,
    total: { value: '200' },
  })
  expect(result.current.isEdited).toBe(false)

  act(() => void store.dispatch(setAmount('XBTUSD', new NumberValue(3))))
  rerender({ ...ORDER, percentFill: 10 })
  expect(result.current).toMatchObject({ isEdited: true, amount: new NumberValue(3) })
  rerender({ ...ORDER, size: 1 })
  expect(result.current.amount?.toString()).toBe('1')
  unmount()
  expect(currentOrderFormSelector(store.getState())).toEqual(draft)
})

it('leaves the ticket of a future alone that is in front again before the edit has closed', () => {
  const { store, dispatched, wrapper } = setUpApp(...FORM)
  const { unmount } = renderHook(useEditOrderValues, { wrapper, initialProps: ORDER })
  act(() => void store.dispatch(setFuturesOrderFormActiveInstrument('PF_XBTUSD')))
  dispatched.length = 0
  unmount()
  expect(dispatched).toEqual([leaveSideForm('XBTUSD', 'edit')])
})

it('gives no order back to the form that was placed while another one was edited', () => {
  const { store, wrapper } = setUpApp(...FORM, setAmount('XBTUSD', new NumberValue(7)))
  const { result, unmount } = renderHook(useEditOrderValues, { wrapper, initialProps: ORDER })
  act(() => void store.dispatch(resetOrderForm('XBTUSD')))
  expect(result.current.amount?.toString()).toBe('2')
  unmount()
  expect(currentOrderFormSelector(store.getState()).amount).toBeNull()
})
