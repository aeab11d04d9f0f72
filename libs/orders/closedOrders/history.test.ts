import { act, renderHook } from '@testing-library/react'
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { removeOrders, resubscribe, setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import * as orders from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { appStateChanged } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { ToastService } from '@veltra/common-components/toast'
import { takeEarlyToasts } from '@veltra/common-components/toast/ToastService'
import { syncStorageService } from '@veltra/framework/storage'
import { setUpApp } from '@veltra/testing/renderScreen'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import type { Order } from '../order'
import { showBundledOrderInsufficientMarginToast, TOLD_BY_FEED } from '../openOrders/notices'
import { loadTradesHistory } from '../trades/actions'
import { notifyUserIfOrderWasClosedDueToInsuficientMargin } from './closedForMargin'
import { createOrdersHistoryEffects } from './effects'
import { addNewOrders, getNextPageParam, ORDER_HISTORY_KEY, type OrderHistoryPage } from './historyPage'
import { fetchOrderHistoryInfiniteQuery, orderHistoryOptions } from './orderHistoryQuery'
import { useOrdersHistory } from './useOrdersHistory'

const order = (transaction_id: string, close_time = 1000, more: Partial<InternalApiOrder> = {}) =>
  ({
    transaction_id,
    close_time: String(close_time),
    details: { pair: 'BTC/USD', order_type: 'limit', type: 'buy', description: `buy ${transaction_id}` },
    ...more,
  }) as InternalApiOrder

const page = (ids: string, close_count = 45): OrderHistoryPage => ({
  closed: [...ids].map(id => order(id)),
  close_count,
})
const idsOf = ({ pages }: { pages: readonly OrderHistoryPage[] }) =>
  pages.map(({ closed }) => closed.map(({ transaction_id }) => transaction_id).join(''))

it('asks for the page after the last order until all are there', () => {
  expect(getNextPageParam(page('DC'), [page('FE'), page('DC')])).toEqual({ close_end: 'C', close_count: 31 })
  expect(getNextPageParam(page('AB', 2), [page('AB', 2)])).toBeUndefined()
  expect(getNextPageParam(page('', 2), [page('', 2)])).toBeUndefined()
})

// All orders here were closed in the same second.
it.each([
  ['nothing new', '', ['DC', 'BA']],
  ['new ones up to the last known', 'FED', ['FEDC', 'BA']],
  ['new ones and several known', 'FEDC', ['FEDC', 'BA']],
  ['more than one answer holds', 'ZY', ['ZY']],
])('puts %s before the closed orders, each once', (_what, news, pages) => {
  const history = { pages: [page('DC'), page('BA')], pageParams: [undefined, undefined] }
  expect(idsOf(addNewOrders(history, page(news, 47)))).toEqual(pages)
})

it('knows how many closed orders there are though an answer counts only the new ones', () => {
  const history = { pages: [page('DC')], pageParams: [undefined] }
  expect(addNewOrders(history, page('FED', 3)).pages[0]?.close_count).toBe(47)
})

it.each([
  ['nothing', 0, 1],
  ['an order', 1, 1],
  ['more than a page', 40, 2],
])(
  'asks only for new orders when %s was closed since three pages were loaded',
  async (_what, news, requests) => {
    queryClient.clear()
    const ids = Array.from({ length: 200 }, (_, index) => `O${index}`)
    let exchange = ids.slice(news)
    const ask = vi.spyOn(orders, 'getOrderHistory').mockImplementation((async ({ query }: never) => {
      const { close_end, close_count } = query as { close_end?: string; close_count: number }
      const start = close_end ? exchange.indexOf(close_end) + 1 : 0
      const closed = exchange.slice(start, start + close_count).map(id => order(id))
      return { data: { result: { closed, close_count: exchange.length } } }
    }) as never)
    const getPages = () => queryClient.getQueryData(orderHistoryOptions.queryKey)?.pages ?? []
    await queryClient.infiniteQuery({ ...orderHistoryOptions, pages: 3 })
    const before = getPages()
    ask.mockClear()

    exchange = ids
    fetchOrderHistoryInfiniteQuery()
    await vi.waitFor(() => expect(queryClient.isFetching()).toBe(0))
    expect(ask).toHaveBeenCalledTimes(requests)
    expect(getPages().flatMap(({ closed }) => closed.map(it => it.transaction_id))).toEqual(ids.slice(0, 92))
    // Rows are drawn again only for pages that have changed.
    expect(getPages()[2] === before[2]).toBe(news === 0)
    ask.mockRestore()
  },
)

it('reaches the oldest order though each page repeats the last of the one before', async () => {
  queryClient.clear()
  const exchange = Array.from({ length: 70 }, (_, index) => `O${index}`)
  const ask = vi.spyOn(orders, 'getOrderHistory').mockImplementation((async ({ query }: never) => {
    const { close_end, close_count } = query as { close_end?: string; close_count: number }
    const start = close_end ? exchange.indexOf(close_end) : 0
    const closed = exchange.slice(start, start + close_count).map(id => order(id))
    return { data: { result: { closed, close_count: exchange.length } } }
  }) as never)
  const { pages } = await queryClient.infiniteQuery({ ...orderHistoryOptions, pages: 5 })
  expect(pages.flatMap(({ closed }) => closed.map(it => it.transaction_id))).toEqual(exchange)
  ask.mockRestore()
})

it('asks once for the next page, however often the list says that its end shows', async () => {
  const { wrapper } = setUpApp()
  queryClient.setQueryData(orderHistoryOptions.queryKey, { pages: [page('BA')], pageParams: [undefined] })
  const ask = vi.spyOn(orders, 'getOrderHistory').mockReturnValue(new Promise(() => {}) as never)
  const { result } = renderHook(() => useOrdersHistory({ enabled: false }), { wrapper })
  for (let count = 0; count < 3; count++) await act(async () => result.current.onFetchMore())
  expect(ask).toHaveBeenCalledOnce()
  ask.mockRestore()
})

it('finds the first closed order when an empty history is pulled down', async () => {
  const { wrapper } = setUpApp()
  queryClient.setQueryData(orderHistoryOptions.queryKey, { pages: [page('', 0)], pageParams: [undefined] })
  const ask = vi
    .spyOn(orders, 'getOrderHistory')
    .mockResolvedValue({ data: { result: { closed: [order('A')], close_count: 1 } } } as never)
  const { result } = renderHook(() => useOrdersHistory({ enabled: false }), { wrapper })
  await act(() => result.current.fetchNewData())
  expect(result.current.flatOrderHistory).toHaveLength(1)
  ask.mockRestore()
})

describe('the notice of orders closed for their margin', () => {
  const LAST_NOTICE = 'lastMarginBannerDismissedDate'
  const show = vi.spyOn(ToastService, 'show')
  const closeForMargin = (...ids: string[]) =>
    notifyUserIfOrderWasClosedDueToInsuficientMargin({
      newFetchedOrders: [
        order('Z', 3000),
        ...ids.map(id => order(id, 2000, { reason: 'Insufficient margin' })),
      ],
    })

  beforeEach(async () => {
    await i18NextService.initialize('en-US')
    show.mockClear()
    queryClient.clear()
    syncStorageService.delete(LAST_NOTICE)
  })

  it('says nothing while the history loads for the first time', () => {
    closeForMargin('A')
    expect(show).not.toHaveBeenCalled()
  })

  it.each([
    [['A'], 'Order closed'],
    [['A', 'B'], '2 orders closed'],
  ])('tells once of %j, however far the device’s clock is behind', (ids, title) => {
    vi.useFakeTimers({ now: 1_500_000, toFake: ['Date'] })
    onTestFinished(() => void vi.useRealTimers())
    queryClient.setQueryData(ORDER_HISTORY_KEY, { pages: [page('O')], pageParams: [undefined] })
    closeForMargin(...ids)
    closeForMargin(...ids)
    expect(show).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title }))
  })

  it('takes the place of what the feed has told of the same orders', () => {
    takeEarlyToasts()
    queryClient.setQueryData(ORDER_HISTORY_KEY, { pages: [page('O')], pageParams: [undefined] })
    void showBundledOrderInsufficientMarginToast(1, TOLD_BY_FEED)
    void showBundledOrderInsufficientMarginToast(1, TOLD_BY_FEED)
    closeForMargin('A', 'B')
    expect(takeEarlyToasts().map(({ toast }) => toast.title)).toEqual(['2 orders closed'])
  })
})

