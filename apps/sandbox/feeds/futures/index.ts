/*
 * Serves a futures socket by opening a closure for each feed asked for and asking it for news
 * every few beats. Names found in MARKET_FEEDS are followed for each contract, and other names are
 * tried as account feeds, which need a session from the client's cookies. Both kinds lie in
 * followed and are treated alike by beat. Closures keep their own memory, so this code never
 * compares messages itself. The health feed shares only the heartbeat with it.
 */
import { BEATS_PER_SECOND, type Client, type Feed } from '../feed'
import { ACCOUNT_FEEDS } from './account'
import { MARKET_FEEDS } from './markets'

const BEATS_PER_LOOK = 5

/** Beats once a second for those who have asked for it. */
function createHeartbeat(client: Client, now: () => number) {
  let isOn = false
  let beats = 0
  return {
    set(event: unknown) {
      isOn = event === 'subscribe'
      client.send({ event: `${String(event)}d`, feed: 'heartbeat' })
    },
    beat() {
      // Beats are counted only while the heartbeat is on; switching it off holds the count, which
      // goes on from there later.
      if (isOn && ++beats % BEATS_PER_SECOND === 0) client.send({ feed: 'heartbeat', time: now() })
    },
  }
}

/** The markets of the futures venue, and the accounts of those who connect with a session. */
export const futuresFeed: Feed = (client, exchange) => {
  const followed = new Map<string, () => object[]>()
  const heartbeat = createHeartbeat(client, exchange.now)
  let beats = 0
  const sendAll = (messages: object[]) => messages.forEach(message => client.send(message))
  client.send({ event: 'info', version: 1 })

  /** Begins or ends to tell the news of a feed. */
  function follow(event: unknown, key: string, open: () => () => object[]): void {
    // Dropping the closure drops its memory as well, so a later subscription begins with a
    // snapshot again.
    if (event !== 'subscribe') return void followed.delete(key)
    const getNews = open()
    followed.set(key, getNews)
    // The first news goes out at once instead of waiting for the next look.
    sendAll(getNews())
  }

  function followAccount(event: unknown, feed: string) {
    const openFeed = ACCOUNT_FEEDS[feed]
    if (!openFeed) return client.send({ event: 'error', message: 'Invalid feed' })
    // Leaving is handled before the session is looked up, so it works even when the session is
    // gone.
    if (event !== 'subscribe') {
      client.send({ event: `${String(event)}d`, feed })
      return void followed.delete(feed)
    }
    const account = exchange.futuresSessions.find(client.cookies)
    if (!account) {
      return client.send({ event: 'alert', message: 'Failed to subscribe to authenticated feed' })
    }
    // Confirmed before follow, which sends the snapshot straight away.
    client.send({ event: 'subscribed', feed })
    // An account feed has no product, so its name alone is the key.
    follow(event, feed, () => openFeed(exchange, account))
  }

  return {
    receive({ event, feed, product_ids }) {
      if (feed === 'heartbeat') return heartbeat.set(event)
      const openFeed = MARKET_FEEDS[String(feed)]
      if (!openFeed) return followAccount(event, String(feed))
      const ids = Array.isArray(product_ids) ? product_ids.map(String) : []
      const contracts = exchange.market.futures
        .contracts(exchange.seconds())
        .filter(({ symbol }) => ids.includes(symbol))
      // Unknown ids bring an error, yet the contracts that were found are still followed.
      if (contracts.length < ids.length) client.send({ event: 'error', message: 'Invalid product id' })
      client.send({ event: `${String(event)}d`, feed, product_ids: contracts.map(({ symbol }) => symbol) })
      for (const contract of contracts) {
        // The key carries the symbol, so one contract can be left while others of the same feed go
        // on.
        follow(event, `${String(feed)} ${contract.symbol}`, () => openFeed(exchange, contract))
      }
    },
    beat() {
      heartbeat.beat()
      // The heartbeat keeps its own count, so its pace does not depend on this one.
      if (++beats % BEATS_PER_LOOK === 0) for (const getNews of followed.values()) sendAll(getNews())
    },
  }
}

/** Tells how the services of the futures venue are. */
export const futuresHealthFeed: Feed = (client, exchange) => {
  const heartbeat = createHeartbeat(client, exchange.now)
  let told: string | undefined
  const tell = () => {
    const { system, futures } = exchange.faults
    const others = system === 'online' ? 'operational' : system
    // Trouble of the whole system outweighs that of futures: under 'maintenance' trade says
    // 'maintenance' whatever futures holds. Only while the system is online does futures decide.
    const trade = system === 'online' ? futures : system
    // Both states make up the text, so a change in either one is told.
    if (told === `${others} ${trade}`) return
    told = `${others} ${trade}`
    client.send({ data: { auth: others, chart: others, trade, tradeWebsocket: others } })
  }
  tell()
  return {
    // A heartbeat is the only thing that can be asked for here; other requests get no answer.
    receive: ({ feed, event }) => (feed === 'heartbeat' ? heartbeat.set(event) : undefined),
    beat() {
      heartbeat.beat()
      tell()
    },
  }
}
