import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { Order } from '@veltra/api/apiSlice/order'
import * as account from '@veltra/api/operations/account'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import {
  cancelAllFuturesOrder,
  cancelFuturesOrders,
  setFuturesSignedIn,
  setHasFuturesAccount,
  setOpenOrders as setFuturesOrders,
} from '@veltra/futures/slice/actions'
import { cancelMany, type CancelEnd, type TellCancellation } from '@veltra/order-form/cancellation'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setAccountSettings } from '@veltra/user-account/actions'
import { cancelAllOrders, cancelOrders } from '../cancelling/actions'
import { MARKETS } from '../testing'
import { CANCEL_ALL, useCancelOrders, type CancelOrdersOptions } from './useCancelOrders'

const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
beforeEach(() => void showToast.mockClear())

const SIGNED_IN = [setCsrfAuth('token'), setAuthenticated(true)]
const withOrders = (orders: Record<string, Order>) => setOpenOrdersWs(orders, { replace: true })
const OPEN = withOrders({ A: { pair: 'XBT/USD' } as Order })
const FUTURES = setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: [] })
const FUTURES_TRADER = [FUTURES, ...SIGNED_IN, setHasFuturesAccount(true)]
const SETTINGS = {
  access_flags: { tfa_trades_cancel: true },
  tfa: { trade: { type: 'google_auth_totp' } },
} as never
const PROTECTED = setAccountSettings(SETTINGS)

const pass = () => act(() => new Promise(resolve => setTimeout(resolve)))

const cancel = async (options: CancelOrdersOptions, ...actions: readonly Action[]) => {
  const callbacks = { onSuccess: vi.fn(), onError: vi.fn(), onCancel: vi.fn() }
  const { wrapper, store, dispatched } = setUpApp(...MARKETS, ...actions)
  const { result } = renderHook(() => useCancelOrders({ ...options, ...callbacks }), { wrapper })
  act(() => result.current.cancelOrders())
  await pass()
  const getRequests = () => dispatched.filter(({ type }) => type.includes('CANCEL'))
  const getSent = () => getRequests().map(({ type }) => type)
  /** Tells one request after the other how it ended. */
  const answer = async (...answers: (readonly CancelEnd[])[]) => {
    const requests = getRequests().slice(-answers.length)
    for (const [index, { payload }] of requests.entries()) {
      act(() => (payload as { tell: TellCancellation }).tell(answers[index]!))
    }
    await pass()
  }
  const getTold = () =>
    showToast.mock.calls.map(([{ title, text }]) => [title, text].filter(Boolean).join(': '))
  return { ...callbacks, getSent, answer, getTold, store }
}

const ALL = { orderIds: CANCEL_ALL } as const
const NO_ORDERS = [withOrders({}), setFuturesSignedIn(true), setFuturesOrders({}, { replace: true })]

it.each<[string, CancelOrdersOptions, readonly Action[], readonly string[]]>([
  ['all that is open', ALL, [OPEN], [cancelAllOrders.type]],
  [
    'all orders at each venue that hasn’t told yet whether there are any',
    ALL,
    FUTURES_TRADER,
    [cancelAllOrders.type, cancelAllFuturesOrder.type],
  ],
  ['nothing where nothing is open', ALL, [...FUTURES_TRADER, ...NO_ORDERS], []],
  ['listed orders', { orderIds: ['A'], type: 'spot' }, [OPEN], [cancelOrders.type]],
  [
    'futures orders without a second factor',
    { orderIds: ['F'], type: 'futures' },
    [OPEN, PROTECTED],
    [cancelFuturesOrders.type],
  ],
])('cancels %s', async (_name, options, actions, sent) => {
  const { getSent } = await cancel(options, ...actions)
  expect(getSent()).toEqual(sent)
})

const refusedBy = (errorClass: string, type: string, field?: string): CancelEnd => ({
  name: 'refused',
  error: new VwebRequestError('', {
    response: new Response('', { status: 400 }),
    vwebErrors: [{ errorClass, type, field }],
  }),
})
const traded = { amount: '0.5', cost: '20000', fee: '1', feeCurrency: 'USD' }
const PART: CancelEnd = {
  name: 'canceled',
  outcome: { orderId: 'A', size: '2', traded, rest: 'canceled' },
}
const FILLED: CancelEnd = { name: 'filled', outcome: { orderId: 'A', size: '0.5', traded, rest: 'none' } }

