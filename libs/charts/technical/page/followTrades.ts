import type { Trade } from './bars'
import type { Market } from './Market'
import type { PageSurroundings } from './PageRecord'

const FIRST_PAUSE = 1000
const LONGEST_PAUSE = 30_000
const PATIENCE = 15_000
const [CONNECTING, OPEN] = [0, 1]

type Message = {
  channel?: string
  type?: string
  data?: ({ symbol?: string; price?: number; qty?: number; timestamp?: string } | null)[]
  feed?: string
  product_id?: string
  price?: number
  qty?: number
  time?: number
}

/** What can't be read says nothing. */
const parse = (text: string): Message => {
  try {
    return (JSON.parse(text) as Message | null) ?? {}
  } catch {
    return {}
  }
}

const getRequest = ({ isFutures, symbol, feedSymbol }: Market) =>
  isFutures
    ? { event: 'subscribe', feed: 'trade', product_ids: [symbol] }
    : { method: 'subscribe', params: { channel: 'trade', snapshot: false, symbol: [feedSymbol] } }

/** What the exchange answers however quiet the market is. */
const getQuestion = ({ isFutures }: Market) =>
  isFutures ? { event: 'subscribe', feed: 'heartbeat' } : { method: 'ping' }

/** The new trades that a message tells of. Those of a snapshot are in the bars already. */
const readTrades = (message: Message, { isFutures, symbol, feedSymbol }: Market): Trade[] => {
  if (isFutures) {
    const { feed, product_id, price = 0, qty = 0, time = 0 } = message
    const isTrade = feed === 'trade' && product_id === symbol && price > 0
    return isTrade ? [{ time: time / 1000, price, amount: qty }] : []
  }
  if (message.channel !== 'trade' || message.type !== 'update') return []
  return (message.data ?? []).flatMap(trade => {
    const { symbol: of = feedSymbol, price = 0, qty = 0, timestamp = '' } = trade ?? {}
    const time = Date.parse(timestamp) / 1000
    return of === feedSymbol && price > 0 && time > 0 ? [{ time, price, amount: qty }] : []
  })
}

/** Follows a market's trades until it is stopped. `onReturn` tells that some may have been missed. */
export const followTrades = (
  market: Market,
  feeds: PageSurroundings['feeds'],
  onTrades: (trades: Trade[]) => void,
  onReturn: () => void,
) => {
  const url = market.isFutures ? feeds.futures : feeds.spot
  let socket: WebSocket | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  let watch: ReturnType<typeof setInterval> | undefined
  let pause = FIRST_PAUSE
  let hasMissed = false

  const stop = () => {
    clearTimeout(timer)
    clearInterval(watch)
    const last = socket
    if (!last) return
    last.onclose = last.onmessage = last.onopen = null
    // Browsers complain about a socket that is closed while it opens.
    if (last.readyState === CONNECTING) last.onopen = () => last.close()
    else last.close()
  }

  const open = () => {
    if (!url) return
    const own = new WebSocket(url)
    let isHeard = true
    socket = own
    own.onopen = () => {
      pause = FIRST_PAUSE
      own.send(JSON.stringify(getRequest(market)))
      if (hasMissed) onReturn()
      hasMissed = false
    }
    own.onmessage = ({ data }) => {
      isHeard = true
      const trades = readTrades(parse(String(data)), market)
      if (trades.length > 0) onTrades(trades)
    }
    own.onclose = () => {
      clearInterval(watch)
      hasMissed = true
      timer = setTimeout(open, pause)
      pause = Math.min(2 * pause, LONGEST_PAUSE)
    }
    // A connection can be lost without a word, and the chart would stand still.
    watch = setInterval(() => {
      if (!isHeard) {
        stop()
        hasMissed = true
        return open()
      }
      isHeard = false
      if (own.readyState === OPEN) own.send(JSON.stringify(getQuestion(market)))
    }, PATIENCE)
  }

  open()
  return {
    stop,
    /** Takes a fresh connection. */
    reset() {
      stop()
      open()
    },
  }
}
