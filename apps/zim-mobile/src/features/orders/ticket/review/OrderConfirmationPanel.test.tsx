import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { BehaviorSubject } from 'rxjs'
import { afterEach, expect, it, vi } from 'vitest'
import { setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import { storeTradeVolume } from '@veltra/api/apiSlice/actions/tradeVolume'
import type { Order } from '@veltra/api/apiSlice/order'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import { TickersService } from '@veltra/market-data/tickers/TickersService'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { editOrder } from '@veltra/orders/edit/actions'
import {
  resetOrderForms,
  setAmount,
  setOrderFormState,
  setSuitabilityLimitConfirmationStatus,
  storeAssetPairId,
  type PlacedOrder,
} from '@veltra/order-form/draft/actions'
import { suitabilityLimitConfirmationStatusSelector } from '@veltra/order-form/draft/selectors'
import * as dialogs from '@veltra/platform/dialogs'
import { renderScreen } from '../../../../testing'
import { FILLED_TICKET, placedAs, playExchange, PROTECTED, refusedBy } from '../testing'
import { OrderConfirmationPanel } from './OrderConfirmationPanel'
import { OrderSuitabilityLimitExceededPanel } from './OrderSuitabilityLimitExceededPanel'
import type { EditReview, NewOrderReview } from './routes'

// The swipe measures its way, and nothing has a size here.
vi.mock('@veltra/design/swipe-to-confirm', () => ({
  SwipeToConfirm: ({ text, onComplete }: { text: string; onComplete: () => void }) => (
    <button onClick={onComplete}>{text}</button>
  ),
}))

vi.mock('@veltra/earn/stakingBanner/StakingBanner', () => ({
  StakingBanner: ({ volumeExecuted }: { volumeExecuted: number }) => `Earn with ${volumeExecuted}`,
}))

const showDialog = vi.spyOn(dialogs, 'showDialog').mockResolvedValue(undefined)
afterEach(() => void vi.clearAllMocks())

const NEW_ORDER: NewOrderReview = { tradingActionContext: TradingActionContext.CREATE }
const EDIT: EditReview = {
  tradingActionContext: TradingActionContext.EDIT,
  editOrderParams: { orderId: 'A', amount: '0.5', price: '90', total: '45', post_only: false },
  isModal: true,
}
const OPEN_ORDER = setOpenOrdersWs(
  {
    A: {
      type: 'limit',
      side: 'buy',
      pair: 'XBT/USD',
      size: 0.5,
      price: 100,
      leverage: '',
      flags: {},
    } as Order,
  },
  { replace: true },
)

/** The review over an open market. */
const openReview = async (params: NewOrderReview | EditReview, ...actions: readonly Action[]) => {
  const name = params === NEW_ORDER ? Routes.OrderConfirmation : Routes.OrderConfirmationModal
  const app = renderScreen({ screen: OrderConfirmationPanel, name, params }, ...FILLED_TICKET, ...actions)
  act(() =>
    navigationService.reset({ index: 1, routes: [{ name: Routes.AssetPairDetails }, { name, params }] }),
  )
  const confirm = () => fireEvent.click(screen.getByRole('button', { name: 'Swipe to confirm' }))
  await screen.findByText(/^(Limit|Market|Stop loss) buy$/)
  return { ...app, ...playExchange(app), confirm }
}
const closePrompt = (tell: () => void) =>
  act(() => {
    tell()
    navigationService.goBack()
  })
const isClosed = () => getCurrentRoute()?.name === Routes.AssetPairDetails

it('sends one order, however often it is confirmed, and keeps showing it once it is placed', async () => {
  const { confirm, getOrders, answer, store } = await openReview(NEW_ORDER)
  confirm()
  confirm()
  expect(getOrders()).toHaveLength(1)
  act(() => void store.dispatch(resetOrderForms()))
  await answer(placedAs())
  expect(screen.getByText('Order placed')).toBeTruthy()
  expect(screen.getByTestId('OrderSummaryTitle').textContent).toContain('0.5')
  fireEvent.click(screen.getByRole('button', { name: 'Done' }))
  await waitFor(() => expect(isClosed()).toBe(true))
})

it('tells what the exchange has made of the order, in place of what was asked for', async () => {
  const { confirm, answer } = await openReview(NEW_ORDER)
  confirm()
  const traded = { amount: '0.2', cost: '19.8', fee: '0.05', feeCurrency: 'USD' }
  await answer(placedAs({ rest: 'canceled', traded }))
  expect(screen.getByTestId('OrderSummaryTitle').textContent).toContain('0.2')
  expect(screen.getByText(/\$19\.80/)).toBeTruthy()
  expect(screen.getByText('0.2 of 0.5 BTC have been traded. The rest was canceled.')).toBeTruthy()
})

it('offers to earn with what a purchase has brought, without a fee that was paid out of it', async () => {
  const { confirm, answer } = await openReview(
    NEW_ORDER,
    setOrderFormState('XBTUSD', { orderType: 'market' }),
  )
  confirm()
  const traded = { amount: '0.5', cost: '50', fee: '0.001', feeCurrency: 'XBT' }
  await answer(placedAs({ rest: 'none', traded }))
  expect(screen.getByText(/Earn with 0\.499$/)).toBeTruthy()
})

it('sends what was reviewed, though the market moves and a link leads to another one', async () => {
  const { confirm, store, getOrders } = await openReview(NEW_ORDER)
  act(() => {
    store.dispatch(setAmount('XBTUSD', new NumberValue('0.7'), true))
    store.dispatch(storeAssetPairId('ETHUSD'))
  })
  confirm()
  expect(getOrders()).toMatchObject([{ order: { request: { pair: 'XBTUSD', volume: '0.5', price: '100' } } }])
})

it('tells the fee once it is known, though the form holds another order by then', async () => {
  const { store } = await openReview(NEW_ORDER)
  const fees = { XBTUSD: { fee: 0.4 }, ETHUSD: { fee: 0.8 } }
  act(() => {
    store.dispatch(storeAssetPairId('ETHUSD'))
    store.dispatch(storeTradeVolume({ currency: 'USD', volume: 0, fees, fees_maker: fees }))
  })
  expect(screen.getByText(/^≈/).textContent).toContain('0.20')
})

const EDITED_STOP = { ...OPEN_ORDER.payload.orders.A, type: 'stop-loss' } as Order

it.each([
  ['a new order', 100, NEW_ORDER, []],
  ['an edit', 90, EDIT, [setOpenOrdersWs({ A: EDITED_STOP }, { replace: true })]],
] as const)(
  'names what %s brings at the market that waits for a price which the market is past already',
  async (_what, price, params, actions) => {
    const market = new BehaviorSubject<Ticker | undefined>({ price: 120, bid: 120, ask: 120 })
    const ticker = vi.spyOn(TickersService.prototype, 'createSubject').mockReturnValue(market)
    const stop = setOrderFormState('XBTUSD', {
      orderType: 'stop-loss',
      amount: { value: '0.5' },
      total: { value: '50' },
      price: { value: '100' },
    })
    const { container, confirm } = await openReview(params, stop, ...actions)
    ticker.mockRestore()
    expect(container.textContent).toMatch(new RegExp(`at \\$${price}.*~\\$60.*is already past this price`))
    act(() => market.next({ price: 80, bid: 80, ask: 80 }))
    await waitFor(() => expect(container.textContent).not.toContain('is already past'), { timeout: 3000 })
    confirm()
    expect(container.textContent).toContain(`at $${price}`)
  },
)

it('has an order confirmed anew whose code comes long after its review', async () => {
  const { confirm, getOrders } = await openReview(NEW_ORDER, PROTECTED)
  const now = vi.spyOn(Date, 'now')
  const answerAfter = (minutes: number) => {
    confirm()
    const then = Date.now()
    now.mockReturnValue(then + minutes * 60_000)
    closePrompt(() => tradingTfaService.onValidTfaCode('111111'))
    now.mockRestore()
  }
  answerAfter(3)
  expect(getOrders()).toHaveLength(0)
  answerAfter(1)
  expect(getOrders()).toHaveLength(1)
})

it('goes back to the review without a code or with a refused one, and sends one order for each code', async () => {
  const { confirm, getOrders, answer } = await openReview(NEW_ORDER, PROTECTED)
  confirm()
  expect(getCurrentRoute()?.name).toBe(Routes.TradingTfaInput)
  closePrompt(() => tradingTfaService.onTfaCancel())
  confirm()
  closePrompt(() => {
    tradingTfaService.onValidTfaCode('111111')
    tradingTfaService.onValidTfaCode('222222')
  })
  expect(getOrders()).toHaveLength(1)
  await answer(refusedBy('General', 'Permission denied'))
  confirm()
  closePrompt(() => tradingTfaService.onValidTfaCode('333333'))
  expect(getOrders()).toHaveLength(2)
})

it('says why the user may only reduce positions', async () => {
  const { confirm, answer } = await openReview(NEW_ORDER)
  confirm()
  await answer(refusedBy('Order', 'Reduce only', { field: 'Non-ECP' }))
  expect(screen.getByText('Order not placed')).toBeTruthy()
  expect(screen.getByText(/you can reduce or close margin positions/)).toBeTruthy()
  expect(screen.getByRole('button', { name: 'Done' })).toBeTruthy()
})

it('closes before it leads a Canadian to the limit', async () => {
  const { confirm, answer } = await openReview(NEW_ORDER)
  confirm()
  syncStorageService.set(CANADA_CERTIFICATION_2MIN_DELAY, true)
  await answer(refusedBy('Order', 'Failed', { msg: 'CAL' }))
  expect(isClosed()).toBe(true)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.ClientStatusUpdating))
})

