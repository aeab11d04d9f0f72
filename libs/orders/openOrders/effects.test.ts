import { Observable, Subject } from 'rxjs'
import { expect, it, vi } from 'vitest'
import {
  fetchDirect,
  removeOrders,
  resubscribe,
  storeOpenOrders,
} from '@veltra/api/apiSlice/actions/openOrders'
import {
  openOrdersWebSocketsHaveLoadedSelector,
  spotOpenOrdersSelector,
} from '@veltra/api/apiSlice/selectors'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { ToastService } from '@veltra/common-components/toast'
import { changeSession } from '@veltra/framework/session'
import { setPairs } from '@veltra/market-data/assets/actions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { setAuthToken } from '@veltra/web-socket/state/actions'
import { createOpenOrdersEffects } from './effects'
import type { Execution } from './Execution'

const PAIR = { name: 'XBTUSD', websockets_name: 'XBT/USD', leverage_buy: [2, 3], leverage_sell: [5] }

const setUp = (listed: readonly Partial<InternalApiOrder>[] = []) => {
  changeSession()
  const socket = new Subject<FeedMessage>()
  const clock = createClock()
  const log: string[] = []
  const executions = (token: string) =>
    new Observable(() => {
      log.push(`subscribe ${token}`)
      return () => log.push(`unsubscribe ${token}`)
    })
  const { store, dispatched } = startStore(
    createOpenOrdersEffects({
      feed: { socket, executions },
      loadOpenOrders: async () =>
        listed.map(order => ({ ...order, details: { pair: 'BTC/USD', type: 'buy' } }) as InternalApiOrder),
      scheduler: clock,
    }),
  )
  store.dispatch(setAuthToken('A'))
  const say = (type: string, ...data: Partial<Execution>[]) =>
    socket.next({ channel: 'executions', type, data })
  const orders = () => spotOpenOrdersSelector(store.getState())
  const loadPairs = () => store.dispatch(setPairs([PAIR] as unknown as AssetPair[], 'currency'))
  return { store, dispatched, clock, log, say, orders, loadPairs }
}

const limitOrder = (order_id: string, more: Partial<Execution> = {}): Partial<Execution> => ({
  order_id,
  order_status: 'new',
  symbol: 'BTC/USD',
  side: 'buy',
  order_type: 'limit',
  order_qty: 2,
  limit_price: 50_000,
  ...more,
})

it('asks for all orders again at most every two seconds, and with each new token', async () => {
  const { store, clock, log } = setUp()
  store.dispatch(resubscribe())
  store.dispatch(resubscribe())
  await clock.pass(2000)
  store.dispatch(resubscribe())
  store.dispatch(setAuthToken('B'))
  store.dispatch(setAuthToken(null))
  const [again, changed] = [
    ['unsubscribe A', 'subscribe A'],
    ['unsubscribe A', 'subscribe B', 'unsubscribe B'],
  ]
  expect(log).toEqual(['subscribe A', ...again, ...again, ...changed])
})

it('holds exactly the orders of a snapshot, and what it knew of them', () => {
  const { store, say, orders, loadPairs } = setUp()
  loadPairs()
  say('snapshot', limitOrder('A'), limitOrder('B'))
  const [a] = Object.values(orders() ?? {})
  store.dispatch(storeOpenOrders({ ...orders(), A: { ...a!, description: 'buy 2 XBTUSD' } }))
  say('snapshot', { order_id: 'A', order_status: 'partially_filled', cum_qty: 1, avg_price: 49_000 })
  expect(orders()).toEqual({
    A: expect.objectContaining({ description: 'buy 2 XBTUSD', price: 50_000, percentFill: 50 }),
  })
  say('snapshot')
  expect(orders()).toEqual({})
  expect(openOrdersWebSocketsHaveLoadedSelector(store.getState())).toBe(true)
})

it('adds and drops orders as they open and end', () => {
  const { say, orders, loadPairs } = setUp()
  loadPairs()
  say('snapshot', limitOrder('A'))
  say('update', limitOrder('B'), { order_id: 'A', order_status: 'filled' })
  say('update', { order_id: 'C', order_status: 'pending_cancel' })
  say('update', { order_id: 'A', order_status: 'partially_filled', cum_qty: 1 })
  expect(Object.keys(orders() ?? {})).toEqual(['B'])
  say('update', limitOrder('D', { order_status: 'pending_new' }), { order_id: 'D', order_status: 'new' })
  expect(orders()?.D).toMatchObject({ status: 'new', price: 50_000 })
})

it('brings no canceled order back that late lists still have', async () => {
  const { store, clock, say, orders, loadPairs } = setUp([{ transaction_id: 'E' }, { transaction_id: 'F' }])
  loadPairs()
  say('snapshot', limitOrder('E'), limitOrder('F'))
  store.dispatch(removeOrders(['E']))
  say('update', limitOrder('E'))
  say('snapshot', limitOrder('E'), limitOrder('F'))
  expect(Object.keys(orders() ?? {})).toEqual(['F'])
  store.dispatch(fetchDirect())
  await clock.pass()
  expect(Object.keys(orders() ?? {})).toEqual(['F'])
})

it('keeps an order that was placed while a list without it was on its way', async () => {
  const { store, clock, say, orders, loadPairs } = setUp([{ transaction_id: 'A' }])
  loadPairs()
  say('snapshot', limitOrder('A'), limitOrder('B'))
  store.dispatch(fetchDirect())
  say('update', limitOrder('C'))
  await clock.pass()
  expect(Object.keys(orders() ?? {}).toSorted()).toEqual(['A', 'C'])
})

it('knows what only the feed tells of an order, whether a list comes before it or after', async () => {
  const { store, clock, say, orders, loadPairs } = setUp([{ transaction_id: 'A' }])
  loadPairs()
  const loadList = async () => {
    store.dispatch(fetchDirect())
    await clock.pass()
  }
  await loadList()
  const contingent = { order_type: 'limit', limit_price: 60_000 } as const
  say('snapshot', limitOrder('A', { display_qty: 0.2, contingent }))
  const told = { displayVolume: '0.2', contingent: { orderType: 'limit', price: '60000' } }
  expect(orders()?.A).toMatchObject(told)
  await loadList()
  expect(orders()?.A).toMatchObject(told)
})

it('knows the leverage of margin orders that came before the pairs', () => {
  const { say, orders, loadPairs } = setUp()
  say('snapshot', limitOrder('A', { margin: true }), limitOrder('B'))
  expect(orders()).toBeNull()
  loadPairs()
  expect(Object.values(orders() ?? {}).map(({ leverage }) => leverage)).toEqual(['5:1', ''])
})

it('tells of orders that were closed for their margin', () => {
  const show = vi.spyOn(ToastService, 'show')
  const { say, loadPairs } = setUp()
  loadPairs()
  const closed = { order_status: 'canceled', reason: 'Insufficient margin' }
  say('update', { order_id: 'A', ...closed }, { order_id: 'B', ...closed })
  say('update', { order_id: 'C', order_status: 'canceled', reason: 'User requested' })
  expect(show).toHaveBeenCalledOnce()
})
