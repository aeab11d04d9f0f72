import { describe, expect, it } from 'vitest'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import type { EditOrderAnswer } from '../api/FuturesApiService'
import { setFuturesSignedIn, setOpenOrders, storeFuturesInstruments } from '../slice/actions'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import type { FuturesOpenOrder } from '../symbols/records'
import * as actions from './actions'
import { createFuturesEditFieldEffects, createFuturesEditSubmission } from './effects'
import type { FuturesOrderEdit } from './payload'
import * as select from './selectors'
import { initializeFuturesEditOrderForm, type FuturesEditOrderForm } from './state'

const INSTRUMENT = createFuturesSymbol({
  symbol: 'PF_XBTUSD',
  tickSize: 1,
  contractValueTradePrecision: 2,
})!

const setUp = (change: Partial<FuturesEditOrderForm> = {}) => {
  const clock = createClock()
  const sent: FuturesOrderEdit[] = []
  let answer: EditOrderAnswer = {}
  const client = {
    sendEditOrder: async (edit: FuturesOrderEdit) => {
      sent.push(edit)
      return answer
    },
  }
  const { store } = startStore([
    createFuturesEditSubmission(client, clock),
    ...createFuturesEditFieldEffects({ getTicker: () => ({ ask: 200, bid: 100 }) }, clock),
  ])
  const form: FuturesEditOrderForm = {
    ...initializeFuturesEditOrderForm(),
    symbol: 'PF_XBTUSD',
    size: { value: '1' },
    limitPrice: { value: '50' },
    stopPrice: { value: '40' },
    trailingStopMaxDeviation: { value: '2.5' },
    trailingStopDeviationUnit: 'percent',
    ...change,
  }
  const start = [
    storeFuturesInstruments([INSTRUMENT]),
    setFuturesSignedIn(true),
    setOpenOrders({ A: { orderId: 'A', reduceOnly: true } as FuturesOpenOrder }),
    actions.setFuturesEditOrderOrderId('A', form),
  ]
  start.forEach(store.dispatch)
  const act = async (action: Parameters<typeof store.dispatch>[0], milliseconds = 0) => {
    store.dispatch(action)
    await clock.pass(milliseconds)
    return store.getState()
  }
  const submit = (next: EditOrderAnswer) => {
    answer = next
    return act(actions.submitFuturesEditOrder(select.reviewedFuturesEditSelector(store.getState())!))
  }
  return { act, submit, sent }
}

describe('the edit of an order', () => {
  it.each([
    ['limit', { limitPrice: 50 }],
    ['stop-loss', { stopPrice: 40 }],
    ['take-profit-limit', { limitPrice: 50, stopPrice: 40 }],
    ['trailing-stop', { trailingStopMaxDeviation: 2.5, trailingStopDeviationUnit: 'percent' }],
  ] as const)('of the type %s sends %j', async (orderType, prices) => {
    const { submit, sent } = setUp({ orderType })
    const state = await submit({})
    expect(sent).toEqual([{ orderId: 'A', size: 1, ...prices }])
    expect(select.futuresEditOrderSubmitSuccessAtSelector(state)).toBeTruthy()
  })

  it('that is refused says why, and can be sent again', async () => {
    const { submit, act, sent } = setUp()
    const state = await submit({ errors: [{ message: 'BAD_PRICE' }] })
    expect(state.futuresEditOrder).toMatchObject({ submitOrderError: 'BAD_PRICE', successAt: null })
    await act(actions.setFuturesEditOrderFormLimitPrice('A', new NumberValue(51)))
    expect((await submit({})).futuresEditOrder.submitOrderError).toBeNull()
    expect(sent.map(({ limitPrice }) => limitPrice)).toEqual([50, 51])
  })

  it('shows the order as it will be, and keeps its total when the price changes', async () => {
    const { act } = setUp()
    const changed = await act(actions.setFuturesEditOrderFormLimitPriceWithTotal('A', new NumberValue(25)))
    const summary = { amount: 2, price: 25, total: 50, reduceOnly: true, base: 'XBT' }
    expect(select.activeFuturesEditOrderSummarySelector(changed)).toMatchObject(summary)
    const typed = await act(actions.setFuturesEditOrderFormTotal('A', new NumberValue(10)), 250)
    expect(select.activeFuturesEditOrderSizeSelector(typed)?.toNumber()).toBe(0.4)
    const cleared = await act(actions.setFuturesEditOrderFormSize('A', null))
    expect(select.activeFuturesEditOrderSizeSelector(cleared)).toBeNull()
    expect(select.futuresEditOrderIsDirtySelector(await act(actions.setFuturesEditOrderOrderId()))).toBe(
      false,
    )
  })
})
