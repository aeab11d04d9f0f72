import { expect, it, vi } from 'vitest'
import type { TradesQuery } from '@veltra/api/operations/trades'
import type { TradeRecord } from '@veltra/api/operations/tradingRecords'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { loadMoreTradesHistory, loadTradesHistory } from './actions'
import { createTradesHistoryEffects } from './effects'
import { groupedTradesHistorySelector, hasMoreTradesSelector, tradesHistorySelector } from './selectors'

/** An exchange with trades 1 to `count`, the newest first. All of them are of one moment. */
const setUp = async (count: number) => {
  const exchange = { count }
  const getTrades = vi.fn(async ({ query }: { query: TradesQuery }) => {
    const all = Array.from({ length: exchange.count }, (_, index) => String(exchange.count - index))
    const start = query.end === undefined ? 0 : all.indexOf(String(query.end))
    const trades = all
      .slice(start, start + (query.limit ?? 0))
      .map(transaction_id => ({ transaction_id, time: 1, pair: 'BTC/USD' }) as TradeRecord)
    return { data: { result: { trades, count: exchange.count } } }
  })
  const clock = createClock()
  const { store } = startStore(createTradesHistoryEffects(getTrades as never, clock))
  const load = async () => {
    store.dispatch(loadTradesHistory())
    await clock.pass(5000)
  }
  const loadMore = async () => {
    store.dispatch(loadMoreTradesHistory())
    await clock.pass()
  }
  const ids = () => tradesHistorySelector(store.getState())?.map(trade => Number(trade.transaction_id))
  return { store, exchange, getTrades, load, loadMore, ids }
}

const countdown = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, index) => from - index)

it('pages through all trades, each once, and then asks no more', async () => {
  const { store, getTrades, load, loadMore, ids } = await setUp(45)
  await load()
  expect(getTrades).not.toHaveBeenCalled()

  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  await load()
  expect(ids()).toEqual(countdown(45, 16))
  expect(tradesHistorySelector(store.getState())?.[0]).toMatchObject({ base: 'XBT', quote: 'USD' })
  await loadMore()
  expect(ids()).toEqual(countdown(45, 1))
  expect(hasMoreTradesSelector(store.getState())).toBe(false)
  await loadMore()
  expect(getTrades).toHaveBeenCalledTimes(2)
  expect(groupedTradesHistorySelector(store.getState())).toMatchObject([
    { name: 'older', trades: { length: 45 } },
  ])
})

it('leaves no gap when more has been traded than one page holds', async () => {
  const { store, exchange, load, loadMore, ids } = await setUp(20)
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  await load()
  exchange.count = 22
  await load()
  expect(ids()).toEqual(countdown(22, 1))

  exchange.count = 60
  await load()
  await loadMore()
  expect(ids()).toEqual(countdown(60, 1))
})
