// @vitest-environment node
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser } from '../testing/createUser'

/**
 * Covers both messages of a channel, with type and data, and replies to a request, with success or
 * error.
 */
type Message = {
  channel?: string
  type?: string
  data: Record<string, unknown>[]
  error?: string
  success?: boolean
}

let sandbox: Sandbox

// Each test gets a sandbox of its own, so the faults set in one do not reach the next.
beforeEach(async () => {
  sandbox = await createSandbox()
})
afterEach(() => sandbox.close())

async function connect(path = '/ws/v2/frontend') {
  // Only the first match is replaced, which turns http into ws and would turn https into wss.
  const socket = new WebSocket(sandbox.url.replace('http', 'ws') + path)
  const messages: Message[] = []
  // Listening starts before the wait below, so what the server says right on connecting is kept.
  socket.on('message', data => messages.push(JSON.parse(String(data))))
  // Whichever event comes first settles the promise. A refused handshake therefore rejects
  // connect, which the test of refused sockets needs.
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject))
  return {
    socket,
    messages,
    subscribe: (params: object) => socket.send(JSON.stringify({ method: 'subscribe', params })),
    // Filters afresh at each call, so it can be asked repeatedly inside waitFor while messages
    // arrive.
    of: (channel: string, type: string) => messages.filter(it => it.channel === channel && it.type === type),
  }
}

const soon = { interval: 20 }

describe('the frontend feed', () => {
  it('sends a snapshot of all tickers asked for, then one for each trade', async () => {
    const feed = await connect()
    feed.subscribe({
      channel: 'ticker',
      snapshot: true,
      symbol: ['BTC/USD', 'ETH/USD'],
      event_trigger: 'trades',
    })
    // Waits for a second update, as a single one would not show that the stream goes on.
    await vi.waitFor(() => expect(feed.of('ticker', 'update').length).toBeGreaterThan(1), soon)
    // Both tickers come in one snapshot message, in the order they were asked for.
    expect(feed.of('ticker', 'snapshot')[0]?.data.map(ticker => ticker.symbol)).toEqual([
      'BTC/USD',
      'ETH/USD',
    ])
  })

  it('keeps an order book in order that is built from its updates', async () => {
    const feed = await connect()
    feed.subscribe({ channel: 'book', snapshot: true, symbol: ['BTC/USD'], depth: 50, grouping: 1 })
    await vi.waitFor(() => expect(feed.of('book', 'update').length).toBeGreaterThan(2), soon)
    const sides = { asks: new Map<number, number>(), bids: new Map<number, number>() }
    // Snapshot and updates go through the same steps in the order they arrived, since a snapshot
    // is only a change to an empty book.
    for (const book of feed.messages.filter(it => it.channel === 'book').flatMap(it => it.data)) {
      for (const side of ['asks', 'bids'] as const) {
        for (const { price, qty } of book[side] as { price: number; qty: number }[]) {
          // Quantity 0 takes the price out; any other replaces what stood there.
          if (qty === 0) sides[side].delete(price)
          else sides[side].set(price, qty)
        }
      }
    }
    // Still exactly 50 a side after the updates, so a level pushed out of the depth must have been
    // told as removed.
    expect([sides.asks.size, sides.bids.size]).toEqual([50, 50])
    // The best bid has to stay below the best ask; a stale level left behind would cross them.
    expect(Math.max(...sides.bids.keys())).toBeLessThan(Math.min(...sides.asks.keys()))
  })

  it('refuses what it does not have, and that alone', async () => {
    const feed = await connect()
    // One unknown pair beside a known one: the first is refused and the second still gets its
    // snapshot.
    feed.subscribe({ channel: 'ticker', symbol: ['BTC/NOPE', 'BTC/USD'] })
    // Broken JSON between two good requests, to show that the socket goes on working after it.
    feed.socket.send('{')
    feed.subscribe({ channel: 'instrument' })
    // The last request marks the point at which the earlier ones have been dealt with.
    await vi.waitFor(() => expect(feed.of('instrument', 'snapshot')).toHaveLength(1), soon)
    expect(feed.of('ticker', 'snapshot')[0]?.data).toMatchObject([{ symbol: 'BTC/USD' }])
    // Messages without an error vanish in flatMap, and the exact list shows that nothing else was
    // refused.
    expect(feed.messages.flatMap(it => it.error ?? [])).toEqual([
      'Currency pair not supported BTC/NOPE',
      'Malformed request',
    ])
  })

  it('tells everybody when the exchange goes into maintenance', async () => {
    const feed = await connect()
    sandbox.setFaults({ system: 'maintenance' })
    // Nothing was subscribed to here; status reaches each socket unasked.
    const systems = () => feed.of('status', 'update').map(({ data }) => data[0]?.system)
    // The first 'online' is the state told on connecting, the second entry is the change.
    await vi.waitFor(() => expect(systems()).toEqual(['online', 'maintenance']), soon)
  })
})

