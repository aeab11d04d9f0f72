/*
 * Drives the depth screen with order books made by hand and checks what the user sees at several
 * ranges. The mocked service captures the listener that the screen subscribes, and each test step
 * pushes a book through it inside act.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { BookListener } from '@veltra/market-data/orderBook/OrderBookService'
import { OrderBook } from '@veltra/market-data/orderBook/OrderBook'
import { renderScreen } from '@veltra/testing/renderScreen'
import { Depth } from './Depth'

/**
 * Hoisted because vitest lifts the mock above the imports, where an ordinary constant would not be
 * initialised yet.
 */
const feed = vi.hoisted(() => ({ send: undefined as BookListener | undefined }))
vi.mock('@veltra/market-data/orderBook/service', () => ({
  orderBookService: {
    subscribeBook: (_market: object, _options: object, listener: BookListener) => {
      feed.send = listener
      return () => undefined
    },
  },
}))

/** One order each at these distances from a price of 100. */
const createBook = (...distances: number[]) => {
  const book = new OrderBook()
  for (const distance of distances) {
    book.updateBid(100 - distance, 1)
    book.updateAsk(100 + distance, 1)
  }
  return book
}

const open = () => renderScreen({ screen: Depth, params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } })
const choose = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

it('shows what lies around the mid price, as far as the user wants to see', () => {
  open()
  act(() => feed.send?.(createBook()))
  expect(screen.queryByRole('button', { name: 'Increase' })).toBeNull()

  // At 0.1 percent only the levels at 99.99 and 100.01 are within range, which with the mid price
  // makes three points and so no chart.
  act(() => feed.send?.(createBook(0.01, 0.4, 3)))
  expect(screen.getByText(/^No orders within this range/)).toBeTruthy()

  choose('Increase')
  for (const price of ['99.6', '100', '100.4']) expect(screen.getByText(price)).toBeTruthy()
  expect(screen.queryByText(/^No orders within this range/)).toBeNull()

  // Nine clicks are more than there are spans left. The book reaches 3 percent, so 5 is the last
  // one offered, and further clicks change nothing.
  for (let step = 0; step < 9; step++) choose('Increase')
  expect(screen.getByText('5%')).toBeTruthy()
  expect(screen.getByText('97')).toBeTruthy()
})
