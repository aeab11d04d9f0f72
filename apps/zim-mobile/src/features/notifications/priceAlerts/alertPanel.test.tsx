import { act, fireEvent, screen } from '@testing-library/react'
import { of } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import type { Action } from '@veltra/framework/createAction'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { NumberValue } from '@veltra/framework/NumberValue'
import { setPairs } from '@veltra/market-data/assets/actions'
import { tickersService } from '@veltra/market-data/tickers/service'
import { TickersService } from '@veltra/market-data/tickers/TickersService'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import {
  createPriceAlert,
  editPriceAlert,
  setAlertForm,
  setCreateAlertError,
  setCreateAlertSuccess,
} from '@veltra/notifications/priceAlerts/formActions'
import { renderScreen } from '../../../testing'
import { CreateAlertPanel } from './screens/CreateAlertPanel'

const PAIR = { name: 'ETHUSD', base_asset: 'ETH', quote_asset: 'USD', pair_decimals: 2 } as AssetPair

const PAUSE_OF_PRICES = 500

const ask = (price?: number) =>
  act(() => {
    tickersService.createSubject('ETH/USD').next({ ask: price })
    vi.advanceTimersByTime(PAUSE_OF_PRICES)
  })
const setLive = (isLive: boolean) =>
  vi.spyOn(TickersService.prototype, 'watchIsLive').mockReturnValue(of(isLive))
