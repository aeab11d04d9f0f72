/*
 * Measures how fast `OrderBookService` takes level updates and whether its memory grows with them.
 * Recorded messages are pushed through a stub feed into one subscribed book, again and again, so
 * that the rounds differ in nothing but timing. A warm-up round comes before the first memory
 * reading, and the subscription is held until the levels are counted.
 */
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { BehaviorSubject, NEVER, Subject } from 'rxjs'
import { OrderBookService } from '../../libs/market-data/orderBook/OrderBookService'
import type { Feed } from '../../libs/market-data/tickers/TickerSubscriptions'
import type { FeedMessage } from '../../libs/web-socket/openConnection'
import { median } from './median'

const DEPTH = 1000
const ROUNDS = 10
const UPDATES_PER_ROUND = 1_000_000
const UPDATES_PER_MESSAGE = 20
const LEAST_RATE = 500_000
const MOST_GROWTH_IN_MB = 2

const BITCOIN = { base: 'XBT', quote: 'USD' }

/** The same numbers each time. */
const createRandom = (seed: number) => () => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647

/** Changes all over the book. One price in five is empty, so that a full book stays full. */
const recordMessages = (): FeedMessage[] => {
  const random = createRandom(1)
  const createLevels = (count: number, direction: number) =>
    Array.from({ length: count }, () => {
      // Asks lie 0.1 to 125 above 100,000 and bids as far below, so the sides never cross. That
      // makes 1250 possible prices a side; with a fifth of them empty, about 1000 stay filled,
      // which is `DEPTH`.
      const price = 100_000 + direction * (1 + Math.floor(random() * DEPTH * 1.25)) * 0.1
      return { price, qty: random() < 0.2 ? 0 : random() }
    })
  // 5000 messages of 20 updates, 10 a side, make 100,000 updates.
  return Array.from({ length: 5000 }, () => {
    const [asks, bids] = [1, -1].map(direction => createLevels(UPDATES_PER_MESSAGE / 2, direction))
    return { channel: 'book', type: 'update', data: [{ symbol: 'BTC/USD', asks, bids }] }
  })
}

const watchBook = () => {
  const socket = new Subject<FeedMessage>()
  // Nothing connects or sends here: the book hears only what `take` pushes into `socket`.
  const feed: Feed = { version: 'FRONTEND', socket, socketSubject: new BehaviorSubject(null), send: () => {} }
  const service = new OrderBookService({
    frontendFeed: feed,
    futuresFeed: { ...feed, socket: NEVER },
    pauseInMs: 1000,
  })
  const stop = service.subscribeBook(BITCOIN, { depth: DEPTH }, () => {})
  // The snapshot carries no levels, so the updates alone fill the book.
  socket.next({ channel: 'book', type: 'snapshot', data: [{ symbol: 'BTC/USD' }] })
  const countLevels = () => service.getOrderBook(BITCOIN)?.getAsks().length ?? 0
  return { take: (message: FeedMessage) => socket.next(message), countLevels, stop }
}

const createMemoryMeter = () => {
  setFlagsFromString('--expose-gc')
  // The flag affects only contexts created after it was set, so `gc` is fetched from a new one.
  const collectGarbage: () => void = runInNewContext('gc')
  return () => {
    // Without this, garbage not yet collected would count as growth.
    collectGarbage()
    return process.memoryUsage().heapUsed / 1e6
  }
}

/** Whether the order book takes changes fast enough, and needs no more memory after ten million of them. */
export const benchOrderBook = () => {
  const messages = recordMessages()
  const book = watchBook()
  const measureMemory = createMemoryMeter()
  const takeRound = () => {
    const start = performance.now()
    // Each pass over the messages adds 100,000, so a round plays them ten times.
    for (let taken = 0; taken < UPDATES_PER_ROUND; taken += messages.length * UPDATES_PER_MESSAGE) {
      messages.forEach(book.take)
    }
    return (UPDATES_PER_ROUND / (performance.now() - start)) * 1000
  }
  // Fills the book and lets the engine optimize the code, so that neither counts in the rate or
  // the growth.
  takeRound()
  const before = measureMemory()
  const rate = median(Array.from({ length: ROUNDS }, takeRound))
  const growth = measureMemory() - before
  const levels = book.countLevels()
  book.stop()

  console.log(`Order book, ${levels} levels a side  ${rate.toFixed(0)} level updates a second`)
  console.log(`${growth.toFixed(1)} MB more after ${(ROUNDS * UPDATES_PER_ROUND) / 1e6} million\n`)
  // Both limits must hold: 600,000 updates a second with 3 MB of growth still fails.
  return rate >= LEAST_RATE && growth <= MOST_GROWTH_IN_MB
}
