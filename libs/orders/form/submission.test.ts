import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { OpenOrdersActions, OpenPositionsActions, RefreshActions } from '@veltra/api/apiSlice'
import { API_BM_LIMIT_EXCEEDED, API_EBM_CAL_LIMIT_EXCEEDED } from '@veltra/api/errorCodes'
import { queryClient } from '@veltra/api/queryClient'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { branchEvent } from '@veltra/app-shared/appState/branchReducer'
import { trackingService } from '@veltra/app-shared/tracking'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import * as form from '@veltra/order-form/draft/actions'
import { ORDER_HISTORY_KEY } from '../closedOrders/historyPage'
import { startOrderForm } from '../testing'
import { reviewedOrderSelector } from './reviewedOrder'
import { createSubmissionEffects } from './submission.effects'

const trackEvent = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue(undefined)
beforeEach(() => void trackEvent.mockClear())
afterEach(() => void vi.useRealTimers())

const ACCEPTED = { data: { result: { transaction_id: 'OA1', order_description: 'buy 0.5 XBTUSD' } } }
const refuse = (errorClass: string, type: string, more = {}) =>
  new VwebRequestError('', {
    response: new Response('', { status: 400 }),
    vwebErrors: [{ errorClass, type, ...more }],
  })

const submit = async (
  answer: () => Promise<unknown>,
  {
    actions = [],
    meanwhile,
    found,
  }: { actions?: readonly Action[]; meanwhile?: Action; found?: object } = {},
) => {
  const send = vi.fn(answer)
  const order = { orderType: 'limit', amount: { value: '0.5' }, price: { value: '100' } } as const
  const app = startOrderForm([form.setOrderFormState('XBTUSD', order), ...actions], {
    effects: createSubmissionEffects({ send, read: async () => ({ data: { result: found } }) } as never),
  })
  const callbacks = {
    onCreated: vi.fn(),
    onFailed: vi.fn(),
    onCALimitExceeded: vi.fn(),
    onEcpError: vi.fn(),
    onTfaError: vi.fn(),
    onUnknown: vi.fn(),
  }
  const reviewed = reviewedOrderSelector(app.getState())!
  app.store.dispatch(form.createOrder(reviewed, callbacks))
  app.store.dispatch(form.createOrder(reviewed, callbacks))
  if (meanwhile) app.store.dispatch(meanwhile)
  const isSettled = ({ type }: Action) =>
    type === form.createOrderSuccess.type || type === form.createOrderError.type
  await vi.waitFor(() => expect(app.dispatched.some(isSettled)).toBe(true))
  return {
    ...app,
    send,
    types: app.dispatched.map(({ type }) => type),
    called: Object.fromEntries(
      Object.entries(callbacks).flatMap(([name, { mock }]) => (mock.calls[0] ? [[name, mock.calls[0]]] : [])),
    ),
  }
}

it('sends an order once, and then makes room for the next', async () => {
  const actions = [
    form.setTradingTfa('123456'),
    form.setSuitabilityLimitConfirmationStatus('confirmed'),
    branchEvent({ '~campaign': 'a', '~feature': 'b', '~channel': 'c' }),
  ]
  const { send, called, types, getForm } = await submit(async () => ACCEPTED, { actions })
  expect(send).toHaveBeenCalledOnce()
  const consent = { otp: '123456', order_flags: ['src'] }
  expect(send.mock.calls[0]).toMatchObject([{ payload: { pair: 'XBTUSD', volume: '0.5', ...consent } }])
  expect(called).toEqual({
    onCreated: ['buy 0.5 XBTUSD', expect.objectContaining({ amount: 0.5, price: 100 }), 'created'],
  })
  expect(getForm().amount).toBeNull()
  expect(types).toContain(RefreshActions.markAllRequiringUpdate.type)
  expect(types).not.toContain(OpenPositionsActions.fetchDirect.type)

  const [name, properties] = trackEvent.mock.calls[0] ?? []
  expect(name).toBe('Order Create Successful')
  expect(properties).toMatchObject({ txid: 'OA1', utm_campaign: 'a', product: 'spotMargin' })
  expect(properties).not.toHaveProperty('otp')
})

