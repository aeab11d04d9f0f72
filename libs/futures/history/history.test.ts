import { expect, it } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { removeOrders, setFuturesSignedIn, setTrades, storeFuturesInstruments } from '../slice/actions'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import type { HistoryElement } from '../symbols/orderHistory'
import type { FuturesTrade } from '../symbols/records'
import * as actions from './actions'
import { createFuturesHistoryEffects } from './effects'
import * as select from './selectors'
import type { AccountLogEntry } from './state'

const order = { uid: 'O', direction: 'Buy', quantity: '1', filled: '0', orderType: 'Limit' } as const

const element = (uid: string, tradeable = 'PF_XBTUSD'): HistoryElement => ({
  uid,
  timestamp: Date.now(),
  event: { OrderPlaced: { order: { ...order, tradeable } } },
})

const historic = (id: string, uid: string, hours: number) => ({
  ...order,
  id,
  uid,
  tradeable: 'PF_XBTUSD',
  postOnly: false,
  event: 'OrderPlaced' as const,
  timestamp: Date.now() + hours * 3_600_000,
})

const setUp = () => {
  const clock = createClock()
  const server = { ids: 'AB', next: 'page 2' as string | undefined, entries: [3, 2], delay: 0 }
  const asked: object[] = []
  const client = {
    getOrders: async (query: object) => {
      asked.push(query)
      const page = { elements: Array.from(server.ids, id => element(id)), continuationToken: server.next }
      await new Promise<void>(resolve => void clock.schedule(resolve, server.delay))
      return page
    },
    getAccountLog: async (query: object) => {
      asked.push(query)
      return server.entries.map(id => ({ id }) as AccountLogEntry)
    },
  }
  const { store } = startStore(createFuturesHistoryEffects(client, clock))
  const start = [
    setAuthenticated(true),
    setCsrfAuth('csrf'),
    storeFuturesInstruments([createFuturesSymbol({ symbol: 'PF_XBTUSD' })!]),
  ]
  start.forEach(store.dispatch)
  const load = async (
    action: Parameters<typeof store.dispatch>[0],
    change: Partial<typeof server> = {},
    ms = 6000,
  ) => {
    Object.assign(server, change)
    store.dispatch(action)
    await clock.pass(ms)
    return store.getState()
  }
  const ids = () =>
    store
      .getState()
      .futuresHistory.orders?.map(({ id }) => id)
      .join('')
  return { load, ids, asked }
}

it('adds pages to the orders, and puts what is new before them', async () => {
  const { load, ids } = setUp()
  await load(actions.fetchFuturesOrdersHistory())
  await load(actions.loadMoreFuturesOrdersHistory(), { ids: 'CD', next: 'page 3' })
  const state = await load(actions.fetchFuturesOrdersHistory(), { ids: 'NA', next: 'page 2' })
  expect([ids(), state.futuresHistory.lastContinuationToken]).toEqual(['NABCD', 'page 3'])
  expect(select.groupedFuturesOrdersHistorySelector(state)).toMatchObject([{ name: 'today' }])
  await load(actions.loadMoreFuturesOrdersHistory(), { ids: 'E', next: undefined })
  await load(actions.loadMoreFuturesOrdersHistory(), { ids: 'F' })
  expect(ids()).toBe('NABCDE')
})

it('loads one page after the other for who scrolls steadily', async () => {
  const { load, ids } = setUp()
  await load(actions.fetchFuturesOrdersHistory())
  for (const page of 'CDEF') await load(actions.loadMoreFuturesOrdersHistory(), { ids: page }, 500)
  expect(ids()).toBe('ABCDEF')
})

it('begins anew when more was ordered than a page holds, so that no order between is lost', async () => {
  const { load, ids } = setUp()
  await load(actions.fetchFuturesOrdersHistory())
  await load(actions.loadMoreFuturesOrdersHistory(), { ids: 'CD', next: 'page 3' })
  const state = await load(actions.fetchFuturesOrdersHistory(), { ids: 'ZY', next: 'page 2' })
  expect([ids(), state.futuresHistory.lastContinuationToken]).toEqual(['ZY', 'page 2'])
})

it('leaves out a page that no longer follows the list, so that no order between is lost', async () => {
  const { load, ids } = setUp()
  await load(actions.fetchFuturesOrdersHistory())
  await load(actions.loadMoreFuturesOrdersHistory(), { ids: 'CD', next: 'page 3', delay: 1000 }, 0)
  await load(actions.fetchFuturesOrdersHistory(), { ids: 'NA', next: 'page 2', delay: 0 })
  await load(actions.loadMoreFuturesOrdersHistory(), { ids: 'BC', next: 'page 3' })
  expect(ids()).toBe('NABC')
})

it('continues the account log after its last entry, and loses none', async () => {
  const { load, asked } = setUp()
  const log = async (...args: Parameters<typeof load>) => {
    const { logs, canLoadMore } = select.futuresAccountLogSelector(await load(...args), { assetName: 'all' })
    return [logs.map(({ id }) => id).join(''), canLoadMore]
  }
  const more = actions.loadMoreFuturesAccountLog('all')
  expect(await log(more, { entries: [5, 4] })).toEqual(['54', true])
  expect(await log(more, { entries: [4, 3] })).toEqual(['543', true])
  expect(await log(more, { entries: [3] })).toEqual(['543', false])
  expect(asked.at(-1)).toEqual({ count: 26, info: undefined, to: 3 })
  expect(await log(actions.fetchFuturesAccountLog('all'), { entries: [5, 4] })).toEqual(['543', false])
  expect(await log(actions.fetchFuturesAccountLog('all'), { entries: [6, 5] })).toEqual(['6543', true])
  expect(await log(actions.fetchFuturesAccountLog('all'), { entries: [9] })).toEqual(['9', true])
  expect(await log(actions.setFuturesHistoryTypeFilter('settlement'))).toEqual(['', true])
})

it('loads what has become of an order again once the late history shows it', async () => {
  const { load, ids } = setUp()
  await load(removeOrders(['A']))
  expect(ids()).toBeUndefined()
  await load(actions.fetchFuturesOrdersHistory())
  await load(removeOrders(['A']), {}, 3000)
  expect(ids()).toBe('AB')
  await load(removeOrders(['B']), { ids: 'CAB' })
  expect(ids()).toBe('CAB')
})

it('lists a filled order by its last trade, and others by what has befallen them', async () => {
  const { load } = setUp()
  const trade = (id: string, volume: string, hours: number) => {
    const time = String(Date.now() / 1000 + hours * 3600)
    return [id, { order_transaction_id: 'O', volume, cost: '1', fee: '0', time } as FuturesTrade] as const
  }
  const list = (state: Awaited<ReturnType<typeof load>>) =>
    select.futuresOrdersHistoryWithInstrumentSelector(state).map(({ id, timestamp }) => {
      return `${id} ${Math.round((timestamp - Date.now()) / 3_600_000)}`
    })
  await load(setFuturesSignedIn(true))
  await load(actions.setFuturesOrdersHistory([historic('N', 'other', 1), historic('P', 'O', 0)]))
  expect(list(await load(setTrades(Object.fromEntries([trade('A', '0.4', 2)]))))).toEqual(['N 1', 'P 0'])
  const filled = await load(setTrades(Object.fromEntries([trade('B', '0.6', 3)])))
  expect(list(filled)).toEqual(['P 3', 'N 1'])
  expect(select.futuresHistoricalOrderSelector(filled, { orderId: 'P' })).toMatchObject({ uid: 'O' })
})
