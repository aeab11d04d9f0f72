/*
 * Runs both futures services against a fake server with fake timers, so no test waits for real
 * time. A service gets the server's `createSocket`, and the tests then read what a socket was sent
 * and which headers it opened with. `server.latest` is the newest socket, so after a reconnect it
 * names another one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { FuturesStatusWebSocketService, FuturesWebSocketService } from './futures'
import { createFakeServer } from './test/createFakeServer'

const heartbeat = { event: 'subscribe', feed: 'heartbeat' }

const setUp = () => {
  const server = createFakeServer()
  // With a fixed delay of 1000 ms, advancing the timers by 1000 is enough for the reconnect.
  return { server, options: { createSocket: server.createSocket, reconnectDelay: () => 1000 } }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('asks each futures connection for one heartbeat, then for what is followed', () => {
  const { server, options } = setUp()
  const feed = new FuturesWebSocketService('wss://futures.test', options)
  const trades = feed.trades('PF_XBTUSD').subscribe()
  feed.openOrders().subscribe()
  feed.start({ cookie: 'session' })
  const expected = [
    heartbeat,
    { event: 'subscribe', feed: 'trade', product_ids: ['PF_XBTUSD'] },
    { event: 'subscribe', feed: 'open_orders' },
  ]
  expect(server.latest.accept().sent).toEqual(expected)
  expect(server.latest.headers).toEqual({ cookie: 'session' })

  server.latest.drop()
  vi.advanceTimersByTime(1000)
  expect(server.latest.accept().sent).toEqual(expected)
  expect(server.latest.headers).toEqual({ cookie: 'session' })

  trades.unsubscribe()
  // The first three messages are those sent on joining this second connection.
  expect(server.latest.sent.slice(3)).toEqual([
    { event: 'unsubscribe', feed: 'trade', product_ids: ['PF_XBTUSD'] },
  ])

  feed.close()
  feed.start()
  // A reconnect keeps the session, but a new `start` without headers opens without one.
  expect(server.latest.headers).toEqual({})
})

it('keeps the health feed open while somebody follows it', () => {
  const { server, options } = setUp()
  const feed = new FuturesStatusWebSocketService('wss://futures.test', options)
  const health: unknown[] = []
  feed.subscriptionMessages.subscribe(message => health.push(message))
  const followers = [feed.subscribe().subscribe(), feed.subscribe().subscribe()]
  server.latest.accept().say({ data: { trade: 'operational' } })
  expect(health).toEqual([{ data: { trade: 'operational' } }])

  followers[0]?.unsubscribe()
  expect(feed.isOpen).toBe(true)
  followers[1]?.unsubscribe()
  expect(feed.isOpen).toBe(false)
  // One socket for two followers: `share` starts the feed for the first and closes it after the
  // last.
  expect(server.sockets).toHaveLength(1)
})
