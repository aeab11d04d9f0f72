import { expect, it, vi } from 'vitest'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { storeFuturesInstruments } from '../slice/actions'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import { createVenue } from '../testing'
import * as actions from './actions'
import type { NewFuturesOrder } from './payload'
import { reviewedFuturesOrderSelector, type PlacedFuturesOrder } from './reviewedOrder'
import { futuresCreateOrderCreatedOrderIdSelector, futuresCreateOrderErrorSelector } from './selectors'
import { createFuturesSubmission } from './submission.effects'

const instruments = ['PF_XBTUSD', 'PF_ETHUSD'].map(symbol =>
  createFuturesSymbol({ symbol, tickSize: 1, contractValueTradePrecision: 4 })!,
)
const refusal = (message: string) => new ApiError(JSON.stringify({ errors: [{ message }] }), 400)

const setUp = () => {
  const clock = createClock()
  const sent: NewFuturesOrder[] = []
  const venue = createVenue()
  let answer: () => Promise<object> = async () => ({})
  const client = {
    ...venue.client,
    sendOrder: async (order: NewFuturesOrder) => {
      sent.push(order)
      await Promise.resolve()
      return answer()
    },
  }
  const { store } = startStore(createFuturesSubmission(client, clock))
  const fill = (size: string) =>
    store.dispatch(actions.setFuturesOrderFormSize('PF_XBTUSD', new NumberValue(size)))
  store.dispatch(storeFuturesInstruments(instruments))
  store.dispatch(actions.setFuturesOrderFormActiveInstrument('PF_XBTUSD'))
  store.dispatch(actions.setFuturesOrderFormTradeSide('PF_XBTUSD', 'sell'))
  store.dispatch(actions.setFuturesOrderFormLimitPrice('PF_XBTUSD', new NumberValue(100)))
  fill('0.5')
  const review = () => reviewedFuturesOrderSelector(store.getState())!
  const submit = async (next: typeof answer, order = review()) => {
    answer = next
    const ends: MoneyEnd<PlacedFuturesOrder>[] = []
    store.dispatch(actions.submitFuturesOrder(order, end => ends.push(end)))
    await vi.waitFor(() => clock.pass().then(() => expect(ends).toHaveLength(1)))
    return ends[0]
  }
  const readForm = () => store.getState().futuresCreateOrder.orderForms.PF_XBTUSD
  const wait = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) await clock.pass(1000)
  }
  return { store, sent, venue, fill, review, submit, readForm, wait }
}

/** What the venue says of an order that it has placed. */
const placed = async () => ({ orderEvents: [{ order: { orderId: 'A' } }] })
const refuse = async () => Promise.reject(refusal('DUPLICATE_CLIENT_ORDER_ID'))

it('sends an order once and as it was reviewed, tells what became of it, and clears its form', async () => {
  const { store, sent, submit, review, fill, readForm, venue } = setUp()
  const reviewed = review()
  const second = vi.fn()
  fill('7')
  const end = await submit(async () => {
    store.dispatch(actions.submitFuturesOrder(reviewed, second))
    venue.place('A', '0.5')
    venue.trade('A', '0.2', '110')
    venue.cancel('A', '0.3', '0.2')
    return placed()
  }, reviewed)
  expect(second).toHaveBeenCalledExactlyOnceWith({ name: 'busy' })
  expect(sent).toMatchObject([{ symbol: 'PF_XBTUSD', orderType: 'limit', size: 0.5, limitPrice: 100 }])
  expect(end).toMatchObject({
    name: 'accepted',
    result: { order: { amount: 0.2, price: 110, total: 22 }, outcome: { size: '0.5', rest: 'canceled' } },
  })
  expect(readForm()).toMatchObject({ size: null, side: 'sell' })
  expect(futuresCreateOrderCreatedOrderIdSelector(store.getState())).toBe('A')
})

it.each([
  ['the next amount', '0.6'],
  ['the same amount once more', '0.5'],
])('leaves %s alone that is typed before the answer', async (_rule, size) => {
  const { store, submit, fill, readForm, venue } = setUp()
  await submit(async () => {
    store.dispatch(actions.setFuturesOrderFormSize('PF_XBTUSD', null))
    fill(size)
    venue.place('A', '0.5')
    return placed()
  })
  expect(readForm()).toMatchObject({ size: { value: size }, side: 'sell' })
})

it('leaves the form alone in whose fields the user is again', async () => {
  const { store, submit, readForm, venue } = setUp()
  store.dispatch(actions.setFuturesOrderFormFocusedControl('size'))
  await submit(async () => {
    store.dispatch(actions.setFuturesOrderFormFocusedControl('size'))
    venue.place('A', '0.5')
    return placed()
  })
  expect(readForm()).toMatchObject({ size: { value: '0.5' }, side: 'sell' })
})

it('sends each order under a name of its own, and looks for one that the venue has already', async () => {
  const { sent, submit, venue, readForm, wait } = setUp()
  expect((await submit(refuse))?.name).toBe('unknown')
  venue.place('B', '0.5')
  await wait(3)
  expect(readForm()?.size).toBeNull()
  await submit(async () => ({}))
  expect(new Set(sent.map(({ cliOrdId }) => cliOrdId)).size).toBe(2)
})

it('takes an answer that lists errors for a refusal, and keeps the form', async () => {
  const { store, submit, readForm } = setUp()
  const end = await submit(async () => ({ errors: [{ message: 'INSUFFICIENT_MARGIN' }] }))
  expect(end?.name).toBe('refused')
  expect(futuresCreateOrderErrorSelector(store.getState())).toBe('INSUFFICIENT_MARGIN')
  expect(readForm()).toMatchObject({ size: { value: '0.5' } })
})

it('leaves the form of another market alone to which the user has gone meanwhile', async () => {
  const { submit, store } = setUp()
  await submit(async () => {
    store.dispatch(actions.setFuturesOrderFormActiveInstrument('PF_ETHUSD'))
    store.dispatch(actions.setFuturesOrderFormSize('PF_ETHUSD', new NumberValue(7)))
    return {}
  })
  expect(store.getState().futuresCreateOrder.orderForms).toMatchObject({
    PF_ETHUSD: { size: { value: '7' } },
    PF_XBTUSD: { size: null },
  })
})
