import { afterEach, expect, it, vi } from 'vitest'
import { followTrades } from './followTrades'
import type { Market } from './Market'

afterEach(() => void vi.unstubAllGlobals())

it('goes on after a message that nobody can read', () => {
  const sockets: { onmessage?: (event: { data: string }) => void }[] = []
  vi.stubGlobal(
    'WebSocket',
    class {
      constructor() {
        sockets.push(this)
      }
    },
  )
  const onTrades = vi.fn()
  const market = { isFutures: false, symbol: 'XBTUSD', feedSymbol: 'BTC/USD' } as Market
  followTrades(market, { spot: 'wss://feed' }, onTrades, vi.fn())
  const say = (data: string) => sockets[0]?.onmessage?.({ data })
  const trade = { symbol: 'BTC/USD', price: 5, qty: 2, timestamp: '1970-01-01T00:00:01Z' }
  for (const text of ['<html>', 'null', '{"channel":"trade","type":"update","data":[{"symbol":"BTC/USD"}]}'])
    say(text)
  say(
    JSON.stringify({ channel: 'trade', type: 'update', data: [null, { ...trade, timestamp: null }, trade] }),
  )
  expect(onTrades.mock.calls).toEqual([[[{ time: 1, price: 5, amount: 2 }]]])
})
