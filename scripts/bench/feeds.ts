import { createExchange } from '../../apps/sandbox/createExchange'
import { frontendFeed } from '../../apps/sandbox/feeds/frontend'
import { createFakeServer } from '../../libs/web-socket/test/createFakeServer'
import { WebSocketService } from '../../libs/web-socket/version2'
import { median } from './median'
import { benchOrderBook } from './orderBook'

const ROUNDS = 15
const LISTENERS = 10
const LEAST_SHARE = 0.5

/** What the exchange sends in two minutes to somebody who watches the markets and one of them closely. */
const recordFrames = () => {
  let time = Date.UTC(2026, 0, 1)
  const exchange = createExchange({ now: () => time })
  const frames: string[] = []
  const session = frontendFeed({ send: message => frames.push(JSON.stringify(message)) }, exchange)
  const symbol = exchange.market.pairs.map(pair => pair.symbol)
  session.receive({ method: 'subscribe', params: { channel: 'ticker', symbol } })
  session.receive({ method: 'subscribe', params: { channel: 'trade', symbol: ['BTC/USD'] } })
  session.receive({ method: 'subscribe', params: { channel: 'book', symbol: ['BTC/USD'] } })
  for (const end = time + 2 * 60_000; time < end; time += 100) session.beat()
  return frames
}

const openFeed = () => {
  const server = createFakeServer()
  const { createSocket } = server
  const feed = new WebSocketService('wss://exchange', 'FRONTEND', undefined, { createSocket })
  let heard = 0
  for (let count = 0; count < LISTENERS; count++) feed.socket.subscribe(() => heard++)
  feed.start()
  const socket = server.latest.accept()
  return { say: (frame: string) => socket.say(frame), close: () => feed.close(), countHeard: () => heard }
}

const measureRate = (frames: readonly string[], read: (frame: string) => void) => {
  const start = performance.now()
  for (const frame of frames) read(frame)
  return (frames.length / (performance.now() - start)) * 1000
}

/** Whether a feed parses frames and hands them to its listeners at no less than half the speed of parsing alone. */
const benchHandover = () => {
  const frames = recordFrames()
  const feed = openFeed()
  const rates = { parsed: [] as number[], handed: [] as number[] }
  // In turns, so that whatever else the machine does slows both. The first round warms up.
  for (let round = 0; round <= ROUNDS; round++) {
    const parsed = measureRate(frames, JSON.parse)
    const handed = measureRate(frames, feed.say)
    if (round) {
      rates.parsed.push(parsed)
      rates.handed.push(handed)
    }
  }
  feed.close()
  if (feed.countHeard() !== frames.length * LISTENERS * (ROUNDS + 1)) throw new Error('The feed lost frames')

  const [parsed, handed] = [median(rates.parsed), median(rates.handed)]
  const share = handed / parsed
  console.log(`JSON.parse alone        ${parsed.toFixed(0).padStart(8)} frames a second`)
  console.log(`Feed with ${LISTENERS} listeners  ${handed.toFixed(0).padStart(8)} frames a second`)
  console.log(`\n${share.toFixed(2)} of the bare speed (at least ${LEAST_SHARE})\n`)
  return share >= LEAST_SHARE
}

/** Whether prices and books keep up with the exchange. */
export const benchFeeds = () => [benchHandover(), benchOrderBook()].every(Boolean)
