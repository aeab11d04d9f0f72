import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { resubscribe, setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { trackingService } from '@veltra/app-shared/tracking'
import type { CancelEnd } from '@veltra/order-form/cancellation'
import { setTradingTfa } from '@veltra/order-form/draft/actions'
import { startStore } from '@veltra/testing/startStore'
import type { Order } from '../order'
import { cancelAllOrders, cancelOrders } from './actions'
import { createCancelEffects } from './effects'

const UNKNOWN_ORDER = new VwebRequestError('refused', {
  response: Response.json({}, { status: 400 }),
  vwebErrors: [{ errorClass: 'Order', type: 'Unknown order' }],
})
const LOST = new TypeError('Failed to fetch')
const order = { pair: 'XBT/USD' } as Order

const setUp = () => {
  const cancelOrder = vi.fn(async (_call: { path: { orderId: string } }): Promise<unknown> => undefined)
  const cancelAll = vi.fn(async (_call: object): Promise<unknown> => ({ data: { result: { count: 3 } } }))
  const readOrder = vi.fn((_call: object): Promise<unknown> => Promise.reject(LOST))
  const client = { cancelOrder, cancelOrders: cancelAll, readOrder } as never
  const { store, dispatched } = startStore(createCancelEffects(client))
  store.dispatch(setOpenOrdersWs({ A: order, B: order, C: order }, { replace: true }))
  const tell = vi.fn((_ends: readonly CancelEnd[]) => undefined)
  const names = () => vi.waitFor(() => tell.mock.calls[0]![0].map(({ name }) => name).join(' '))
  const openOrders = () => Object.keys(store.getState().api.openOrders ?? {}).join('')
  return { store, dispatched, cancelOrder, cancelAll, readOrder, tell, names, openOrders }
}

let app: ReturnType<typeof setUp>
beforeEach(() => {
  app = setUp()
})

it.each([
  ['some', cancelOrders(['A', 'B']), 'C', 2],
  ['all', cancelAllOrders(), '', 1],
])(
  'cancels %s orders with the code that was given, and forgets the code',
  async (_which, action, left, calls) => {
    const { store, cancelOrder, cancelAll, names, openOrders, tell } = app
    store.dispatch(setTradingTfa('123456'))
    store.dispatch({ ...action, payload: { ...action.payload, tell } })
    expect(await names()).toMatch(/^(canceled ?)+$/)
    const sent = [...cancelOrder.mock.calls, ...cancelAll.mock.calls]
    expect(sent).toHaveLength(calls)
    for (const [call] of sent) expect(call).toMatchObject({ payload: { otp: '123456' } })
    expect(openOrders()).toEqual(left)
    expect(store.getState().spotCreateOrder.tradingTfa).toBeNull()
  },
)

it('leaves an order open that was placed while all others were being canceled', async () => {
  const { store, cancelAll, names, openOrders, tell } = app
  let answer: (reply: unknown) => void = () => undefined
  cancelAll.mockReturnValue(new Promise(resolve => (answer = resolve)))
  store.dispatch(cancelAllOrders(tell))
  store.dispatch(setOpenOrdersWs({ NEW: order }, { replace: false }))
  answer({ data: { result: { count: 0 } } })
  expect(await names()).toBe('')
  expect(openOrders()).toBe('NEW')
})

const readAs = (status: string, executed: string) => ({
  data: {
    result: {
      transaction_id: 'B',
      status,
      volume: '2',
      volume_executed: executed,
      details: { pair: 'BTC/USD' },
    } as InternalApiOrder,
  },
})

it.each([
  ['was filled first', UNKNOWN_ORDER, readAs('closed', '2'), 'canceled filled', 'C'],
  ['was canceled elsewhere', UNKNOWN_ORDER, readAs('canceled', '0'), 'canceled canceled', 'C'],
  ['is still open', UNKNOWN_ORDER, readAs('open', '0'), 'canceled refused', 'BC'],
  ['got no answer', LOST, undefined, 'canceled unknown', 'BC'],
])('tells of each order apart: the second one %s', async (_what, error, record, ends, left) => {
  const { store, dispatched, cancelOrder, readOrder, names, openOrders, tell } = app
  const trackEvent = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue(undefined)
  onTestFinished(() => trackEvent.mockRestore())
  cancelOrder.mockImplementation(({ path }) =>
    path.orderId === 'B' ? Promise.reject(error) : Promise.resolve(undefined),
  )
  if (record) readOrder.mockResolvedValue(record)
  store.dispatch(cancelOrders(['A', 'B'], tell))
  expect(await names()).toBe(ends)
  expect(openOrders()).toBe(left)
  expect(dispatched.some(({ type }) => type === resubscribe.type)).toBe(error === LOST)
  const canceled = trackEvent.mock.calls.filter(([event]) => event === 'Order Cancellation Successful')
  expect(canceled).toHaveLength(ends.match(/canceled/g)!.length)
})

it('tells what was traded of an order before it was canceled', async () => {
  const { store, readOrder, names, tell } = app
  store.dispatch(setOpenOrdersWs({ B: { ...order, volumeExecuted: 0.5 } }, { replace: false }))
  readOrder.mockResolvedValue(readAs('canceled', '0.6'))
  store.dispatch(cancelOrders(['B'], tell))
  expect(await names()).toBe('canceled')
  expect(tell.mock.calls[0]).toMatchObject([[{ outcome: { size: '2', traded: { amount: '0.6' } } }]])
})

it('sends one request an order, however many wait for it, and lets other orders through', async () => {
  const { store, cancelOrder, tell } = app
  const answers: Record<string, () => void> = {}
  cancelOrder.mockImplementation(
    ({ path }) => new Promise<undefined>(resolve => (answers[path.orderId] = () => resolve(undefined))),
  )
  for (const ids of [['A'], ['A', 'B'], ['B']]) store.dispatch(cancelOrders(ids, tell))
  await vi.waitFor(() => expect(cancelOrder).toHaveBeenCalledTimes(2))
  expect(cancelOrder.mock.calls.map(([{ path }]) => path.orderId)).toEqual(['A', 'B'])
  answers.B?.()
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce())
  answers.A?.()
  await vi.waitFor(() => expect(tell).toHaveBeenCalledTimes(3))
})