it.each([
  [{ status: 'canceled', volume_executed: '0' }, 'unfilled', { amount: 0.5, price: 100 }],
  [
    { status: 'canceled', volume_executed: '0.1', price: '98', cost: '9.8', fee: '0.04' },
    'created',
    { amount: 0.1, price: 98, total: 9.8, feeEstimation: 0.04, feeCurrency: 'USD', isTraded: true },
  ],
  [
    { status: 'closed', volume_executed: '0.5', fee: '0.001', order_flags: ['fcib'] },
    'created',
    { feeEstimation: 0.001, feeCurrency: 'XBT' },
  ],
  [{ status: 'open', volume_executed: '0.1', price: '98' }, 'created', { amount: 0.5, price: 100 }],
  [undefined, 'created', { amount: 0.5, price: 100 }],
])('tells what an order that could only trade at once has come to: %j', async (found, acceptedAs, order) => {
  const { called } = await submit(async () => ACCEPTED, { actions: [form.setIoc('XBTUSD')], found })
  expect(called.onCreated?.slice(1)).toEqual([expect.objectContaining(order), acceptedAs])
})

it('keeps the form of a user who wants that, and reloads the positions after a margin order', async () => {
  const { types, getForm } = await submit(async () => ACCEPTED, {
    actions: [
      form.setPersistOrderFormDetails(true),
      form.setOrderFormState('XBTUSD', { leverage: 2, amount: { value: '0.5' } }),
    ],
  })
  expect(types).toContain(OpenPositionsActions.fetchDirect.type)
  expect(getForm().amount).toEqual({ value: '0.5' })
})

it('leaves the form of another market alone, to which the user has gone meanwhile', async () => {
  const { store, getForm, called } = await submit(async () => ACCEPTED, {
    actions: [form.setOrderFormState('SHIBUSD', { amount: { value: '7' } })],
    meanwhile: form.setOrderFormAssetPairId('SHIBUSD'),
  })
  expect(called.onCreated?.[1]).toMatchObject({ base: 'XBT' })
  expect(getForm().amount).toEqual({ value: '7' })
  expect(store.getState().spotCreateOrder.orderForms.XBTUSD?.amount).toBeNull()
})

it.each([
  ['Order', 'Reduce only', { field: 'Non-ECP' }, { onEcpError: ['non-ecp'] }],
  ['General', 'Permission denied', {}, { onTfaError: [] }],
  ['BM', 'limit exceeded', {}, { onFailed: [expect.anything(), API_BM_LIMIT_EXCEEDED] }],
  [
    'Order',
    'Failed',
    { msg: 'CAL' },
    { onCALimitExceeded: [false], onFailed: [expect.anything(), API_EBM_CAL_LIMIT_EXCEEDED] },
  ],
])('tells the screen why the exchange refused an order: %s, %s %o', async (errorClass, type, more, calls) => {
  const error = refuse(errorClass, type, more)
  const { called, store, getForm } = await submit(() => Promise.reject(error), {
    actions: [form.setTradingTfa('123456')],
  })
  expect(called).toEqual(calls)
  expect(getForm().amount).toEqual({ value: '0.5' })
  expect(store.getState()).toMatchObject({
    spotCreateOrder: { tradingTfa: null },
    api: { orderCreating: false, apiErrors: { 'order-form': expect.anything() } },
  })
  expect(trackEvent.mock.calls.map(([name]) => name)).toEqual(['Order Create Failed'])
})

it('tells an order whose answer got lost as unknown, and loads the open orders anew', async () => {
  const { called, types, send } = await submit(() => Promise.reject(new TypeError('Network request failed')))
  expect(called).toEqual({ onUnknown: [] })
  expect(send).toHaveBeenCalledOnce()
  await vi.waitFor(() => expect(types).toContain(OpenOrdersActions.fetchDirect.type))
})

