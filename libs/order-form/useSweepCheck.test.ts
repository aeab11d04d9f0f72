import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { OrderBook } from '@veltra/market-data/orderBook/OrderBook'
import { useSweepCheck } from './useSweepCheck'

const world = vi.hoisted(() => ({ isPriceLive: false, book: undefined as unknown }))
vi.mock('@veltra/market-data/tickers/hooks', () => ({
  useIsTickerLive: ({ enabled }: { enabled: boolean }) => enabled && world.isPriceLive,
}))
vi.mock('@veltra/market-data/orderBook/service', () => ({
  orderBookService: { getOrderBook: () => world.book, subscribeBook: () => () => {} },
}))

const book = new OrderBook()
book.updateAsk(100, 5)
book.updateBid(90, 5)
book.isInitialized = true

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const check = (orderType: 'market' | 'limit') => {
  const order = {
    base: 'XBT',
    quote: 'USD',
    tradeType: 'buy',
    amount: 1,
    price: 95,
    postOnly: false,
  } as const
  const { result, rerender } = renderHook(() => useSweepCheck({ ...order, orderType }))
  return {
    read: () => result.current.missing ?? result.current.state,
    wait: (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000)),
    setPriceLive: (isLive: boolean) => {
      world.isPriceLive = isLive
      rerender()
    },
  }
}

it('holds up an order at market while its price is old, and says so after a while', () => {
  Object.assign(world, { isPriceLive: true, book })
  const { read, wait, setPriceLive } = check('market')
  expect(read()).toBe('checked')
  setPriceLive(false)
  wait(4)
  expect(read()).toBe('checking')
  wait(1)
  expect(read()).toBe('oldPrice')
  setPriceLive(true)
  expect(read()).toBe('checked')
  setPriceLive(false)
  expect(read()).toBe('checking')
})

it('needs no price for an order that names its own, but the book', () => {
  Object.assign(world, { isPriceLive: false, book })
  expect(check('limit').read()).toBe('checked')
  world.book = undefined
  const { read, wait } = check('limit')
  expect(read()).toBe('checking')
  wait(5)
  expect(read()).toBe('noBook')
})
