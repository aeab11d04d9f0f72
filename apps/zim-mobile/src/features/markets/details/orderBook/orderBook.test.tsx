import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import {
  setOrderBookAggregationInterval,
  setOrderBookVolumeFormat,
} from '@veltra/market-data/assetPairDetails/actions'
import { OrderBook as Book } from '@veltra/market-data/orderBook/OrderBook'
import type { BookListener } from '@veltra/market-data/orderBook/OrderBookService'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { OrderBook } from './OrderBook'
import { prepareOrderBookSide, type SideName } from './orderBookSide'

const { listeners, pressPrice } = vi.hoisted(() => ({
  listeners: new Set<BookListener>(),
  pressPrice: vi.fn(),
}))
vi.mock('@veltra/market-data/orderBook/service', () => ({
  orderBookService: {
    subscribeBook: (_market: unknown, _options: unknown, listener: BookListener) => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  },
}))
vi.mock('../hooks/useHandlePricePress', () => ({
  useHandlePricePress: () => ({ handlePricePress: pressPrice }),
}))

const levels = (rows: readonly (readonly [number, number])[]) => rows.map(([price, vol]) => ({ price, vol }))

const BIDS = levels([
  [100.5, 1],
  [100.2, 2],
  [99.9, 0.5],
  [99.1, 1.5],
  [98, 1],
])
const ASKS = levels([
  [100.6, 1],
  [100.9, 2],
  [101, 1],
  [101.4, 0.5],
])

it.each<[SideName, typeof BIDS, number | null, number, number[][]]>([
  [
    'bids',
    BIDS,
    1,
    8,
    [
      [100, 3, 3],
      [99, 2, 5],
      [98, 1, 6],
    ],
  ],
  [
    'bids',
    BIDS,
    1,
    2,
    [
      [100, 3, 3],
      [99, 2, 5],
    ],
  ],
  [
    'asks',
    ASKS,
    1,
    8,
    [
      [101, 4, 4],
      [102, 0.5, 4.5],
    ],
  ],
  [
    'asks',
    ASKS,
    null,
    2,
    [
      [100.6, 1, 1],
      [100.9, 2, 3],
    ],
  ],
  ['bids', levels([[0.3, 1]]), 0.1, 8, [[0.2, 1, 1]]],
])('gathers %s away from the spread', (side, book, interval, count, rows) => {
  const shown = prepareOrderBookSide(book, interval, side, count)
  expect(shown.map(({ price, vol, cumulativeVol }) => [price, vol, cumulativeVol])).toEqual(rows)
})

const tell = (bids: typeof BIDS, asks: typeof ASKS) => {
  const book = new Book()
  for (const { price, vol } of bids) book.updateBid(price, vol)
  for (const { price, vol } of asks) book.updateAsk(price, vol)
  act(() => listeners.forEach(listener => listener(book)))
}

const read = (testID: string) => screen.getAllByTestId(testID).map(({ textContent }) => textContent)

const show = () =>
  renderScreen({ screen: OrderBook, params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } }, ...MARKETS)

it('writes a moving book into the rows that are there, and hands on the price that is seen', () => {
  show()
  tell(BIDS.slice(0, 1), ASKS.slice(0, 1))
  const [bid] = screen.getAllByTestId('bookPrice')
  expect(read('bookPrice')).toEqual(['$100.5', '$100.6'])

  tell(levels([[100.1, 4]]), ASKS.slice(0, 1))
  expect(read('bookPrice')).toEqual(['$100.1', '$100.6'])
  expect(read('bookVolume')).toEqual(['4.000', '1.000'])
  expect(screen.getAllByTestId('bookPrice')[0]).toBe(bid)
  fireEvent.click(bid!)
  expect(pressPrice).toHaveBeenCalledWith('100.1', true)
})

it('follows the chosen step and volume at once, without waiting for the next change of the book', () => {
  const { store } = show()
  tell(BIDS, ASKS)
  act(() => void store.dispatch(setOrderBookAggregationInterval('XBTUSD', undefined, 1)))
  expect(read('bookPrice')).toEqual(['$100.0', '$99.0', '$98.0', '$101.0', '$102.0'])
  act(() => void store.dispatch(setOrderBookVolumeFormat('cumulative')))
  expect(read('bookVolume')).toEqual(['3.000', '5.000', '6.000', '4.000', '4.500'])
})

it('offers steps by the first ask of the book, and goes through them one by one', () => {
  const { dispatched } = show()
  tell(BIDS, ASKS)
  // The buttons come with the first rows, and ask for the book themselves.
  tell(BIDS, ASKS)
  fireEvent.click(screen.getByLabelText('Decrease'))
  expect(dispatched).toEqual([])
  fireEvent.click(screen.getByLabelText('Increase'))
  expect(dispatched).toEqual([setOrderBookAggregationInterval('XBTUSD', undefined, 1)])
})