describe('faults', () => {
  it('leave the sockets open while the exchange is silent, and answer afterwards', async () => {
    const feed = await connect()
    // Waits for the first message, so that the count taken below starts from a socket that has
    // already been heard.
    await vi.waitFor(() => expect(feed.messages).not.toHaveLength(0), soon)
    sandbox.setFaults({ silent: true })
    const heard = feed.messages.length
    feed.subscribe({ channel: 'instrument' })
    // Silence cannot be waited for as an event, so the test lets a fixed 300 milliseconds pass.
    await new Promise(resolve => setTimeout(resolve, 300))
    expect([feed.messages.length, feed.socket.readyState]).toEqual([heard, WebSocket.OPEN])
    sandbox.setFaults({ silent: false })
    // The request made during the silence is answered now without being sent again.
    await vi.waitFor(() => expect(feed.of('instrument', 'snapshot')).toHaveLength(1), soon)
  })

  it('drop the sockets and refuse new ones', async () => {
    const { socket } = await connect()
    // The first fault closes sockets that are open, the second turns away those that try to
    // connect.
    sandbox.setFaults({ dropSockets: true, refuseSockets: true })
    await vi.waitFor(() => expect(socket.readyState).toBe(WebSocket.CLOSED), soon)
    // The handshake fails with HTTP status 503, which the client library puts into its error text.
    await expect(connect()).rejects.toThrow('503')
  })
})

describe('the private feed', () => {
  it('tells what becomes of an order, and how the balances follow', async () => {
    const maya = await createUser(sandbox, 'maya')
    const { token } = (await maya.get('/session/trade-websocket')).result
    const feed = await connect('/ws/v2/private')
    feed.subscribe({ channel: 'executions', snapshot: true, token })
    feed.subscribe({ channel: 'balances', snapshot: true, token })
    // The order is placed only after this snapshot, so its effect on the balances comes as
    // updates.
    await vi.waitFor(() => expect(feed.of('balances', 'snapshot')).toHaveLength(1), soon)
    // The request writes the pair as 'XBTUSD', while the feed names it 'BTC/USD'.
    const order = { pair: 'XBTUSD', direction: 'buy', order_type: 'market', volume: '0.001' }
    const { result } = await maya.ask('POST', '/orders', { ...order, fee_in_quote: true }, 'trade')
    const news = (channel: string) => feed.of(channel, 'update').flatMap(({ data }) => data)
    await vi.waitFor(() => expect(news('balances')).not.toHaveLength(0), soon)
    // The lengths must match as well, so the order passes through exactly these two states.
    expect(news('executions')).toMatchObject([
      { order_id: result.transaction_id, order_status: 'pending_new', symbol: 'BTC/USD' },
      { order_id: result.transaction_id, order_status: 'filled', cum_qty: 0.001 },
    ])
    // The account request knows the asset as XBT, the feed as BTC; both must give the same
    // balance.
    const { balance } = (await maya.get('/account/balance')).result.find(
      ({ asset }: { asset: string }) => asset === 'XBT',
    )
    // Looks for one record among several, because each ledger entry is told for the spot and for
    // the earning wallet.
    expect(news('balances')).toContainEqual(
      expect.objectContaining({ asset: 'BTC', wallet_type: 'spot', balance: Number(balance) }),
    )
  })

  it('opens an account’s balances only for the token of a session', async () => {
    const feed = await connect('/ws/v2/private')
    feed.subscribe({ channel: 'balances', snapshot: true, token: 'guessed' })
    await vi.waitFor(() => expect(feed.messages.at(-1)?.error).toBe('ESession:Invalid session'), soon)
    // No balances were sent, neither before the refusal nor with it.
    expect(feed.of('balances', 'snapshot')).toEqual([])
  })

  it('tells a device that is disconnected at once, and nothing more', async () => {
    // Two sessions of the same user: the feed uses the phone's token, and the browser does the
    // disconnecting.
    const [phone, browser] = [await createUser(sandbox, 'maya'), await createUser(sandbox, 'maya')]
    const { token } = (await phone.get('/session/trade-websocket')).result
    const feed = await connect('/ws/v2/private')
    feed.subscribe({ channel: 'balances', snapshot: true, token })
    await vi.waitFor(() => expect(feed.of('balances', 'snapshot')).toHaveLength(1), soon)
    // Leaving out the current device spares the browser's session and ends the phone's.
    expect((await browser.ask('DELETE', '/devices?include_current=false')).status).toBe(200)
    // The client sends nothing more, so the refusal comes from the feed noticing by itself that
    // the session is over.
    await vi.waitFor(() => expect(feed.messages.at(-1)?.error).toBe('ESession:Invalid session'), soon)
  })
})

it('keeps telling what a user’s portfolio is worth', async () => {
  const maya = await createUser(sandbox, 'maya')
  const { token } = (await maya.get('/session/trade-websocket')).result
  const feed = await connect()
  feed.subscribe({ channel: 'portfolio_summary', snapshot: true, token })
  await vi.waitFor(() => expect(feed.of('portfolio_summary', 'snapshot')).toHaveLength(1), soon)
  const [summary] = feed.of('portfolio_summary', 'snapshot')[0]?.data ?? []
  // A lower bound holds while prices move. A missing value would become NaN and fail the
  // comparison too.
  expect(Number(summary?.portfolio_value)).toBeGreaterThan(1000)
})
