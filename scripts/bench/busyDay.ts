/*
 * Puts a page under load by standing between it and its server. `bringBusyDay` passes the feed's
 * messages on, remembers the first record of each market and sends changed copies on a timer.
 * `bringLargeAccount` answers two kinds of requests with multiplied copies of the real results.
 * Both act only on sockets and requests opened after the call, so call them before the page loads.
 */
import type { Page } from 'playwright-core'

const TICKERS_PER_SECOND = 500
const BOOKS_PER_SECOND = 100
const BEAT_IN_MS = 20

type Message = { channel?: string; data?: { symbol: string }[] }
type Ticker = { symbol: string; last: number; bid: number; ask: number }
type Book = { symbol: string; asks: { price: number; qty: number }[]; bids: { price: number; qty: number }[] }

/**
 * Moves a price by at most 0.01 %: 50,000 ends up within 5 of where it was.
 */
const nudge = (price: number) => price * (1 + (Math.random() - 0.5) / 5000)

/** Lets the markets move as on the wildest of days: what the exchange says is said again and again, a little changed. */
export const bringBusyDay = (page: Page) =>
  page.routeWebSocket(/\/ws\/v2\/frontend/, client => {
    const tickers = new Map<string, Ticker>()
    const books = new Map<string, Book>()
    const server = client.connectToServer()
    server.onMessage(text => {
      // With a handler set, Playwright no longer forwards the server's messages by itself.
      client.send(text)
      const { channel, data } = JSON.parse(String(text)) as Message
      const known: Map<string, unknown> | undefined = { ticker: tickers, book: books }[channel ?? '']
      if (!known || !Array.isArray(data)) return
      // Only the first record of a symbol is kept. Each nudge starts from it, so prices waver
      // around that value and don't drift away.
      for (const record of data) if (!known.has(record.symbol)) known.set(record.symbol, record)
    })

    const say = (channel: string, record: object) =>
      client.send(JSON.stringify({ channel, type: 'update', data: [record] }))
    let turn = 0
    const timer = setInterval(() => {
      const all = [...tickers.values()]
      // 500 a second at a beat of 20 ms makes 10 tickers a beat, shared by all markets. `turn`
      // runs on across beats, so 30 markets each get their turn every third beat.
      for (let count = 0; all.length > 0 && count < (TICKERS_PER_SECOND * BEAT_IN_MS) / 1000; count++) {
        const ticker = all[turn++ % all.length]!
        say('ticker', { ...ticker, last: nudge(ticker.last) })
      }
      // Two rounds a beat, each for every known book: the rate holds per book, not in total.
      for (let count = 0; count < (BOOKS_PER_SECOND * BEAT_IN_MS) / 1000; count++) {
        for (const { symbol, asks, bids } of books.values()) {
          // The added 0.001 keeps a quantity above zero, since zero would mark the price as empty.
          const change = (levels: Book['asks']) =>
            levels.slice(0, 20).map(({ price, qty }) => ({ price, qty: qty * Math.random() + 0.001 }))
          say('book', { symbol, asks: change(asks), bids: change(bids) })
        }
      }
    }, BEAT_IN_MS)
    const stop = () => clearInterval(timer)
    client.onClose(stop)
    // A page that is closed doesn't close its sockets first.
    page.once('close', stop)
  })

const LEDGER_ENTRIES = 10_000
const POSITIONS = 50

type Answer = { result: Record<string, unknown>[] }

/** Gives the account a long past, and many positions. */
export async function bringLargeAccount(page: Page) {
  // All at once, in place of page after page.
  await page.route(/\/ledgers\?/, async route => {
    const { result } = (await (await route.fetch()).json()) as Answer
    // Repeats the real entries with ids of their own, one minute apart from now backwards, so
    // 10,000 of them reach back almost seven days.
    const entries = Array.from({ length: LEDGER_ENTRIES }, (_none, index) => ({
      ...result[index % result.length],
      id: `L${index}`,
      time: Math.floor(Date.now() / 1000) - index * 60,
    }))
    await route.fulfill({ json: { result: entries, errors: [], total: LEDGER_ENTRIES } })
  })
  await page.route(/\/positions\?consolidation/, async route => {
    // The path is relative, so the page's context needs a base URL.
    const markets = await page.request.get('/api/internal/markets?base_asset_class=currency')
    const { result: pairs } = (await markets.json()) as Answer
    const answer = await route.fetch()
    const { result } = (await answer.json()) as Answer
    const names = pairs.map(pair => pair['websockets_name']).slice(0, POSITIONS)
    // Each position is a copy of the account's first with another market; without a first one, it
    // holds nothing but `pair`.
    await route.fulfill({ json: { result: names.map(pair => ({ ...result[0], pair })), errors: [] } })
  })
}
