import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { OpenOrdersActions } from '@veltra/api/apiSlice'
import type { Order } from '@veltra/api/apiSlice/order'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { setPairs } from '@veltra/market-data/assets/actions'
import { setSkipOrderConfirmation } from '@veltra/order-form/draft/actions'
import * as dialogs from '@veltra/platform/dialogs'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setError, successEditOrder } from '../edit/actions'
import { useHandleEditOrder } from './useHandleEditOrder'
import { useIsEditOrderAvailable } from './useIsEditOrderAvailable'

vi.mock('@react-navigation/native', async load => ({ ...(await load<object>()), useIsFocused: () => true }))
const showDialog = vi.spyOn(dialogs, 'showDialog').mockResolvedValue(undefined)
const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
beforeEach(() => void vi.clearAllMocks())

const order = { pair: 'XBT/USD', leverage: '', description: 'buy 1 XBTUSD @ limit 5' } as Order
const PAIR = { name: 'XBTUSD', base_asset: 'XBT', quote_asset: 'USD', min_lot: '0.1', min_cost: '5' }

const startEdit = (isConfirmationSkipped: boolean) => {
  const { wrapper, store } = setUpApp(
    setPairs([PAIR as AssetPair], 'currency'),
    OpenOrdersActions.storeOpenOrders({ A: order }),
    setSkipOrderConfirmation(isConfirmationSkipped),
  )
  const { result, unmount } = renderHook(() => useHandleEditOrder({ orderId: 'A' }), { wrapper })
  act(() => result.current.handleEditOrder({ pair: 'XBTUSD', volume: '1', price: '5', post_only: false }))
  expect(result.current.isEditing).toBe(true)
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action))
  return { result, store, dispatch, unmount }
}

it.each([
  ['General:Invalid arguments:volume', 'Amount too small', /0\.1 BTC/],
  ['Order:Cost minimum not met', 'Total too small', /5 USD/],
  ['Order:Unknown order', 'Order no longer open', /filled or canceled/],
  ['Something:New', 'Order not changed', /stays as it was/],
])('explains once why an edit was refused: %s', (code, title, message) => {
  const { result, dispatch, store } = startEdit(false)
  dispatch(setError('A', code))
  expect(showDialog).toHaveBeenCalledOnce()
  expect(showDialog.mock.lastCall?.[0]).toMatchObject({ title, message: expect.stringMatching(message) })
  expect(result.current.isEditing).toBeUndefined()
  expect(store.getState().editOrder.errors).toEqual({})
})

it('leaves a refused second factor to the screen that asks again', () => {
  const { result, dispatch } = startEdit(true)
  dispatch(setError('A', 'General:Permission denied:2FA authentication failed'))
  expect(showToast).not.toHaveBeenCalled()
  expect(result.current.isEditing).toBeUndefined()
})

it('tells of a failure also who has left the order', async () => {
  const { dispatch, unmount, store } = startEdit(false)
  unmount()
  dispatch(setError('A', 'Order:Unknown order'))
  await vi.waitFor(() => expect(showDialog).toHaveBeenCalledOnce())
  expect(store.getState().editOrder).toMatchObject({ editing: {}, errors: {} })
})

it('tells of the success once the new order is there', () => {
  const { result, dispatch } = startEdit(true)
  dispatch(successEditOrder('A', 'B'))
  expect(result.current.isEditing).toBe(true)
  dispatch(OpenOrdersActions.storeOpenOrders({ B: order }))
  expect(showToast.mock.calls).toEqual([[{ title: 'Order changed', text: 'Buy 1 BTCUSD @ limit 5.' }]])
  expect(result.current.isEditing).toBeUndefined()
})

it.each([
  [{ hasConditionalClose: false, hasPartialFill: false }, undefined],
  [{ hasConditionalClose: true, hasPartialFill: true }, /conditional close/],
  [{ hasConditionalClose: false, hasPartialFill: true }, /has been filled/],
])('says why an order can’t be edited now: %o', (facts, reason) => {
  const { wrapper } = setUpApp()
  const { result } = renderHook(() => useIsEditOrderAvailable({ orderType: 'limit', ...facts }), { wrapper })
  expect(result.current.onHandleEditOrder()).toBe(!!reason)
  if (reason) expect(showDialog.mock.lastCall?.[0].message).toMatch(reason)
  else expect(showDialog).not.toHaveBeenCalled()
})