beforeEach(() => {
  vi.useFakeTimers()
  setLive(true)
})
afterEach(() => {
  ask(undefined)
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const open = (params: ParamsOf<Routes.CreateAlertPanel> = {}, ...before: Action[]) => {
  const app = renderScreen(
    { screen: CreateAlertPanel, params },
    setPairs([PAIR], 'currency'),
    setAlertForm({ asset: 'XBT/USD', price: new NumberValue('60000'), predicate: 'lt' }),
    ...before,
  )
  return { ...app, sent: () => app.dispatched.filter(({ type }) => type === createPriceAlert.type) }
}

const field = () => screen.getByLabelText<HTMLInputElement>('Price input')
const type = (value: string) => fireEvent.change(field(), { target: { value } })
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

const ETHER = { initialAsset: 'ETH/USD', initialPredicate: 'ge' } as const

it('is about the market that it was opened for at once, and takes its price once there is one', () => {
  const { sent } = open(ETHER)
  expect(screen.getByLabelText(/^Market selector/).textContent).toBe('ETH/USD')
  ask(3000.5)
  ask(4000)
  expect(field().value).toBe('3000.50')
  press('Create alert')
  expect(sent()).toMatchObject([{ payload: { pairName: 'ETH/USD', predicate: 'ge', price: '3000.50' } }])
})

it('takes no price that was kept from earlier', () => {
  setLive(false)
  open(ETHER)
  ask(2000)
  expect(field().value).toBe('60000')
})

it.each([
  ['typed', '3100'],
  ['emptied', ''],
])('leaves a field alone that was %s before the price came', (_, text) => {
  open(ETHER)
  type(text)
  ask(3000.5)
  expect(field().value).toBe(text)
})

it('shows the price that an emptied field still stands for, before anything is sent', () => {
  const { sent } = open({ ...ETHER, initialPrice: '3000' })
  type('')
  press('Create alert')
  expect([field().value, sent().length]).toEqual(['3000.00', 0])
  press('Create alert')
  expect(sent()).toHaveLength(1)
})

it('steps by a twentieth of what the pair was last paid, but never below zero', () => {
  open({ ...ETHER, initialPrice: '3000' })
  press('+5%')
  expect(field().value).toBe('3000.00')
  vi.spyOn(TickersService.prototype, 'getTicker').mockReturnValue({ price: 2000 })
  press('+5%')
  expect(field().value).toBe('3100.00')
  type('50')
  press('-5%')
  expect(field().value).toBe('50')
})

it('takes the condition along to the other side of the market, or the alert would go off at once', () => {
  vi.spyOn(TickersService.prototype, 'getTicker').mockReturnValue({ price: 2000 })
  const { sent } = open({ ...ETHER, initialPrice: '2000' })
  press('-5%')
  press('Create alert')
  expect(sent()).toMatchObject([{ payload: { predicate: 'le', price: '1900.00' } }])
  press('+5%')
  press('+5%')
  expect(screen.getByRole('button', { name: 'Price at or above' })).toBeTruthy()
  type('1500')
  expect(screen.getByRole('button', { name: 'Price at or below' })).toBeTruthy()
})

it('waits for the future itself, whose price differs from that of its pair', () => {
  vi.spyOn(TickersService.prototype, 'getTicker').mockImplementation((_base, _quote, instrument) => ({
    price: instrument ? 2100 : 2000,
  }))
  const future = { ...ETHER, instrument: 'FF_ETHUSD_260327', initialPrice: '2100' }
  const { sent } = open(future)
  type('2050')
  press('Create alert')
  expect(sent()).toMatchObject([{ payload: { predicate: 'le', price: '2050' } }])
})

it('keeps the decimals of a future that has no pair beside it', () => {
  const { dispatched } = open({
    isEditting: true,
    alertToEditId: 7,
    initialAsset: 'TINY/USD',
    initialPredicate: 'le',
    initialPrice: '9.5e-7',
    instrument: 'PF_TINYUSD',
  })
  expect(field().value).toBe('0.00000095')
  type('0.0000009')
  type('0.00000091')
  press('Save changes')
  const change = editPriceAlert(7, 'le', '0.00000091', 'TINY/USD', 'PF_TINYUSD', expect.any(Function))
  expect(dispatched).toContainEqual(change)
})

it('takes no answer to an alert that was reactivated elsewhere for its own', () => {
  const { store } = open({ ...ETHER, initialPrice: '3000' }, setCreateAlertSuccess(true))
  expect(screen.getByRole('button', { name: 'Create alert' })).toBeTruthy()
  press('Create alert')
  act(() => void store.dispatch(setCreateAlertSuccess(true)))
  expect(screen.queryByText('Alert created')).toBeNull()
  act(() => void store.dispatch(setCreateAlertError('duplicate-alert-trigger')))
  expect(screen.getByText('You already have this alert')).toBeTruthy()
  act(() => void store.dispatch(setAlertForm({ asset: 'XBT/USD' })))
  expect(screen.queryByText('You already have this alert')).toBeNull()
})

it('closes nothing that lies above it, and stays open for an alert about another market', async () => {
  const { sent, store } = open({ ...ETHER, initialPrice: '3000' })
  press('Create alert')
  const [{ payload }] = sent() as unknown as [ReturnType<typeof createPriceAlert>]
  act(() => navigationService.navigate(Routes.MarketsSearch, { isCreatingPriceAlert: true }))
  act(() => payload.onSuccess?.())
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(getCurrentRoute()?.name).toBe(Routes.MarketsSearch)

  act(() => void store.dispatch(setAlertForm({ asset: 'XBT/USD' })))
  act(() => navigationService.goBack())
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(screen.getByRole('button', { name: 'Create alert' })).toBeTruthy()
})

it('tells in a toast why an alert was refused that is no longer in sight', () => {
  const show = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { sent, store } = open({ ...ETHER, initialPrice: '3000' })
  press('Create alert')
  const [{ payload }] = sent() as unknown as [ReturnType<typeof createPriceAlert>]
  payload.onError?.('duplicate-alert-trigger')
  expect(show).not.toHaveBeenCalled()

  act(() => void store.dispatch(setAlertForm({ asset: 'XBT/USD' })))
  payload.onError?.('duplicate-alert-trigger')
  expect(show.mock.lastCall?.[0]).toMatchObject({ title: 'You already have this alert', text: 'ETH/USD' })

  act(() => void store.dispatch(setAlertForm({ asset: 'ETH/USD' })))
  act(() => navigationService.navigate(Routes.MarketsSearch, { isCreatingPriceAlert: true }))
  payload.onError?.('duplicate-alert-trigger')
  expect(show).toHaveBeenCalledTimes(2)
})

it('keeps its fields still while an alert is being sent', () => {
  const { store } = open({ ...ETHER, initialPrice: '3000' })
  const isStill = () => [
    field().readOnly,
    ...['-5%', '+5%', 'Price at or above'].map(
      name => screen.getByRole('button', { name }).getAttribute('aria-disabled') === 'true',
    ),
  ]
  press('Create alert')
  act(() => void store.dispatch(addLoadingAction(createPriceAlert.type)))
  expect(isStill()).toEqual([true, true, true, true])
  act(() => void store.dispatch(removeLoadingAction(createPriceAlert.type)))
  expect(isStill()).toEqual([false, false, false, false])
})