it('sends an order whose answer got lost under its own name again, and any other under a new one', async () => {
  const names: unknown[] = []
  let answer: () => Promise<unknown> = () => Promise.reject(new TypeError('Network request failed'))
  const send = ({ options }: { options: { headers: Record<string, string> } }) => {
    names.push(options.headers['Idempotency-Key'])
    return answer()
  }
  const order = { activeInput: 'total', amount: { value: '0.5' }, total: { value: '50' } } as const
  const { store, getState } = startOrderForm(
    [form.setOrderFormState('XBTUSD', { ...order, orderType: 'market', price: { value: '100' } })],
    { effects: createSubmissionEffects({ send, read: answer, loadHistory: answer } as never) },
  )
  const place = async () => {
    const isLoading = () => Object.values(getState().loading).some(entry => entry.running > 0)
    store.dispatch(form.createOrder(reviewedOrderSelector(getState())!, { onCreated: () => undefined }))
    await vi.waitFor(() => expect(isLoading()).toBe(false))
  }
  await place()
  // The market goes on; the user has changed nothing.
  store.dispatch(form.setPrice('XBTUSD', new NumberValue(80), true))
  await place()
  store.dispatch(form.setTotal('XBTUSD', new NumberValue(60)))
  answer = async () => ACCEPTED
  await place()
  const [first, second, third] = names
  expect(first).toBeTruthy()
  expect(second).toBe(first)
  expect(third).not.toBe(first)
})

it('says that nothing new was sent when an answer tells of an order that is known from before', async () => {
  const ends: unknown[] = []
  let answer: () => Promise<unknown> = () => Promise.reject(new TypeError('Network request failed'))
  const closed = [{ transaction_id: 'OA1' }]
  const loadHistory = async () =>
    queryClient.setQueryData(ORDER_HISTORY_KEY, { pages: [{ closed }], pageParams: [undefined] })
  const { store, getState } = startOrderForm(
    [form.setOrderFormState('XBTUSD', { amount: { value: '0.5' }, price: { value: '100' } })],
    { effects: createSubmissionEffects({ send: () => answer(), read: answer, loadHistory } as never) },
  )
  const order = reviewedOrderSelector(getState())!
  const place = async () => {
    const isLoading = () => Object.values(getState().loading).some(entry => entry.running > 0)
    store.dispatch(form.createOrder(order, { onCreated: (_text, _order, end) => ends.push(end) }))
    await vi.waitFor(() => expect(isLoading()).toBe(false))
  }
  await place()
  answer = async () => ACCEPTED
  await place()
  await place()
  expect(ends).toEqual(['repeated', 'created'])
  queryClient.clear()
})

it('places another order for who has canceled the one whose answer got lost, and takes that one once, too', async () => {
  const names: string[] = []
  const orders = new Map<string, string>()
  const closed = [{ transaction_id: 'OA1', status: 'canceled', volume_executed: '0' }]
  const loadHistory = async () =>
    queryClient.setQueryData(ORDER_HISTORY_KEY, { pages: [{ closed }], pageParams: [undefined] })
  const send = async ({ options }: { options: { headers: Record<string, string> } }) => {
    const name = options.headers['Idempotency-Key']!
    names.push(name)
    orders.set(name, orders.get(name) ?? `OA${orders.size + 1}`)
    // The answers to the first order and to the other one get lost.
    if ([1, 3].includes(names.length)) throw new TypeError('Network request failed')
    return { data: { result: { transaction_id: orders.get(name) } } }
  }
  const { store, getState } = startOrderForm(
    [form.setOrderFormState('XBTUSD', { amount: { value: '0.5' }, price: { value: '100' } })],
    { effects: createSubmissionEffects({ send, read: send, loadHistory } as never) },
  )
  const order = reviewedOrderSelector(getState())!
  const ends: unknown[] = []
  const place = async () => {
    const isLoading = () => Object.values(getState().loading).some(entry => entry.running > 0)
    store.dispatch(form.createOrder(order, { onCreated: (_text, _order, end) => ends.push(end) }))
    await vi.waitFor(() => expect(isLoading()).toBe(false))
  }
  await place()
  await place()
  expect([ends, orders.size]).toEqual([[], 2])
  await place()
  expect([ends, orders.size]).toEqual([['created'], 2])
  queryClient.clear()
})