it.each([
  ['confirmed', 2, false],
  ['canceled', 1, true],
] as const)('asks whether an order suits the user: %s', async (reply, orders, closes) => {
  const { confirm, answer, getOrders, store } = await openReview(NEW_ORDER)
  confirm()
  await answer(refusedBy('BM', 'limit exceeded'))
  expect(getCurrentRoute()?.name).toBe(Routes.OrderSuitabilityLimitExceededPanel)
  act(() => {
    store.dispatch(setSuitabilityLimitConfirmationStatus(reply))
    navigationService.goBack()
  })
  expect(getOrders()).toHaveLength(orders)
  expect(isClosed()).toBe(closes)
})

it('takes the back button for a no to the question whether an order suits the user', () => {
  const { store, unmount } = renderScreen(OrderSuitabilityLimitExceededPanel)
  unmount()
  expect(suitabilityLimitConfirmationStatusSelector(store.getState())).toBe('canceled')
})

const openEdit = async () => {
  const { confirm, dispatched, store } = await openReview(EDIT, OPEN_ORDER)
  const getEdits = () =>
    dispatched
      .filter(({ type }) => type === editOrder.type)
      .map(action => (action as ReturnType<typeof editOrder>).payload)
  const answer = (end: MoneyEnd<PlacedOrder>) => act(async () => getEdits().at(-1)!.tell?.(end))
  confirm()
  return { answer, store, getSent: () => getEdits().map(({ params }) => params) }
}

it('sends an edit, again with a yes to the question whether it suits the user, and tells what came of it', async () => {
  const { answer, store, getSent } = await openEdit()
  const edit = { txid: 'A', pair: 'XBTUSD', volume: '0.5', price: '90', post_only: false }
  expect(getSent()).toEqual([expect.objectContaining(edit)])
  await answer(refusedBy('BM', 'limit exceeded', { field: 'SL' }))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.OrderSuitabilityLimitExceededPanel,
    params: { isModal: true },
  })
  act(() => void store.dispatch(setSuitabilityLimitConfirmationStatus('confirmed')))
  act(() => navigationService.goBack())
  expect(getSent()[1]).toEqual(expect.objectContaining({ ...edit, skip_regional_checks: true }))
  await answer(placedAs({ size: '0.3' }))
  expect(screen.getByText('Order changed')).toBeTruthy()
  expect(screen.getByTestId('OrderSummaryTitle').textContent).toContain('0.3')
})

it('says that an edit was refused, and closes', async () => {
  const { answer } = await openEdit()
  await answer(refusedBy('Order', 'Cost minimum not met'))
  expect(showDialog.mock.lastCall?.[0].title).toBe('Total too small')
  expect(isClosed()).toBe(true)
})
