/*
 * Drives a feed through connecting, subscribing, losing its connection and closing, against a fake
 * server and a fake clock. Each test builds its own server and feed, lets the server accept, speak
 * or drop, and moves the clock by hand. The results are read from the sockets that were opened,
 * the messages sent on the newest one and the errors the feed told of. As nothing happens between
 * two steps unless the clock is moved, the order of the steps is part of each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { createFakeServer } from './test/createFakeServer'
import { WebSocketService } from './version2'

const subscribeToTrades = {
  method: 'subscribe',
  params: { channel: 'trade', snapshot: true, symbol: ['BTC/USD'] },
}
const unsubscribeFromTrades = { method: 'unsubscribe', params: { channel: 'trade', symbol: ['BTC/USD'] } }

/**
 * The tests count with these two settings. Silence that is owed an answer ends a connection after
 * 10 seconds, and the nth failed try in a row is followed by n seconds of waiting, so a first
 * replacement is there after 11 seconds.
 */
const setUp = () => {
  const server = createFakeServer()
  const feed = new WebSocketService(
    'wss://feed.test',
    'FRONTEND',
    { 'CF-Access-Client-Id': 'id' },
    { createSocket: server.createSocket, reconnectDelay: retry => retry * 1000, timeoutMs: 10_000 },
  )
  // Collected from before the start, so that an error of the very first connection is not missed.
  const errors: string[] = []
  feed.error$.subscribe(error => errors.push((error as Error).message))
  return { server, feed, errors }
}

// The clock has to be replaced before a feed sets its first timer, or moving it would not reach
// that timer.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

