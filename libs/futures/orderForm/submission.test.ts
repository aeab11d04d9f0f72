import { expect, it } from 'vitest'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { futuresResetSession, storeFuturesInstruments } from '../slice/actions'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import * as actions from './actions'
import type { NewFuturesOrder } from './payload'
import { createFuturesSubmission } from './submission.effects'

const instruments = ['PF_XBTUSD', 'PF_ETHUSD'].map(symbol =>
  createFuturesSymbol({ symbol, tickSize: 1, contractValueTradePrecision: 4 })!,
)
const refusal = (message: string, status = 400) =>
  new ApiError(JSON.stringify({ errors: [{ message }] }), status)

const setUp = () => {
  const clock = createClock()
  const sent: NewFuturesOrder[] = []
  let answer: () => Promise<object> = async () => ({})
  const client = {
    sendOrder: (order: NewFuturesOrder) => {
      sent.push(order)
      return answer()
    },
  }
  const { store, dispatched } = startStore([createFuturesSubmission(client, clock)])
  const start = [
    storeFuturesInstruments(instruments),
    actions.setFuturesOrderFormActiveInstrument('PF_XBTUSD'),
    actions.setFuturesOrderFormSize(new NumberValue('0.5')),
    actions.setFuturesOrderFormLimitPrice(new NumberValue(100)),
  ]
  start.forEach(store.dispatch)
  const submit = async (next: typeof answer) => {
    answer = next
    store.dispatch(actions.submitFuturesOrder())
    await clock.pass()
    return store.getState().futuresCreateOrder
  }
  return { store, dispatched, sent, submit, clock }
}

const lose = async () => {
  throw new Error('Network request failed')
}

it('sends the order of the active market once, and empties its form', async () => {
  const { sent, submit, store } = setUp()
  const orderEvents = [{ order: { orderId: 'A' }, orderTrigger: { uid: 'B' } }]
  const state = await submit(async () => {
    store.dispatch(actions.submitFuturesOrder())
    return { orderEvents }
  })
  expect(sent).toMatchObject([{ symbol: 'PF_XBTUSD', orderType: 'limit', size: 0.5, limitPrice: 100 }])
  expect(state).toMatchObject({ createdOrderId: 'B', submitOrderError: null })
  expect(state.orderForms.PF_XBTUSD?.size).toBeNull()
})

it('tries an order whose outcome is unknown again under its own name, and any other under a new one', async () => {
  const { sent, submit } = setUp()
  expect((await submit(lose)).submitOrderError).toBe('OUTCOME_UNKNOWN')
  const refuse = async () => Promise.reject(refusal('DUPLICATE_CLIENT_ORDER_ID'))
  const known = await submit(refuse)
  expect(known.submitOrderError).toBe('DUPLICATE_CLIENT_ORDER_ID')
  expect(known.orderForms.PF_XBTUSD?.size).toBeNull()
  await submit(async () => ({}))
  const [first, second, third] = sent.map(({ cliOrdId }) => cliOrdId)
  expect(first).toBeTruthy()
  expect(second).toBe(first)
  expect(third).not.toBe(first)
})

it('takes an answer that lists errors for a refusal, and keeps the form', async () => {
  const { submit } = setUp()
  const state = await submit(async () => ({ errors: [{ message: 'INSUFFICIENT_MARGIN' }] }))
  expect(state.submitOrderError).toBe('INSUFFICIENT_MARGIN')
  expect(state.orderForms.PF_XBTUSD).toMatchObject({ size: { value: '0.5' }, cliOrdId: null })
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
    store.dispatch(actions.setFuturesOrderFormSize(new NumberValue(7)))
    return {}
  })
  expect(state.orderForms.PF_ETHUSD?.size).toEqual({ value: '7' })
})
