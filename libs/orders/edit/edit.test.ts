import { beforeEach, expect, it, vi } from 'vitest'
import { OpenOrdersActions, RefreshActions } from '@veltra/api/apiSlice'
import type { Order } from '@veltra/api/apiSlice/order'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { trackingService } from '@veltra/app-shared/tracking'
import { syncStorageService } from '@veltra/framework/storage'
import { successEditOrder } from '@veltra/order-form/draft/actions'
import { startStore } from '@veltra/testing/startStore'
import { createSubmissionEffects } from '../form/submission.effects'
import { editOrder } from './actions'
import { createEditEffects } from './effects'
import { currentOrderIdSelector } from './selectors'

const trackEvent = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue(undefined)
beforeEach(() => {
  trackEvent.mockClear()
  syncStorageService.clearAll()
})

const EDIT = { txid: 'A', pair: 'XBTUSD', volume: '0.7', price: '100', post_only: false, otp: '123456' }
const open = { type: 'limit', price: 100, price2: null, size: 0.5 } as Order
const ORDER = { base: 'XBT', quote: 'USD', tradeType: 'buy' } as const
const NEW_ORDER = {
  transaction_id: 'B',
  status: 'closed',
  open_time: String(Date.now() / 1000),
  volume: '0.7',
  volume_executed: '0.7',
  cost: '63',
  fee: '0.1',
  details: { pair: 'XBT/USD', order_type: 'limit', price: '100', description: 'buy 0.7 XBTUSD @ limit 100' },
}

const edit = async (answer: () => Promise<unknown>) => {
  const send = vi.fn(answer)
  const client = {
    send,
    getOpen: async () => ({ data: { result: [] } }),
    getHistory: async () => ({ data: { result: { closed: [NEW_ORDER] } } }),
  }
  const { store, dispatched } = startStore(createEditEffects(client as never))
  store.dispatch(OpenOrdersActions.storeOpenOrders({ A: open, C: open }))
  dispatched.length = 0
  const [tell, tellSecond] = [vi.fn(), vi.fn()]
  store.dispatch(editOrder(EDIT, ORDER, tell))
  store.dispatch(editOrder(EDIT, ORDER, tellSecond))
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce())
  expect(tellSecond).toHaveBeenCalledExactlyOnceWith({ name: 'busy' })
  expect(send).toHaveBeenCalledOnce()
  expect(send.mock.calls[0]).toMatchObject([{ payload: EDIT }])
  return { state: store.getState(), dispatched, end: tell.mock.lastCall?.[0] }
}

it('tells what has become of the order that takes the place of the edited one, and analytics only what changed', async () => {
  const { state, dispatched, end } = await edit(async () => ({
    data: { result: { originaltxid: 'A', txid: 'B', orders_cancelled: 1 } },
  }))
  expect(end).toMatchObject({
    name: 'accepted',
    result: { outcome: { orderId: 'B', rest: 'none', traded: { amount: '0.7', cost: '63' } } },
  })
  expect(Object.keys(state.api.openOrders ?? {})).toEqual(['C'])
  expect(currentOrderIdSelector(state, { orderId: 'A' })).toBe('B')
  expect(dispatched).toContainEqual(successEditOrder('A', 'B'))
  expect(dispatched).toContainEqual(RefreshActions.markRequiringUpdate({ openOrders: true }))
  const [name, properties] = trackEvent.mock.calls[0] ?? []
  expect(name).toBe('Edit Order Submit')
  expect(properties).toMatchObject({ prevVolume: '0.5', volume: '0.7' })
  expect(properties).not.toHaveProperty('price')
  expect(properties).not.toHaveProperty('otp')
  const [event, answer] = trackEvent.mock.calls[1] ?? []
  expect(event).toBe('Edit Order Success')
  expect(answer).toMatchObject({ originaltxid: 'A', txid: 'B', orders_cancelled: 1 })
})

const refusal = new VwebRequestError('', {
  response: new Response('', { status: 400 }),
  vwebErrors: [{ errorClass: 'BM', type: 'limit exceeded', field: 'SL' }],
})

it.each([
  ['refused', refusal],
  ['unknown', new TypeError('Network request failed')],
])('keeps the order as it was when the end of an edit is %s', async (name, error) => {
  const { state, end } = await edit(() => Promise.reject(error))
  expect(end).toEqual({ name, error })
  expect(state.api.openOrders).toHaveProperty('A')
  expect(currentOrderIdSelector(state, { orderId: 'A' })).toBe('A')
})

it('finds the order that has taken the place of a changed one, although the answer got lost', async () => {
  const changed = { ...NEW_ORDER, details: { ...NEW_ORDER.details, type: 'buy' } }
  let closed: readonly object[] = [{ ...changed, transaction_id: 'A' }]
  const client = {
    send: () => Promise.reject(new TypeError('Network request failed')),
    getOpen: async () => ({ data: { result: [] } }),
    getHistory: async () => ({ data: { result: { closed } } }),
  } as never
  const { store } = startStore([...createEditEffects(client), ...createSubmissionEffects(client)])
  store.dispatch(OpenOrdersActions.storeOpenOrders({ A: open }))
  store.dispatch(editOrder(EDIT, ORDER))
  closed = [changed, ...closed]
  await vi.waitFor(() => expect(currentOrderIdSelector(store.getState(), { orderId: 'A' })).toBe('B'))
  expect(store.getState().api.openOrders).toEqual({})
})