it.each<[ends: readonly CancelEnd[], told: RegExp]>([
  [cancelMany(1), /^Order canceled$/],
  [cancelMany(2), /^Orders canceled$/],
  [[PART], /^Order canceled: 0\.5 of 2 BTC have been traded\. The rest was canceled\.$/],
  [[], /^There was nothing left to cancel/],
  [[FILLED], /^Order filled: .*0\.5 BTC, \$20,000/],
  [[...cancelMany(1), FILLED], /^Not all orders canceled: /],
  [[refusedBy('Service', 'Unavailable')], /^Not canceled: The exchange doesn’t take orders/],
  [[refusedBy('EStrange', 'Words')], /^Not canceled: /],
  [[{ name: 'unknown', error: new TypeError('') }], /^No answer from the exchange/],
  [[...cancelMany(1), { name: 'unknown', error: new TypeError('') }], /^No answer from the exchange/],
])('tells once what has become of the orders: %j', async (ends, told) => {
  const { answer, getTold, onSuccess } = await cancel({ orderIds: ['A'], type: 'spot' }, OPEN)
  await answer(ends)
  expect(getTold()).toEqual([expect.stringMatching(told)])
  expect(onSuccess).toHaveBeenCalledTimes(ends.every(({ name }) => name === 'canceled') ? 1 : 0)
})

it('names what was traded of an order that was filled before its cancellation went out', async () => {
  const { answer, getTold, store } = await cancel({ orderIds: ['A'], type: 'spot' }, OPEN, PROTECTED)
  act(() => void store.dispatch(withOrders({})))
  act(() => tradingTfaService.onValidTfaCode('123456'))
  await answer([FILLED])
  expect(getTold()).toEqual([expect.stringContaining('0.5 BTC, $20,000')])
})

it('tells of both venues together', async () => {
  const { answer, getTold } = await cancel(ALL, ...FUTURES_TRADER)
  await answer(cancelMany(1), cancelMany(1))
  expect(getTold()).toEqual(['Orders canceled'])
})

it('waits for the second factor, sends it along, and cancels nothing without one', async () => {
  const { getSent, store, onCancel } = await cancel({ orderIds: ['A'], type: 'spot' }, OPEN, PROTECTED)
  expect(getSent()).toEqual([])
  act(() => tradingTfaService.onValidTfaCode('123456'))
  expect(getSent()).toEqual([cancelOrders.type])
  expect(store.getState().spotCreateOrder.tradingTfa).toBe('123456')

  const left = await cancel({ orderIds: ['A'], type: 'spot' }, OPEN, PROTECTED)
  act(() => tradingTfaService.onTfaCancel())
  expect(left.getSent()).toEqual([])
  expect(left.onCancel).toHaveBeenCalledOnce()
  expect(onCancel).not.toHaveBeenCalled()
})

const NO_CODE = refusedBy('General', 'Permission denied', '2FA authentication failed')

it.each<
  [what: string, before: readonly Action[], settings: object | undefined, sent: number, told: RegExp[]]
>([
  ['asks for the code that the account wants by now', [], SETTINGS, 2, []],
  ['says that the code was wrong', [PROTECTED], SETTINGS, 1, [/^Wrong code/]],
  ['says that it can’t ask for the code', [], undefined, 1, [/^Code needed/]],
])('%s when the exchange refuses a cancellation for it', async (_what, before, settings, sent, told) => {
  vi.spyOn(account, 'readSettings').mockImplementation((async () => {
    if (!settings) throw new Error('down')
    return { data: { result: settings } }
  }) as never)
  const { getSent, answer, getTold } = await cancel({ orderIds: ['A'], type: 'spot' }, OPEN, ...before)
  if (before.length > 0) act(() => tradingTfaService.onValidTfaCode('111111'))
  await answer([NO_CODE])
  if (before.length === 0) act(() => tradingTfaService.onValidTfaCode('123456'))
  expect(getSent()).toHaveLength(sent)
  expect(getTold()).toEqual(told.map(text => expect.stringMatching(text)))
})