it('loads the history anew two seconds after an order has ended, and when the user comes back', async () => {
  const clock = createClock()
  const reload = vi.fn()
  const { store, dispatched } = startStore(createOrdersHistoryEffects(reload, clock))
  const setOrders = (...ids: string[]) =>
    store.dispatch(setOpenOrdersWs(Object.fromEntries(ids.map(id => [id, {} as Order])), { replace: true }))
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  setOrders('A', 'B')
  await clock.pass(2000)
  expect(reload).not.toHaveBeenCalled()

  store.dispatch(removeOrders(['A']))
  await clock.pass(1999)
  expect(reload).not.toHaveBeenCalled()
  await clock.pass(1)
  expect(reload).toHaveBeenCalledOnce()
  expect(dispatched).toContainEqual(loadTradesHistory())
  // One that was filled at once was never in the list.
  store.dispatch(removeOrders(['C']))
  await clock.pass(2000)
  // Nor one that ended while the feed was left.
  store.dispatch(resubscribe())
  await clock.pass(2000)
  expect(reload).toHaveBeenCalledTimes(3)

  for (const state of ['active', 'inactive', 'background', 'active'] as const)
    store.dispatch(appStateChanged(state))
  expect(reload).toHaveBeenCalledTimes(4)

  setOrders()
  store.dispatch(setAuthenticated(false))
  await clock.pass(2000)
  expect(reload).toHaveBeenCalledTimes(4)
})
