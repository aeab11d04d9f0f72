/*
 * Drives the submission effects through a real store with a made-up exchange, from the reviewed
 * order to the actions, the form and the tracking that follow. submit does the common part: it
 * fills a form, sends it twice, lets something happen meanwhile and waits for the end. The tests
 * then vary the answer, the record found afterwards, or what the user does while the order is on
 * its way.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { OpenOrdersActions, OpenPositionsActions, RefreshActions } from '@veltra/api/apiSlice'
import type { Order } from '@veltra/api/apiSlice/order'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { branchEvent } from '@veltra/app-shared/appState/branchReducer'
import { trackingService } from '@veltra/app-shared/tracking'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import * as form from '@veltra/order-form/draft/actions'
import { applyOutcome, getAcceptedAs } from '@veltra/order-form/outcome'
import { startOrderForm } from '../testing'
import { explainRefusal } from './refusal'
import { reviewedOrderSelector } from './reviewedOrder'
import { createSubmissionEffects } from './submission.effects'

/**
 * Nothing is really tracked, and the calls are cleared before each test so that the first one
 * belongs to it.
 */
const trackEvent = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue(undefined)
beforeEach(() => void trackEvent.mockClear())
afterEach(() => void vi.useRealTimers())

/**
 * The id has to match that of ORDER, or the reader wouldn't find the record of the accepted order.
 */
const ACCEPTED = { data: { result: { transaction_id: 'OA1', order_description: 'buy 0.5 XBTUSD' } } }
/** What the exchange keeps of it: it waits in the book. */
const ORDER = {
  transaction_id: 'OA1',
  status: 'open',
  volume: '0.5',
  volume_executed: '0',
  price: '0',
  cost: '0',
  fee: '0',
  open_time: String(Date.now() / 1000),
  details: { pair: 'XBT/USD', type: 'buy', order_type: 'limit', price: '100', price2: '0', leverage: 'none' },
}
/**
 * The extra fields tell refusals of one type apart: a field of 'Non-ECP' makes the message
 * 'Order:Reduce only:Non-ECP', which ecpErrorMap knows.
 */
const refuse = (errorClass: string, type: string, more = {}) =>
  new VwebRequestError('', {
    response: new Response('', { status: 400 }),
    vwebErrors: [{ errorClass, type, ...more }],
  })

/**
 * An empty list is an answer, unlike a failure, so the reader may conclude from it that an order
 * isn't there.
 */
const NO_HISTORY = { data: { result: { closed: [] } } }

/**
 * The fields in found replace those of ORDER one by one, so the details stay unless a test gives
 * its own.
 */
const createClient = (send: () => Promise<unknown>, found?: object) =>
  ({
    send,
    getOpen: async () => ({ data: { result: [{ ...ORDER, ...found }] } }),
    getHistory: async () => NO_HISTORY,
  }) as never

/**
 * The actions run before the order is reviewed and shape what is sent; meanwhile comes after
 * sending and must not change it.
 */
const submit = async (
  answer: () => Promise<unknown>,
  {
    actions = [],
    meanwhile,
    found,
  }: { actions?: readonly Action[]; meanwhile?: Action; found?: object } = {},
) => {
  const send = vi.fn(answer)
  // A test that sets the form of XBTUSD itself replaces this one completely, as setOrderFormState
  // starts from an empty form.
  const order = { orderType: 'limit', amount: { value: '0.5' }, price: { value: '100' } } as const
  const app = startOrderForm([form.setOrderFormState('XBTUSD', order), ...actions], {
    effects: createSubmissionEffects(createClient(send, found)),
  })
  // Has to be taken before sending, since success may empty the form it is made from.
  const reviewed = reviewedOrderSelector(app.getState())!
  const ends: MoneyEnd<form.PlacedOrder>[] = []
  app.store.dispatch(form.createOrder(reviewed, end => ends.push(end)))
  // The same order again, as from a double click. It must neither reach the exchange nor give a
  // second end.
  app.store.dispatch(form.createOrder(reviewed))
  // Still in the same turn, so no answer can have come yet and the order is on its way.
  if (meanwhile) app.store.dispatch(meanwhile)
  const isSettled = ({ type }: Action) =>
    type === form.createOrderSuccess.type || type === form.createOrderError.type
  await vi.waitFor(() => expect(app.dispatched.some(isSettled)).toBe(true))
  // Makes the ends[0]! below hold, and shows that the caller is told once.
  expect(ends).toHaveLength(1)
  // What shows the order is loaded in a turn of its own.
  await new Promise(resolve => setTimeout(resolve))
  return { ...app, send, reviewed, end: ends[0]!, types: app.dispatched.map(({ type }) => type) }
}

