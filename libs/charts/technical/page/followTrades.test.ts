/*
 * Checks that followTrades survives unreadable messages and lost connections, without a network.
 * Each test swaps the global WebSocket for a fake that keeps what is sent, and plays the server by
 * calling the handlers followTrades has set on it. Where pauses and checks matter, fake timers
 * move the clock.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { followTrades } from './followTrades'
import type { Market } from './Market'

const market = { isFutures: false, symbol: 'XBTUSD', feedSymbol: 'BTC/USD' } as Market

interface FakeSocket {
  onopen?: () => void
  onclose?: () => void
  onmessage?: (event: { data: string }) => void
  sent: string[]
}

/** Each opens only when a test has it do so. */
const stubSockets = () => {
  const sockets: FakeSocket[] = []
  vi.stubGlobal(
    'WebSocket',
    class implements FakeSocket {
      sent: string[] = []
      /**
       * Counts as open from the start, so the regular question is sent whenever it is due.
       */
      readyState = 1
      constructor() {
        sockets.push(this)
      }
      send(text: string) {
        this.sent.push(text)
      }
      /**
       * Calls no onclose: a test that wants a lost connection does so itself.
       */
      close() {}
    },
  )
  return sockets
}

afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

it('goes on after a message that nobody can read', () => {
  const sockets = stubSockets()
  const onTrades = vi.fn()
  const { stop } = followTrades(market, { spot: 'wss://feed' }, onTrades, vi.fn())
  const say = (data: string) => sockets[0]?.onmessage?.({ data })
  const trade = { symbol: 'BTC/USD', price: 5, qty: 2, timestamp: '1970-01-01T00:00:01Z' }
  for (const text of ['<html>', 'null', '{"channel":"trade","type":"update","data":[{"symbol":"BTC/USD"}]}'])
    say(text)
  // Only the last entry counts: null has no price, and a null timestamp gives no valid time. One
  // second past the epoch becomes time 1.
  say(
    JSON.stringify({ channel: 'trade', type: 'update', data: [null, { ...trade, timestamp: null }, trade] }),
  )
  expect(onTrades.mock.calls).toEqual([[[{ time: 1, price: 5, amount: 2 }]]])
  stop()
})

it('takes a new connection once the last one answers no more, and keeps one that does in a quiet market', () => {
  vi.useFakeTimers()
  const sockets = stubSockets()
  const onReturn = vi.fn()
  const { stop } = followTrades(market, { spot: 'wss://feed' }, vi.fn(), onReturn)
  sockets[0]?.onopen?.()
  for (let time = 0; time < 10; time++) {
    vi.advanceTimersByTime(15_000)
    expect(sockets[0]?.sent.at(-1)).toBe('{"method":"ping"}')
    sockets[0]?.onmessage?.({ data: '{"method":"pong"}' })
  }
  expect(sockets).toHaveLength(1)

  // The check after 15 seconds still finds the last pong and asks again; the one after 30 has
  // heard nothing and connects anew.
  vi.advanceTimersByTime(30_000)
  expect(sockets).toHaveLength(2)
  sockets[1]?.onopen?.()
  expect(onReturn).toHaveBeenCalledTimes(1)
  stop()
  vi.advanceTimersByTime(60_000)
  expect(sockets).toHaveLength(2)
})

it('tells of missed trades also when the first connection has failed, or a fresh one was asked for without a network', () => {
  vi.useFakeTimers()
  const sockets = stubSockets()
  const onReturn = vi.fn()
  const { stop, reset } = followTrades(market, { spot: 'wss://feed' }, vi.fn(), onReturn)
  const fail = () => {
    // Five seconds outlast the first pause of one second, yet end before the new socket's first
    // check at 15.
    sockets.at(-1)?.onclose?.()
    vi.advanceTimersByTime(5000)
  }
  fail()
  sockets.at(-1)?.onopen?.()
  expect(onReturn).toHaveBeenCalledTimes(1)

  reset()
  sockets.at(-1)?.onopen?.()
  expect(onReturn).toHaveBeenCalledTimes(1)
  // The socket opened after this failure never gets its onopen, so the missed trades must still be
  // remembered after the reset.
  fail()
  reset()
  sockets.at(-1)?.onopen?.()
  expect(onReturn).toHaveBeenCalledTimes(2)
  stop()
})
