import { beforeEach, expect, it, vi } from 'vitest'
import { OpenOrdersActions, RefreshActions } from '@veltra/api/apiSlice'
import type { Order } from '@veltra/api/apiSlice/order'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { trackingService } from '@veltra/app-shared/tracking'
import { startStore } from '@veltra/testing/startStore'
import { editOrder, setError, successEditOrder } from './actions'
import { createEditEffects } from './effects'

const trackEvent = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue(undefined)
beforeEach(() => void trackEvent.mockClear())

const EDIT = { txid: 'A', pair: 'XBTUSD', volume: '0.7', price: '100', post_only: false, otp: '123456' }
const open = { price: 100, price2: null, size: 0.5 } as Order

const edit = async (answer: () => Promise<unknown>, orders = { A: open, C: open }) => {
  const send = vi.fn(answer)
  const { store, dispatched } = startStore(createEditEffects(send as never))
  store.dispatch(OpenOrdersActions.storeOpenOrders(orders))
  store.dispatch(setError('C', 'old'))
  dispatched.length = 0
  store.dispatch(editOrder(EDIT))
  store.dispatch(editOrder(EDIT))
  await vi.waitFor(() => {
    const { success, errors } = store.getState().editOrder
    expect({ ...success, ...errors }).toHaveProperty('A')
  })
  expect(send).toHaveBeenCalledOnce()
  expect(send.mock.calls[0]).toMatchObject([{ payload: EDIT }])
  return { state: store.getState(), dispatched: dispatched.filter(({ type }) => !type.startsWith('LOADING')) }
}

it('puts the new order in the place of the edited one, and tells analytics only what changed', async () => {
  const { state, dispatched } = await edit(async () => ({
    data: { result: { originaltxid: 'A', txid: 'B' } },
  }))
  expect(state.api.openOrders).toEqual({ C: open })
  expect(state.editOrder.errors).toEqual({})
  expect(dispatched.slice(-3)).toEqual([
    OpenOrdersActions.storeOpenOrders({ C: open }),
    successEditOrder('A', 'B'),
    RefreshActions.markRequiringUpdate({ openOrders: true }),
  ])
  const [name, properties] = trackEvent.mock.calls[0] ?? []
  expect(name).toBe('Edit Order Submit')
  expect(properties).toMatchObject({ prevVolume: '0.5', volume: '0.7' })
  expect(properties).not.toHaveProperty('price')
  expect(properties).not.toHaveProperty('otp')
})

const refusal = (errorClass: string, type: string, field?: string) =>
  new VwebRequestError('', {
    response: new Response('', { status: 400 }),
    vwebErrors: [{ errorClass, type, field }],
  })

it.each([
  ['BM:limit exceeded:SL', refusal('BM', 'limit exceeded', 'SL')],
  ['EDIT_OUTCOME_UNKNOWN', new TypeError('Network request failed')],
])('keeps why an edit failed, and the order as it was: %s', async (message, error) => {
  const { state } = await edit(() => Promise.reject(error))
  expect(state.editOrder.errors).toEqual({ A: message })
  expect(state.api.openOrders).toHaveProperty('A')
})
