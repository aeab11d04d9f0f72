/*
 * Runs the trading effects in a store with a hand-made feed and client, and checks the resulting
 * state, the ends told to the asker and the tracked events. A test sends feed messages with say,
 * opens the connection with open and lists the ids of the open orders with orders. Feed messages
 * are handled synchronously, so their result can be checked at once, whereas cancellations have to
 * be waited for.
 */
import { BehaviorSubject, NEVER, Observable, Subject } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { appStateChanged, setFeatureFlags } from '@veltra/app-shared/appShared'
import { trackingService } from '@veltra/app-shared/tracking'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { startStore } from '@veltra/testing/startStore'
import type { Connection, FeedMessage } from '@veltra/web-socket/openConnection'
import * as actions from '../slice/actions'
import { futuresOpenOrdersCollectionSelector, futuresTradesMapSelector } from '../slice/orders'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import { createFuturesTradingEffects } from './effects'

const MAY_TRADE = setFeatureFlags({
  futuresEnabled: true,
  futuresTradingEnabled: true,
  futuresTradingCountryRestrictions: [],
})

/**
 * Unless a test says otherwise, each single cancellation succeeds, canceling all reports just B,
 * and the user has an account.
 */
const setUp = (
  cancelOrder = vi.fn(async (_order: { order_id?: string }) => {}),
  cancelAllOrders = async () => ({ cancelled: ['B'] }),
  has_account = true,
) => {
  const socket = new Subject<FeedMessage>()
  // Starts without a connection, so nothing is followed until open is called.
  const socketSubject = new BehaviorSubject<Connection | null>(null)
  // Holds the feeds that are subscribed to right now: a name goes in on subscribing and out again
  // on unsubscribing.
  const followed = new Set<string>()
  const follow = (name: string) => () =>
    new Observable<never>(() => {
      followed.add(name)
      return () => void followed.delete(name)
    })
  const feed = {
    socket,
    socketSubject,
    openOrders: follow('orders'),
    openPositions: follow('positions'),
    fills: follow('fills'),
  }
  // Any look into the history fails, so these tests rest on the replies to the cancellations
  // alone.
  const down = () => Promise.reject(new Error('down'))
  const client = {
    cancelOrder,
    cancelAllOrders,
    getOrders: down,
    getTradesHistory: down,
  }
  const lookUpAccount = async () => ({ data: { result: { has_account } } })
  const { store } = startStore(createFuturesTradingEffects(feed, client, lookUpAccount as never))
  // The only known instrument; orders and fills of others are filtered out.
  const instruments = [createFuturesSymbol({ symbol: 'PF_XBTUSD' })!]
  const start = [MAY_TRADE, actions.setFuturesSignedIn(true), actions.storeFuturesInstruments(instruments)]
  start.forEach(store.dispatch)
  // The effect only asks whether the connection is null, so one that never emits is enough.
  const open = () => socketSubject.next(Object.assign(NEVER, { closed: false, send: () => {} }))
  // A list that isn't known yet shows as 'none', which tells it apart from a known but empty one.
  const orders = () => Object.keys(futuresOpenOrdersCollectionSelector(store.getState()) ?? { none: 0 })
  return { store, followed, open, orders, say: (message: FeedMessage) => socket.next(message) }
}

/**
 * Direction 0 makes it a buy, and qty 1 with nothing filled gives a size of 1.
 */
const order = (order_id: string, instrument = 'PF_XBTUSD') => ({
  order_id,
  instrument,
  type: 'limit',
  qty: 1,
  filled: 0,
  direction: 0,
  time: 0,
})

it('follows the user’s feeds once the connection is open, and only while the app is in front', () => {
  const { store, followed, open } = setUp()
  expect(followed.size).toBe(0)
  open()
  expect(followed.size).toBe(3)
  // In the background mayFollow no longer holds, which ends all three subscriptions although the
  // connection is still open.
  store.dispatch(appStateChanged('background'))
  expect(followed.size).toBe(0)
})

