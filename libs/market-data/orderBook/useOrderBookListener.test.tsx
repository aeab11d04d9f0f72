/*
 * Checks when the hook subscribes, unsubscribes and passes books on, with the service replaced by
 * mocks so that no feed is involved. The first test counts calls through changes of props, stop,
 * start and unmount; the second plays the feed itself by calling the callback that the hook handed
 * to the service.
 */
import { act, render, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Sight } from '@veltra/navigation/sight'
import { useOrderBookListener } from './useOrderBookListener'

/**
 * Vitest moves vi.mock above the imports, so the mocks its factory uses must be hoisted as well.
 */
const { subscribeBook, unsubscribe } = vi.hoisted(() => {
  const unsubscribe = vi.fn()
  return { unsubscribe, subscribeBook: vi.fn(() => unsubscribe) }
})
vi.mock('./service', () => ({ orderBookService: { subscribeBook, getOrderBook: () => 'latest' } }))

it('follows one book at a time, from start to stop', () => {
  const listener = vi.fn()
  const { result, rerender, unmount } = renderHook(
    ({ base }) => useOrderBookListener({ market: { base, quote: 'USD' }, options: { depth: 10 }, listener }),
    { initialProps: { base: 'XBT' } },
  )
  const countCalls = () => [subscribeBook, unsubscribe].map(({ mock }) => mock.calls.length)
  // The market is a new object with equal fields. The effect depends on the fields, so nothing is
  // subscribed again.
  rerender({ base: 'XBT' })
  expect(countCalls()).toEqual([1, 0])
  rerender({ base: 'ETH' })
  expect(countCalls()).toEqual([2, 1])
  expect(subscribeBook).toHaveBeenLastCalledWith(
    { base: 'ETH', quote: 'USD' },
    { depth: 10 },
    expect.any(Function),
  )

  act(() => result.current.stop())
  expect([result.current.isOn, ...countCalls()]).toEqual([false, 2, 2])
  act(() => result.current.start())
  unmount()
  expect(countCalls()).toEqual([3, 3])
})

it('is silent below another screen, and then begins with the latest book', () => {
  const listener = vi.fn()
  const Book = () => {
    useOrderBookListener({ market: { base: 'XBT', quote: 'USD' }, listener })
    return null
  }
  const draw = (isHidden: boolean) => (
    <Sight isHidden={isHidden}>
      <Book />
    </Sight>
  )
  const { rerender } = render(draw(false))
  // This is the hook's own wrapper around the listener, which is what drops 'second' while the
  // screen is hidden.
  const [, , tell] = subscribeBook.mock.lastCall as unknown as [unknown, unknown, (book: string) => void]
  tell('first')
  rerender(draw(true))
  tell('second')
  expect(listener.mock.calls).toEqual([['first']])
  rerender(draw(false))
  tell('third')
  expect(listener.mock.calls).toEqual([['first'], ['latest'], ['third']])
})