describe('WebSocketService', () => {
  it('opens one connection however often it is started', () => {
    const { server, feed } = setUp()
    feed.start()
    // The second start comes while the socket is still connecting, the third once it is open;
    // neither may open another.
    feed.start()
    server.latest.accept()
    feed.start()
    vi.advanceTimersByTime(60_000)

    expect(server.sockets).toHaveLength(1)
    expect(server.latest.headers).toEqual({ 'CF-Access-Client-Id': 'id' })
    expect(feed.isOpen).toBe(true)
  })

  it('parses a frame once for all listeners and skips what is no record', () => {
    const { server, feed, errors } = setUp()
    const parse = vi.spyOn(JSON, 'parse')
    const seen: unknown[] = []
    for (let listener = 0; listener < 3; listener++) feed.socket.subscribe(message => seen.push(message))
    feed.start()
    server.latest.accept().say({ channel: 'status' })

    expect(parse).toHaveBeenCalledTimes(1)
    expect(seen).toEqual([{ channel: 'status' }, { channel: 'status' }, { channel: 'status' }])
    // The same object, not an equal one: listeners share the parsed message, so none of them may
    // change it.
    expect(seen[0]).toBe(seen[2])

    // The first frame is no JSON at all; the other three can be parsed but hold no record. Each
    // gives one error, reaches no listener and leaves the connection open.
    for (const frame of ['<html>', 'null', '42', '"text"']) server.latest.say(frame)
    expect(seen).toHaveLength(3)
    expect(errors).toHaveLength(4)
    expect(errors[0]).toContain('JSON Parse error')
    expect(feed.isOpen).toBe(true)
  })

  it('tells of a record only what has a value, and of a list that it is empty', () => {
    const { server, feed } = setUp()
    const seen: unknown[] = []
    feed.socket.subscribe(message => seen.push(message))
    feed.start()
    server.latest.accept().say({ data: [null, { asset: 'BTC', wallets: null }], orders: null })
    // The null entry of the list and the null field inside its record are gone, while the null of
    // the outer record stays. The strict comparison matters: a field left behind as undefined
    // would pass the looser one.
    expect(seen).toStrictEqual([{ data: [{ asset: 'BTC' }], orders: null }])
  })

  it('subscribes again on every new connection, and once on each', () => {
    const { server, feed } = setUp()
    // Subscribed before the start, so the message has to wait until there is a connection.
    const subscription = feed.trades('BTC/USD').subscribe()
    feed.start()
    server.latest.accept()
    expect(server.latest.sent).toEqual([subscribeToTrades])

    server.latest.drop()
    expect(feed.isOpen).toBe(false)
    vi.advanceTimersByTime(1000)
    server.latest.accept()
    expect(server.sockets).toHaveLength(2)
    // The list belongs to the second socket alone. One entry shows that the subscription was
    // carried over without being doubled.
    expect(server.latest.sent).toEqual([subscribeToTrades])

    subscription.unsubscribe()
    expect(server.latest.sent).toEqual([subscribeToTrades, unsubscribeFromTrades])
  })

  it('asks again for what was refused, though the trades of the market before still come', () => {
    const { server, feed } = setUp()
    feed.start()
    server.latest.accept()
    feed.trades('BTC/USD').subscribe()
    // Trades of another market are no answer to this subscription, so the refusal that follows
    // still counts.
    server.latest.say({ channel: 'trade', type: 'update', data: [{ symbol: 'ETH/USD' }] })
    const refuse = () =>
      server.latest.say({ method: 'subscribe', success: false, error: 'Exceeded msg rate' })
    refuse()
    vi.advanceTimersByTime(1000)
    expect(server.latest.sent).toEqual([subscribeToTrades, subscribeToTrades])

    // A snapshot settles the subscription even when it is empty. The refusal after it brings no
    // third message within two seconds.
    server.latest.say({ channel: 'trade', type: 'snapshot', data: [] })
    refuse()
    vi.advanceTimersByTime(2000)
    expect(server.latest.sent).toHaveLength(2)
  })

  it('waits longer after each failed try, and tries at once when it is started again', () => {
    const { server, feed } = setUp()
    feed.start()
    server.latest.drop()
    vi.advanceTimersByTime(1000)
    server.latest.drop()
    // The second failure in a row costs 2000 ms, so one millisecond earlier there are still only
    // two sockets. Starting again cuts the wait short.
    vi.advanceTimersByTime(1999)
    expect(server.sockets).toHaveLength(2)
    feed.start()
    expect(server.sockets).toHaveLength(3)

    // A message received sets the count of failures back to zero. The next loss therefore waits
    // 1000 ms again, where a fourth failure in a row would wait 4000.
    server.latest.accept().say({ channel: 'status' })
    server.latest.drop()
    vi.advanceTimersByTime(1000)
    expect(server.sockets).toHaveLength(4)
  })

  it('replaces a connection that went silent, but not one that owes nothing', () => {
    const { server, feed, errors } = setUp()
    feed.start()
    server.latest.accept()
    // Nothing is subscribed yet, so a minute of silence is no sign of a dead connection.
    vi.advanceTimersByTime(60_000)
    expect(server.sockets).toHaveLength(1)

    feed.trades('BTC/USD').subscribe()
    // Each heartbeat starts the ten seconds anew, which is why thirty seconds pass without a loss.
    for (let second = 0; second < 30; second++) {
      vi.advanceTimersByTime(1000)
      server.latest.say({ channel: 'heartbeat' })
    }
    expect(server.sockets).toHaveLength(1)

    // Ten seconds until the silence is noticed and one until the next try. The last second is too
    // short for the new socket to time out as well.
    vi.advanceTimersByTime(12_000)
    expect(errors).toEqual(['Websocket connection lost: silent'])
    expect(server.sockets).toHaveLength(2)
    // 3 is the closed state of a WebSocket: the silent connection must not linger beside its
    // successor.
    expect(server.sockets[0]?.readyState).toBe(3)
  })

  it('keeps a connection that sends no heartbeats while it answers, but no market rests for ever', () => {
    const { server, feed } = setUp()
    feed.start()
    feed.trades('BTC/USD').subscribe()
    server.latest.accept().say({ method: 'subscribe', success: true })
    // The subscription has been answered, so the ten seconds no longer apply, though nothing more
    // is said.
    vi.advanceTimersByTime(29_000)
    expect(server.sockets).toHaveLength(1)

    feed.trades('ETH/USD').subscribe()
    vi.advanceTimersByTime(12_000)
    expect(server.sockets).toHaveLength(2)
    server.latest.accept().say({ method: 'subscribe', success: true })
    // An answered subscription may be quiet for long but not without end: 32 seconds bring a third
    // socket, the wait before reconnecting included.
    vi.advanceTimersByTime(32_000)
    expect(server.sockets).toHaveLength(3)
  })

  it('takes new snapshots after a frame that it could not read', () => {
    const { server, feed } = setUp()
    feed.trades('BTC/USD').subscribe()
    feed.start()
    // The frame breaks off in the middle, so what it held is lost. Only a new connection, on which
    // the subscription is sent again, brings the data back.
    server.latest.accept().say('{"channel":"tra')
    vi.advanceTimersByTime(11_000)
    server.latest.accept()
    expect(server.sockets).toHaveLength(2)
    expect(server.latest.sent).toEqual([subscribeToTrades])
  })

  it('gives up a try that neither opens nor fails', () => {
    const { server, feed } = setUp()
    feed.start()
    // The server neither accepts nor drops, so the timeout alone ends the try, and the second
    // follows a second later.
    vi.advanceTimersByTime(11_000)
    expect(server.sockets).toHaveLength(2)
  })

  it('stays closed until it is started again, also when it was about to reconnect', () => {
    const { server, feed } = setUp()
    feed.trades('BTC/USD').subscribe()
    feed.start()
    server.latest.accept().drop()
    // The drop has already set the timer for the next try; closing has to cancel it too.
    feed.close()
    vi.advanceTimersByTime(60_000)
    expect(server.sockets).toHaveLength(1)

    feed.start()
    server.latest.accept()
    // The stream outlived the closing of the feed, so it is joined to the new connection without
    // being subscribed again.
    expect(server.latest.sent).toEqual([subscribeToTrades])
    feed.close()
    expect(feed.isOpen).toBe(false)
    expect(server.latest.readyState).toBe(3)
  })

  it('does not reconnect by itself when told so', () => {
    const { server, feed } = setUp()
    // Set before the start, as the address is read when a connection is opened.
    feed.setConfig({ url: 'wss://other.test', autoReconnect: false })
    feed.start()
    server.latest.accept().drop()
    vi.advanceTimersByTime(60_000)
    expect(server.sockets.map(({ url }) => url)).toEqual(['wss://other.test'])
    // After the loss the feed counts as ended, not as waiting, so a start opens a connection right
    // away.
    feed.start()
    expect(server.sockets).toHaveLength(2)
  })
})