it('keeps the open orders as the feed tells them', () => {
  const { say, orders } = setUp()
  // The messages build on each other. C is dropped for its unknown instrument and D is added; A
  // goes although its removal names an unknown instrument; B goes by its id alone, despite
  // is_cancel being false; and the null snapshot clears what is left.
  const seen = [
    { feed: 'open_orders_snapshot', orders: [order('A'), order('B'), order('C', 'PI_XBTUSD')] },
    { feed: 'open_orders', order: order('D'), is_cancel: false },
    { feed: 'open_orders', order: order('A', 'PI_XBTUSD'), is_cancel: true },
    { feed: 'open_orders', order_id: 'B', is_cancel: false },
    { feed: 'open_orders_snapshot', orders: null },
  ].map(message => (say(message), orders().join('')))
  expect(seen).toEqual(['AB', 'ABD', 'BD', 'D', ''])
})

it('lists the orders and trades beside one that nobody can read', () => {
  const { say, orders, store } = setUp()
  // B lacks its filled amount, which then counts as 0.
  const { filled: _, ...untold } = order('B')
  // A has no instrument and is left out without taking B with it.
  say({ feed: 'open_orders_snapshot', orders: [{ ...order('A'), instrument: undefined }, untold] })
  expect(orders()).toEqual(['B'])
  expect(futuresOpenOrdersCollectionSelector(store.getState())?.B).toMatchObject({ size: 1, percentFill: 0 })
  say({ feed: 'fills', fills: [{ fill_id: 'F' }, { fill_id: 'G', instrument: 'PF_XBTUSD' }] })
  expect(Object.keys(futuresTradesMapSelector(store.getState()) ?? {})).toEqual(['G'])
})

it('forgets the trades that a snapshot no longer has', () => {
  const { say, store } = setUp()
  // The cost is 2 * 3 = 6, and 1500 ms become 1.5 seconds.
  const fill = { instrument: 'PF_XBTUSD', fill_id: 'F', qty: 2, price: 3, time: 1500, fee_paid: 0.1 }
  say({ feed: 'fills', fills: [fill] })
  expect(futuresTradesMapSelector(store.getState())).toMatchObject({ F: { cost: '6', time: '1.5' } })
  // The snapshot has no fills at all and still replaces the list.
  say({ feed: 'fills_snapshot' })
  expect(futuresTradesMapSelector(store.getState())).toEqual({})
})

it('removes only the orders that were canceled, and tells of each', async () => {
  // The venue refuses B and accepts every other order.
  const cancel = vi.fn(async ({ order_id }: { order_id?: string }) => {
    if (order_id === 'B')
      throw new ApiError(JSON.stringify({ errors: [{ message: 'ORDER_NOT_FOUND' }] }), 400)
  })
  const { store, say, orders } = setUp(cancel)
  say({ feed: 'open_orders_snapshot', orders: [order('A'), order('B'), order('C')] })
  const tell = vi.fn()
  store.dispatch(actions.cancelFuturesOrders(['A', 'B'], tell))
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce())
  expect(tell.mock.lastCall?.[0]).toMatchObject([{ name: 'canceled' }, { name: 'refused' }])
  // A refused order stays in the list, even when the reason is that the venue can't find it.
  expect(orders().join('')).toBe('BC')
  expect(store.getState().futures.errors.cancelOrders).toBe('ORDER_NOT_FOUND')

  // The reply names only B, so C stays open and the asker gets a single end.
  store.dispatch(actions.cancelAllFuturesOrder(tell))
  await vi.waitFor(() => expect(tell).toHaveBeenCalledTimes(2))
  expect([tell.mock.lastCall?.[0].length, orders().join('')]).toEqual([1, 'C'])
})

// The same refusal is a failure for a user with an account, and nothing to tell for one without.
it.each([
  ['an account', true, [{ name: 'refused' }]],
  ['no account', false, []],
])('tells of refused cancellations who has %s at the venue', async (_, hasAccount, ends) => {
  const refuse = () => Promise.reject(new ApiError('{"error":"Not signed in"}', 401))
  // Passing undefined keeps the default for single cancellations.
  const { store, orders } = setUp(undefined, refuse, hasAccount)
  const tell = vi.fn()
  const trackEvent = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue(undefined)
  store.dispatch(actions.cancelAllFuturesOrder(tell))
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce())
  expect(tell.mock.lastCall?.[0]).toMatchObject(ends)
  // The orders aren't known yet, and don't become none.
  expect(orders()).toEqual(['none'])
  // Without any ends the request counts as a success.
  const event = ends.length > 0 ? 'Futures Order Cancellation Failed' : 'Cancel All Futures Orders Success'
  expect(trackEvent.mock.lastCall?.[0]).toBe(event)
})
