import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { useOrderBookListener } from './useOrderBookListener'

const { subscribeBook, unsubscribe } = vi.hoisted(() => {
  const unsubscribe = vi.fn()
  return { unsubscribe, subscribeBook: vi.fn(() => unsubscribe) }
})
vi.mock('./service', () => ({ orderBookService: { subscribeBook } }))

it('follows one book at a time, from start to stop', () => {
  const listener = vi.fn()
  const { result, rerender, unmount } = renderHook(
    ({ base }) => useOrderBookListener({ market: { base, quote: 'USD' }, options: { depth: 10 }, listener }),
    { initialProps: { base: 'XBT' } },
  )
  const countCalls = () => [subscribeBook, unsubscribe].map(({ mock }) => mock.calls.length)
  rerender({ base: 'XBT' })
  expect(countCalls()).toEqual([1, 0])
  rerender({ base: 'ETH' })
  expect(countCalls()).toEqual([2, 1])
  expect(subscribeBook).toHaveBeenLastCalledWith({ base: 'ETH', quote: 'USD' }, { depth: 10 }, listener)

  act(() => result.current.stop())
  expect([result.current.isOn, ...countCalls()]).toEqual([false, 2, 2])
  act(() => result.current.start())
  unmount()
  expect(countCalls()).toEqual([3, 3])
})