it('sends an order once, and then makes room for the next', async () => {
  const actions = [
    form.setOrderFormState('XBTUSD', {
      tradeType: 'sell',
      amount: { value: '0.5' },
      price: { value: '100' },
    }),
    form.setTradingTfa('123456'),
    form.setSuitabilityLimitConfirmationStatus('confirmed'),
    branchEvent({ '~campaign': 'a', '~feature': 'b', '~channel': 'c' }),
  ]
  // The draft in actions has replaced the default one, so this is a sell order.
  const { send, end, types, getForm } = await submit(async () => ACCEPTED, { actions })
  expect(send).toHaveBeenCalledOnce()
  const consent = { otp: '123456', order_flags: ['src'] }
  // Each call is a list of arguments, hence the array around the payload. The signal beside it
  // isn't compared.
  expect(send.mock.calls[0]).toMatchObject([{ payload: { pair: 'XBTUSD', volume: '0.5', ...consent } }])
  // The record is open with nothing executed, so the whole order waits.
  expect(end).toMatchObject({
    name: 'accepted',
    result: { description: 'buy 0.5 XBTUSD', outcome: { orderId: 'OA1', rest: 'waits' } },
  })
  // The amount is gone, but the side that the user trades on stays.
  expect(getForm()).toMatchObject({ amount: null, tradeType: 'sell' })
  expect(types).toContain(RefreshActions.markAllRequiringUpdate.type)
  expect(types).not.toContain(OpenPositionsActions.fetchDirect.type)

  // Without a call the name is undefined and the next line fails, rather than the destructuring.
  const [name, properties] = trackEvent.mock.calls[0] ?? []
  expect(name).toBe('Order Create Successful')
  expect(properties).toMatchObject({ txid: 'OA1', utm_campaign: 'a', product: 'spotMargin' })
  // The code went out with the order, but must not end up in tracking.
  expect(properties).not.toHaveProperty('otp')
})

// The price of a traded part is its cost by its volume: 9.8 / 0.1 = 98. A canceled order counts as
// created once some of it has traded, and as unfilled otherwise. The last row needs decimal
// arithmetic, since 0.29 * 100 in plain JavaScript gives 28.999999999999996 and not 29.
it.each([
  [{ status: 'canceled' }, 'unfilled', { amount: 0.5, price: 100 }],
  [
    { status: 'canceled', volume_executed: '0.1', cost: '9.8', fee: '0.04' },
    'created',
    { amount: 0.1, price: 98, total: 9.8, feeEstimation: 0.04, feeCurrency: 'USD', isTraded: true },
  ],
  [
    { status: 'closed', volume_executed: '0.5', cost: '50', fee: '0.001', order_flags: ['fcib'] },
    'created',
    { amount: 0.5, feeEstimation: 0.001, feeCurrency: 'XBT' },
  ],
  [{ status: 'open', volume: '0.29' }, 'created', { amount: 0.29, price: 100, total: 29 }],
])('tells what the exchange has made of an order: %j', async (found, acceptedAs, order) => {
  const { end, reviewed } = await submit(async () => ACCEPTED, { found })
  const { result } = end as { result: form.PlacedOrder }
  expect(getAcceptedAs(result)).toBe(acceptedAs)
  // The total of 50 is what the user reviewed; the rows that expect 9.8 and 29 show that the
  // outcome replaces it.
  expect(applyOutcome({ ...reviewed.summary, total: 50 }, result.outcome)).toMatchObject(order)
})

// Loading is needed only for an order that waits in the book and that the feed hasn't brought.
// Storing OA1 while the order is on its way stands for the feed being faster than the answer.
it.each([
  ['of which the feed has told nothing', true, {}],
  [
    'of which the feed has told',
    false,
    { meanwhile: OpenOrdersActions.storeOpenOrders({ OA1: {} as Order }) },
  ],
  ['that has traded', false, { found: { status: 'closed', volume_executed: '0.5' } }],
])('loads the open orders again for a new one %s: %s', async (_which, isLoaded, course) => {
  const { types } = await submit(async () => ACCEPTED, course)
  expect(types.includes(OpenOrdersActions.fetchDirect.type)).toBe(isLoaded)
})

// Two independent settings share one run: the persisted details keep the 0.5, and the leverage of
// 2 brings the request for positions.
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

// The order is for XBTUSD while SHIBUSD is current by the time it is accepted, so clearing must go
// by the order's pair and not by the current one.
it('leaves the form of another market alone, to which the user has gone meanwhile', async () => {
  const { store, getForm } = await submit(async () => ACCEPTED, {
    actions: [form.setOrderFormState('SHIBUSD', { amount: { value: '7' } })],
    meanwhile: form.setOrderFormAssetPairId('SHIBUSD'),
  })
  expect(getForm().amount).toEqual({ value: '7' })
  // The draft is removed, not emptied, so the pair gets a new one when the user comes back.
  expect(store.getState().spotCreateOrder.orderForms.XBTUSD).toBeUndefined()
})

