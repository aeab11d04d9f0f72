/*
 * Answers a futures socket with public tickers, order books and a heartbeat, and a second feed
 * with the health of the venue. A subscription is confirmed, stored in followed and answered at
 * once; beat then goes through followed and sends each entry anew. Nothing is compared with what
 * was sent before, so a book goes out whole each time. The health feed works the other way and
 * speaks only on a change.
 */
import type { Contract } from '../market/createFutures'
import { BEATS_PER_SECOND, type Feed } from './feed'

const BOOK_DEPTH = 100
const TICKER_BEATS = 5
/**
 * Known names that get an alert here, while an unknown name gets an error.
 */
const ACCOUNT_FEEDS = ['balances', 'fills', 'notifications_auth', 'open_orders', 'open_positions']

/** Public market data of the futures venue; the account's own feeds want a session of that venue. */
export const futuresFeed: Feed = (client, exchange) => {
  const { market } = exchange
  // Keyed by feed and symbol, so subscribing twice replaces the entry instead of doubling the
  // messages.
  const followed = new Map<string, { feed: string; contract: Contract }>()
  let beats = 0
  let hasHeartbeat = false
  client.send({ event: 'info', version: 1 })

  // A contract without maturity has maturityTime 0 and carries the funding fields; one with a
  // maturity leaves them out. The relative rate times the mark price gives the absolute one:
  // 0.0001 at a mark of 50000 is 5.
  function sendTicker({ symbol, pair, maturity }: Contract) {
    const time = exchange.seconds()
    const ticker = market.futures.ticker({ symbol, pair, maturity }, time)
    client.send({
      feed: 'ticker',
      product_id: symbol,
      time: exchange.now(),
      bid: ticker.bid,
      ask: ticker.ask,
      last: ticker.last,
      markPrice: ticker.mark,
      index: ticker.index,
      change: ticker.change,
      volume: ticker.volume,
      volumeQuote: ticker.volumeQuote,
      openInterest: ticker.openInterest,
      maturityTime: (maturity ?? 0) * 1000,
      ...(maturity
        ? {}
        : {
            funding_rate: ticker.funding * ticker.mark,
            funding_rate_prediction: ticker.funding * ticker.mark,
            relative_funding_rate: ticker.funding,
            relative_funding_rate_prediction: ticker.funding,
            next_funding_rate_time: ticker.nextFunding * 1000,
          }),
    })
  }

  function sendBook({ symbol, pair }: Contract) {
    const { asks, bids } = market.orderBook(pair, exchange.seconds(), BOOK_DEPTH)
    const toPairs = (levels: typeof asks) => levels.map(({ price, amount }) => [price, amount])
    client.send({
      feed: 'book_ui_full_1_snapshot',
      product_id: symbol,
      asks: toPairs(asks),
      bids: toPairs(bids),
    })
  }

  const senders: Record<string, (contract: Contract) => void> = {
    ticker: sendTicker,
    book_ui_full_1: sendBook,
  }

  return {
    receive({ event, feed, product_ids }) {
      if (feed === 'heartbeat') {
        hasHeartbeat = event === 'subscribe'
        // The reply is the event with a d added: 'subscribe' becomes 'subscribed'.
        return client.send({ event: `${String(event)}d`, feed })
      }
      const send = senders[String(feed)]
      if (!send) {
        return ACCOUNT_FEEDS.includes(String(feed))
          ? client.send({ event: 'alert', message: 'Failed to subscribe to authenticated feed' })
          : client.send({ event: 'error', message: 'Invalid feed' })
      }
      // Anything but a list counts as no ids, which gives a confirmation with an empty list and no
      // error.
      const ids = Array.isArray(product_ids) ? product_ids.map(String) : []
      const contracts = market.futures
        .contracts(exchange.seconds())
        .filter(({ symbol }) => ids.includes(symbol))
      // An unknown id does not spoil the others: of one known and one unknown, the known one is
      // still confirmed and followed.
      if (contracts.length < ids.length) client.send({ event: 'error', message: 'Invalid product id' })
      client.send({ event: `${String(event)}d`, feed, product_ids: contracts.map(({ symbol }) => symbol) })
      for (const contract of contracts) {
        const key = `${String(feed)} ${contract.symbol}`
        if (event !== 'subscribe') followed.delete(key)
        else {
          followed.set(key, { feed: String(feed), contract })
          send(contract)
        }
      }
    },
    beat() {
      beats++
      if (hasHeartbeat && beats % BEATS_PER_SECOND === 0)
        client.send({ feed: 'heartbeat', time: exchange.now() })
      // Sent on beats 5, 10, 15 and so on, for books as well as tickers.
      if (beats % TICKER_BEATS === 0)
        for (const { feed, contract } of followed.values()) senders[feed]?.(contract)
    },
  }
}

/** Tells how the services of the futures venue are. */
export const futuresHealthFeed: Feed = (client, exchange) => {
  let told: string | undefined
  const tell = () => {
    const { system } = exchange.faults
    // On the first call told is undefined, so the state is sent on connecting; later beats are
    // silent until system changes.
    if (system === told) return
    told = system
    const health = system === 'online' ? 'operational' : system
    client.send({ data: { auth: health, chart: health, trade: health, tradeWebsocket: health } })
  }
  tell()
  return { receive: () => undefined, beat: tell }
}
