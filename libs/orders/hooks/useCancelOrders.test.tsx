import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { OpenOrdersActions } from '@veltra/api/apiSlice'
import type { Order } from '@veltra/api/apiSlice/order'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import {
  cancelAllFuturesOrder,
  cancelFuturesOrders,
  setHasFuturesAccount,
} from '@veltra/futures/slice/actions'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setAccountSettings } from '@veltra/user-account/actions'
import { cancelAllOrders, cancelOrders } from '../cancelling/actions'
import { CANCEL_ALL, useCancelOrders, type CancelOrdersOptions } from './useCancelOrders'

const OPEN = OpenOrdersActions.storeOpenOrders({ A: {} as Order })
const FUTURES_TRADER = [
  setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: [] }),
  setAuthenticated(true),
  setCsrfAuth('token'),
  setHasFuturesAccount(true),
]
const PROTECTED = setAccountSettings({
  access_flags: { tfa_trades_cancel: true },
  tfa: { trade: { type: 'google_auth_totp' } },
} as never)

const pass = () => act(() => new Promise(resolve => setTimeout(resolve)))

const cancel = async (options: CancelOrdersOptions, ...actions: readonly Action[]) => {
  const callbacks = { onSuccess: vi.fn(), onError: vi.fn(), onCancel: vi.fn() }
  const { wrapper, store, dispatched } = setUpApp(...actions)
  const { result } = renderHook(() => useCancelOrders({ ...options, ...callbacks }), { wrapper })
  act(() => result.current.cancelOrders())
  await pass()
  const getSent = () => dispatched.map(({ type }) => type).filter(type => type.includes('CANCEL'))
  return { ...callbacks, getSent, store, dispatched }
}

it.each<[string, CancelOrdersOptions, readonly Action[], readonly string[]]>([
  ['all that is open', { orderIds: CANCEL_ALL }, [OPEN], [cancelAllOrders.type]],
  [
    'futures orders that are still loading too',
    { orderIds: CANCEL_ALL },
    [...FUTURES_TRADER, OPEN],
    [cancelAllOrders.type, cancelAllFuturesOrder.type],
  ],
  ['nothing where nothing is open', { orderIds: CANCEL_ALL }, [], []],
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

it('tells once that all orders are cancelled, when both venues have done so', async () => {
  const show = vi.spyOn(ToastService, 'show')
  const { dispatched } = await cancel({ orderIds: CANCEL_ALL }, ...FUTURES_TRADER, OPEN)
  const [spot, futures] = dispatched
    .filter(({ type }) => type.includes('CANCEL'))
    .map(({ payload }) => payload as { onCancelSuccess: () => void })
  act(() => spot?.onCancelSuccess())
  expect(show).not.toHaveBeenCalled()
  act(() => futures?.onCancelSuccess())
  expect(show).toHaveBeenCalledOnce()
})

it('waits for the second factor, sends it along, and cancels nothing without one', async () => {
  const { getSent, store, onCancel } = await cancel({ orderIds: ['A'], type: 'spot' }, OPEN, PROTECTED)
  expect(getSent()).toEqual([])
  act(() => tradingTfaService.onValidTfaCode('123456'))
  await pass()
  expect(getSent()).toEqual([cancelOrders.type])
  expect(store.getState().spotCreateOrder.tradingTfa).toBe('123456')

  const left = await cancel({ orderIds: ['A'], type: 'spot' }, OPEN, PROTECTED)
  act(() => tradingTfaService.onTfaCancel())
  act(() => tradingTfaService.onValidTfaCode('123456'))
  await pass()
  expect(left.getSent()).toEqual([])
  expect(left.onCancel).toHaveBeenCalledOnce()
  expect(onCancel).not.toHaveBeenCalled()
})