// 0.2 differs from the 0.5 that was sent, which marks the draft as the next order.
it('leaves what the user has typed for the next order while the first was on its way', async () => {
  const { getForm } = await submit(async () => ACCEPTED, {
    meanwhile: form.setAmount('XBTUSD', new NumberValue('0.2')),
  })
  expect(getForm()).toMatchObject({ amount: { value: '0.2' }, orderType: 'limit' })
})

it('gives the draft back after an order that ends a position, and takes the draft away that was placed', async () => {
  const open = form.openSideForm('XBTUSD', 'closing')
  const closing = form.setOrderFormState('XBTUSD', { price: { value: '90' }, amount: { value: '3' } })
  // Here the order of 3 is sent from the side form, and the draft of 0.5 behind it comes back.
  const closed = await submit(async () => ACCEPTED, { actions: [open, closing] })
  expect(closed.getForm().amount).toEqual({ value: '0.5' })

  // The other way round: the draft is sent, and the side form opens before the answer. Clearing
  // must reach the draft behind it and leave the side form.
  const app = await submit(async () => ACCEPTED, { meanwhile: open })
  app.store.dispatch(closing)
  expect(app.getForm().amount).toEqual({ value: '3' })
  app.store.dispatch(form.leaveSideForm('XBTUSD', 'closing'))
  // Null shows that the draft was cleared while it was out of sight.
  expect(app.getForm().amount).toBeNull()
})

// The values are still those that were sent, so comparing them isn't enough: being in use keeps
// the form by itself.
it('leaves the form alone in whose fields the user is again', async () => {
  const { getForm } = await submit(async () => ACCEPTED, { meanwhile: form.setFormInUse('XBTUSD') })
  expect(getForm().amount).toEqual({ value: '0.5' })
})

// The reasons are found in different ways: the first by its message, the second by the type of the
// first error, the next two by their codes. What none of these knows is 'other'.
it.each([
  ['Order', 'Reduce only', { field: 'Non-ECP' }, { name: 'reduce-only', reason: 'non-ecp' }],
  ['General', 'Permission denied', {}, { name: 'code' }],
  ['BM', 'limit exceeded', {}, { name: 'suitability' }],
  ['Order', 'Failed', { msg: 'CAL' }, { name: 'canadian-limit' }],
  ['Order', 'Insufficient funds', {}, { name: 'other' }],
])(
  'tells the screen why the exchange refused an order: %s, %s %o',
  async (errorClass, type, more, refusal) => {
    const error = refuse(errorClass, type, more)
    const { end, store, getForm } = await submit(() => Promise.reject(error), {
      actions: [form.setTradingTfa('123456')],
    })
    // The caller gets the error itself, so the screen can explain it with explainRefusal.
    expect(end).toEqual({ name: 'refused', error })
    expect(explainRefusal(error)).toEqual(refusal)
    expect(getForm().amount).toEqual({ value: '0.5' })
    // The code is forgotten although the order failed, and a new order can be sent because none is
    // being created any more.
    expect(store.getState()).toMatchObject({
      spotCreateOrder: { tradingTfa: null },
      api: { orderCreating: false, apiErrors: { 'order-form': expect.anything() } },
    })
    expect(trackEvent.mock.calls.map(([name]) => name)).toEqual(['Order Create Failed'])
  },
)

// A network failure is no refusal: the exchange may have taken the order, so the end is 'unknown'
// and the search begins.
it('finds an order whose answer got lost, and then makes room for the next', async () => {
  const lists = { open: [] as object[] }
  const client = Object.assign(
    createClient(() => Promise.reject(new TypeError('Network request failed'))),
    {
      // Reads the list anew with each call, so an order can appear in it later.
      getOpen: async () => ({ data: { result: lists.open } }),
    },
  )
  const app = startOrderForm(
    [form.setOrderFormState('XBTUSD', { amount: { value: '0.5' }, price: { value: '100' } })],
    { effects: createSubmissionEffects(client) },
  )
  const tell = vi.fn()
  app.store.dispatch(form.createOrder(reviewedOrderSelector(app.getState())!, tell))
  // Appears only after sending and under an id that no answer has told, so it can be found only by
  // what it is.
  lists.open = [{ ...ORDER, transaction_id: 'OB2' }]
  // Only the search can empty the form here, as an unknown end leaves it filled.
  await vi.waitFor(() => expect(app.getForm().amount).toBeNull())
  // Finding the order later doesn't call the sender again: it has been told 'unknown' once.
  expect(tell.mock.calls).toMatchObject([[{ name: 'unknown' }]])
  expect(app.dispatched.map(({ type }) => type)).toContain(OpenOrdersActions.fetchDirect.type)
})
