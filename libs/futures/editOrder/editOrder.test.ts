/*
 * Runs the edit effects in a real store against a fake venue and a clock moved by hand. `setUp`
 * begins the edit of order A; `submit` sends the reviewed edit and waits for its end, and `act`
 * dispatches an action, lets time pass and returns the state. The cases cover what is sent for
 * each order type, what happens when the order or the form changes before the answer, and how
 * size, price and total follow each other.
 */
import { describe, expect, it, vi } from 'vitest'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import type { EditOrderAnswer } from '../api/FuturesApiService'
import type { PlacedFuturesOrder } from '../orderForm/reviewedOrder'
import { setFuturesSignedIn, setOpenOrders, storeFuturesInstruments } from '../slice/actions'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import type { FuturesOpenOrder } from '../symbols/records'
import { createVenue } from '../testing'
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

/**
 * The form holds a limit price, a stop price and a trailing deviation at once, so a case only has
 * to choose the order type. `change` overrides single fields.
 */
const setUp = (change: Partial<FuturesEditOrderForm> = {}) => {
  const clock = createClock()
  const sent: FuturesOrderEdit[] = []
  // This and `meanwhile` are set anew by each `submit` and read when the request is sent, so one
  // set-up can be refused first and accepted later.
  let answer: EditOrderAnswer = {}
  const venue = createVenue()
  let meanwhile = () => {}
  const client = {
    ...venue.client,
    sendEditOrder: async (edit: FuturesOrderEdit) => {
      sent.push(edit)
      // Puts the answer off to a later turn, as a request would, so the dispatch has returned
      // before the venue reacts.
      await Promise.resolve()
      const { size, limitPrice, stopPrice } = edit
      const terms = { limitPrice: String(limitPrice), stopPrice: String(stopPrice) }
      // A refused edit leaves the order at the venue as it was.
      if (!answer.errors) venue.change('A', String(size), '0', terms)
      // Runs after the venue has changed the order and before the answer arrives, the gap in which
      // trades or typing can intervene.
      meanwhile()
      return answer
    },
  }
  // The order has to exist at the venue before an edit can change it or its outcome be read.
  venue.place('A', '1')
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
  const submit = async (next: EditOrderAnswer, change = () => {}) => {
    answer = next
    meanwhile = change
    const ends: MoneyEnd<PlacedFuturesOrder>[] = []
    // Taken from the state at this moment, so a second `submit` sends what was entered after the
    // first.
    const edit = select.reviewedFuturesEditSelector(store.getState())!
    store.dispatch(actions.submitFuturesEditOrder(edit, end => ends.push(end)))
    // The end comes after several promises, so each attempt lets the clock pass and looks again
    // until there is exactly one.
    await vi.waitFor(() => clock.pass().then(() => expect(ends).toHaveLength(1)))
    return { end: ends[0], isOver: !!select.futuresEditOrderSubmitSuccessAtSelector(store.getState()) }
  }
  return { store, act, submit, sent, venue }
}

describe('the edit of an order', () => {
  it.each([
    ['limit', { limitPrice: 50 }],
    ['stop-loss', { stopPrice: 40 }],
    ['take-profit-limit', { limitPrice: 50, stopPrice: 40 }],
    ['trailing-stop', { trailingStopMaxDeviation: 2.5, trailingStopDeviationUnit: 'percent' }],
  ] as const)('of the type %s sends %j', async (orderType, prices) => {
    const { submit, sent } = setUp({ orderType })
    expect((await submit({})).isOver).toBe(true)
    // The form holds all the prices, yet the request carries only those the order type uses.
    expect(sent).toEqual([{ orderId: 'A', size: 1, ...prices }])
  })

  it('tells what the order has traded by then', async () => {
    const { submit, venue } = setUp()
    // The whole order trades at 45 before the answer, so the result shows 45 and not the limit of
    // 50, with nothing left resting.
    const { end } = await submit({}, () => void venue.trade('A', '1', '45'))
    expect(end).toMatchObject({
      name: 'accepted',
      result: { order: { price: 45 }, outcome: { rest: 'none' } },
    })
  })

  it('leaves alone what is entered before the answer', async () => {
    const { store, submit } = setUp()
    const { isOver } = await submit({}, () => {
      // Replaces the form that was sent, so the accepted edit must not mark the newer one as done.
      store.dispatch(actions.setFuturesEditOrderFormSize('A', new NumberValue(2)))
    })
    expect(isOver).toBe(false)
  })

  it('that is refused can be sent again', async () => {
    const { store, submit, act, sent } = setUp()
    const refused = await submit({ errors: [{ message: 'BAD_PRICE' }] })
    expect(refused).toMatchObject({ end: { name: 'refused' }, isOver: false })
    expect(select.futuresEditOrderSubmitErrorSelector(store.getState())).toBe('BAD_PRICE')
    // The refusal has kept the form, so correcting the price is enough to send it again.
    await act(actions.setFuturesEditOrderFormLimitPrice('A', new NumberValue(51)))
    expect((await submit({})).end?.name).toBe('accepted')
    expect(sent.map(({ limitPrice }) => limitPrice)).toEqual([50, 51])
  })

  it('that came too late says so', async () => {
    const { submit, venue } = setUp()
    // The venue's reason alone wouldn't tell the user that the order is gone. The outcome is
    // looked up, and its finding replaces that reason.
    const { end } = await submit({ errors: [{ message: 'ORDER_NOT_FOUND' }] }, () => {
      venue.change('A', '0', '1')
      venue.trade('A', '1', '50')
    })
    expect(end).toMatchObject({
      name: 'refused',
      error: { message: expect.stringContaining('NO_LONGER_OPEN') },
    })
  })

  it('shows the order as it will be, and keeps its total when the price changes', async () => {
    const { act } = setUp()
    // 1 at 50 is a total of 50; at 25 the same total needs a size of 2.
    const changed = await act(actions.setFuturesEditOrderFormLimitPriceWithTotal('A', new NumberValue(25)))
    const summary = { amount: 2, price: 25, total: 50, reduceOnly: true, base: 'XBT' }
    expect(select.activeFuturesEditOrderSummarySelector(changed)).toMatchObject(summary)
    // 10 at the new price of 25 gives 0.4. The 250 ms let the typing pause run out; without them
    // the size would still be 2.
    const typed = await act(actions.setFuturesEditOrderFormTotal('A', new NumberValue(10)), 250)
    expect(select.activeFuturesEditOrderSizeSelector(typed)?.toNumber()).toBe(0.4)
    const cleared = await act(actions.setFuturesEditOrderFormSize('A', null))
    expect(select.activeFuturesEditOrderSizeSelector(cleared)).toBeNull()
    expect(select.futuresEditOrderIsDirtySelector(await act(actions.setFuturesEditOrderOrderId()))).toBe(
      false,
    )
  })

  it('buys no more with a total than a trailing stop can trade for it', async () => {
    const { act } = setUp({ orderType: 'trailing-stop' })
    // At the ask of 200 the total would buy 2.05, but a deviation of 2.5 per cent lets the price
    // reach 205, and 410 / 205 = 2.
    const typed = await act(actions.setFuturesEditOrderFormTotal('A', new NumberValue(410)), 250)
    expect(select.activeFuturesEditOrderSizeSelector(typed)?.toNumber()).toBe(2)
  })
})
