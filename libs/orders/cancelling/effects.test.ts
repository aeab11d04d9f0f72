import { beforeEach, expect, it, vi } from 'vitest'
import { resubscribe, setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { setTradingTfa } from '@veltra/order-form/draft/actions'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { startStore } from '@veltra/testing/startStore'
import type { Order } from '../order'
import { cancelAllOrders, cancelOrders } from './actions'
import { createCancelEffects } from './effects'
import { isSpotOrderCancellingSelector } from './selectors'

const refuse = (type: string) =>
  new VwebRequestError('refused', {
    response: Response.json({}, { status: 400 }),
    vwebErrors: [{ errorClass: 'General', type }],
  })

const setUp = () => {
  const cancelOrder = vi.fn(async (_call: object): Promise<never> => undefined as never)
  const cancelAll = vi.fn(async (_call: object): Promise<never> => undefined as never)
  const client = { cancelOrder, cancelOrders: cancelAll } as never
  const { store, dispatched } = startStore(createCancelEffects(client))
  const order = { pair: 'XBT/USD' } as Order
  store.dispatch(setOpenOrdersWs({ A: order, B: order, C: order }, { replace: true }))
  const callbacks = { onSuccess: vi.fn(), onError: vi.fn(), onTfaError: vi.fn() }
  const { onSuccess, onError, onTfaError } = callbacks
  const cancel = {
    some: () => cancelOrders(['A', 'B'], onSuccess, onError, onTfaError),
    all: () => cancelAllOrders(onSuccess, onError, onTfaError),
  }
  const settle = () => vi.waitFor(() => expect(isSpotOrderCancellingSelector(store.getState())).toBe(false))
  const openOrders = () => Object.keys(store.getState().api.openOrders ?? {})
  return { store, dispatched, cancelOrder, cancelAll, callbacks, cancel, settle, openOrders }
}

let app: ReturnType<typeof setUp>
beforeEach(() => {
  app = setUp()
})

it.each([
  ['some', ['C'], 2],
  ['all', [], 1],
] as const)(
  'cancels %s orders with the code that was given, and forgets the code',
  async (which, left, calls) => {
    const { store, cancel, cancelOrder, cancelAll, callbacks, settle, openOrders } = app
    store.dispatch(setTradingTfa('123456'))
    store.dispatch(cancel[which]())
    await settle()
    const sent = [...cancelOrder.mock.calls, ...cancelAll.mock.calls]
    expect(sent).toHaveLength(calls)
    for (const [call] of sent) expect(call).toMatchObject({ payload: { otp: '123456' } })
    expect(openOrders()).toEqual(left)
    expect(callbacks.onSuccess).toHaveBeenCalledOnce()
    expect(store.getState().spotCreateOrder.tradingTfa).toBeNull()
  },
)

it('keeps all orders when one of them could not be cancelled: the feed tells which are gone', async () => {
  const { store, cancel, cancelOrder, callbacks, settle, openOrders } = app
  cancelOrder.mockRejectedValueOnce(refuse('Unknown order'))
  store.dispatch(cancel.some())
  await settle()
  expect(openOrders()).toEqual(['A', 'B', 'C'])
  expect(callbacks.onError).toHaveBeenCalledExactlyOnceWith('refused', false)
  expect(store.getState().api.orderCancelError).toBe('refused')
})

it.each(['some', 'all'] as const)('asks anew for a refused code when cancelling %s orders', async which => {
  const { store, cancel, cancelOrder, cancelAll, callbacks, settle } = app
  const refusals: boolean[] = []
  const listening = tradingTfaService.errorSubject.subscribe(isRefused => refusals.push(isRefused))
  cancelOrder.mockRejectedValue(refuse('Permission denied'))
  cancelAll.mockRejectedValue(refuse('Permission denied'))

  store.dispatch(cancel[which]())
  await settle()
  expect([refusals, callbacks.onError.mock.calls.length]).toEqual([[], 1])

  store.dispatch(setTradingTfa('123456'))
  store.dispatch(cancel[which]())
  await settle()
  listening.unsubscribe()
  expect([refusals, callbacks.onError.mock.calls.length]).toEqual([[true], 1])
  expect(callbacks.onTfaError).toHaveBeenCalledOnce()
})

it('tells of a lost answer, and asks the exchange which orders are still open', async () => {
  const { store, dispatched, cancel, cancelAll, callbacks, settle } = app
  const lost = new TypeError('Failed to fetch')
  cancelAll.mockRejectedValue(lost)
  store.dispatch(cancel.all())
  await settle()
  expect(dispatched).toContainEqual(
    expect.objectContaining({ payload: { context: 'order-form', error: lost, options: { useToast: true } } }),
  )
  expect(dispatched).toContainEqual(resubscribe())
  expect(callbacks.onError).toHaveBeenCalledOnce()
})
