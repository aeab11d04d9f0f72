import { expect, it } from 'vitest'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { futuresResetSession, storeFuturesInstruments } from '../slice/actions'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import * as actions from './actions'
import type { NewFuturesOrder } from './payload'
import { reviewedFuturesOrderSelector } from './reviewedOrder'
import { createFuturesSubmission } from './submission.effects'

const instruments = ['PF_XBTUSD', 'PF_ETHUSD'].map(symbol =>
  createFuturesSymbol({ symbol, tickSize: 1, contractValueTradePrecision: 4 })!,
)
const refusal = (message: string, status = 400) =>
  new ApiError(JSON.stringify({ errors: [{ message }] }), status)

const HISTORIC = {
  uid: 'A',
  tradeable: 'PF_XBTUSD',
  direction: 'Buy',
  quantity: '0.5',
  orderType: 'Limit',
} as const

const setUp = () => {
  const clock = createClock()
  const sent: NewFuturesOrder[] = []
  let answer: () => Promise<object> = async () => ({})
  const canceled: { clientId?: string; filled: string }[] = []
  const client = {
    getOrders: async () => ({
      elements: canceled.map(order => ({
        uid: 'E',
        timestamp: 0,
        event: { OrderCancelled: { order: { ...HISTORIC, ...order } } },
      })),
    }),
    sendOrder: (order: NewFuturesOrder) => {
      sent.push(order)
      return answer()
    },
  }
  const { store, dispatched } = startStore([createFuturesSubmission(client, clock)])
  const fill = (size: string) =>
    store.dispatch(actions.setFuturesOrderFormSize('PF_XBTUSD', new NumberValue(size)))
  store.dispatch(storeFuturesInstruments(instruments))
  store.dispatch(actions.setFuturesOrderFormActiveInstrument('PF_XBTUSD'))
  store.dispatch(actions.setFuturesOrderFormLimitPrice('PF_XBTUSD', new NumberValue(100)))
  fill('0.5')
  const review = () => reviewedFuturesOrderSelector(store.getState())!
  const submit = async (next: typeof answer, order = review()) => {
    answer = next
    store.dispatch(actions.submitFuturesOrder(order))
    await clock.pass()
    return store.getState().futuresCreateOrder
  }
  return { store, dispatched, sent, canceled, fill, review, submit }
}

const lose = async () => {
  throw new Error('Network request failed')
}

it('sends an order once, and as it was reviewed, whatever has become of the form', async () => {
  const { sent, submit, store, review, fill } = setUp()
  const reviewed = review()
  fill('7')
  const orderEvents = [{ order: { orderId: 'A' }, orderTrigger: { uid: 'B' } }]
  const state = await submit(async () => {
    store.dispatch(actions.submitFuturesOrder(reviewed))
    return { orderEvents }
  }, reviewed)
  expect(sent).toMatchObject([{ symbol: 'PF_XBTUSD', orderType: 'limit', size: 0.5, limitPrice: 100 }])
  expect(state).toMatchObject({ createdOrderId: 'B', submitOrderError: null })
  expect(state.orderForms.PF_XBTUSD?.size).toBeNull()
})

it('tries an order whose outcome is unknown again under its own name, and any other under a new one', async () => {
  const { sent, submit, fill } = setUp()
  expect((await submit(lose)).submitOrderError).toBe('OUTCOME_UNKNOWN')
  fill('0.6')
  await submit(lose)
  fill('0.5')
  const refuse = async () => Promise.reject(refusal('DUPLICATE_CLIENT_ORDER_ID'))
  const known = await submit(refuse)
  expect(known.submitOrderError).toBe('DUPLICATE_CLIENT_ORDER_ID')
  expect(known.orderForms.PF_XBTUSD?.size).toBeNull()
  fill('0.5')
  await submit(async () => ({}))
  const [first, changed, again, another] = sent.map(({ cliOrdId }) => cliOrdId)
  expect(first).toBeTruthy()
  expect(again).toBe(first)
  expect(new Set([first, changed, another]).size).toBe(3)
})

it.each([
  ['places another one once the first was canceled untraded', '0', null],
  ['places none when some of the first was traded', '0.1', 'DUPLICATE_CLIENT_ORDER_ID'],
])('after a lost answer %s', async (_rule, filled, error) => {
  const { sent, canceled, submit } = setUp()
  await submit(lose)
  const name = sent[0]?.cliOrdId
  canceled.push({ clientId: name, filled })
  const state = await submit(async () => {
    if (sent.at(-1)?.cliOrdId === name) throw refusal('DUPLICATE_CLIENT_ORDER_ID')
    return {}
  })
  expect(state.submitOrderError).toBe(error)
  expect(new Set(sent.map(({ cliOrdId }) => cliOrdId)).size).toBe(error ? 1 : 2)
})

it('takes an answer that lists errors for a refusal, and keeps the form', async () => {
  const { submit } = setUp()
  const state = await submit(async () => ({ errors: [{ message: 'INSUFFICIENT_MARGIN' }] }))
  expect(state.submitOrderError).toBe('INSUFFICIENT_MARGIN')
  expect(state.orderForms.PF_XBTUSD).toMatchObject({ size: { value: '0.5' } })
})

it('signs in anew when the session at the venue has ended', async () => {
  const { submit, dispatched } = setUp()
  await submit(() => Promise.reject(refusal('Not signed in', 401)))
  expect(dispatched).toContainEqual(futuresResetSession())
})

it('leaves the form of another market alone to which the user has gone meanwhile', async () => {
  const { submit, store } = setUp()
  const state = await submit(async () => {
    store.dispatch(actions.setFuturesOrderFormActiveInstrument('PF_ETHUSD'))
    store.dispatch(actions.setFuturesOrderFormSize('PF_ETHUSD', new NumberValue(7)))
    return {}
  })
  expect(state.orderForms).toMatchObject({ PF_ETHUSD: { size: { value: '7' } }, PF_XBTUSD: { size: null } })
})
