import { expect, it } from 'vitest'
import { OrderBook } from './OrderBook'

/** The same numbers each time. */
const createRandom = (seed: number) => () => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647

it('holds every price once and in order, however the changes come', () => {
  const random = createRandom(7)
  const book = new OrderBook()
  const known = new Map<number, number>()
  for (let count = 0; count < 5000; count++) {
    const price = Math.floor(random() * 200) / 10
    const vol = random()
    if (vol < 0.4) {
      known.delete(price)
      book.deleteAsk(price)
      book.deleteBid(price)
    } else {
      known.set(price, vol)
      book.updateAsk(price, vol)
      book.updateBid(price, vol)
    }
  }
  const levels = [...known]
    .sort(([first], [second]) => first - second)
    .map(([price, vol]) => ({ price, vol }))
  expect(levels.length).toBeGreaterThan(50)
  expect(book.getAsks()).toEqual(levels)
  expect(book.getBids()).toEqual(levels.toReversed())
  expect([book.getBestAsk(), book.getBestBid()]).toEqual([levels[0]?.price, levels.at(-1)?.price])
})
