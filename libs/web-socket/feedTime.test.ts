/*
 * Checks how the messages of a feed move the app's idea of the exchange's time. A fake server
 * plays the feed, and the device's clock stands still at a fixed moment, so a change in the result
 * comes from a message. The second test loads the time module again to see what storage brings
 * back.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getExchangeTime, keepExchangeTime } from '@veltra/api/exchangeTime'
import { syncStorageService } from '@veltra/framework/storage'
import { createFakeServer } from './test/createFakeServer'
import { WebSocketService } from './version2'

const NOW = Date.parse('2026-03-01T12:00:00Z')
const HOUR = 3_600_000

beforeEach(() => void vi.useFakeTimers({ now: NOW }))
afterEach(() => {
  vi.useRealTimers()
  vi.resetModules()
})

const connect = () => {
  const server = createFakeServer()
  const { createSocket } = server
  const feed = new WebSocketService('wss://feed.test', 'FRONTEND', undefined, { createSocket })
  feed.start()
  return server.latest.accept()
}

const trade = (type: string, time: number) => ({
  channel: 'trade',
  type,
  data: [{ timestamp: new Date(time).toISOString() }],
})

it('learns the clock of the exchange from what feeds send at once', () => {
  const socket = connect()
  // The rows build on each other, for the learned time carries over: the update sets it back an
  // hour, and the heartbeat 9 seconds behind that leaves it there.
  for (const [message, time] of [
    [trade('snapshot', NOW - 5 * HOUR), NOW],
    [{ feed: 'fills', time: NOW - 5 * HOUR }, NOW],
    [trade('update', NOW - HOUR), NOW - HOUR],
    // One that was under way for longer tells nothing new.
    [{ feed: 'heartbeat', time: NOW - HOUR - 9000 }, NOW - HOUR],
    [{ feed: 'heartbeat', time: NOW - HOUR + 2000 }, NOW - HOUR + 2000],
    // The device's clock was set.
    [{ feed: 'ticker', time: NOW - 3 * HOUR }, NOW - 3 * HOUR],
  ] as const) {
    socket.say(message)
    expect(getExchangeTime()).toBe(time)
  }
})

it('keeps what it has learned over a restart', async () => {
  keepExchangeTime(syncStorageService)
  connect().say({ feed: 'heartbeat', time: NOW + 2 * HOUR })
  // Makes the import below run the module afresh, with storage as its link to before.
  vi.resetModules()
  const restarted = await import('@veltra/api/exchangeTime')
  restarted.keepExchangeTime(syncStorageService)
  expect(restarted.getExchangeTime()).toBe(NOW + 2 * HOUR)
})
