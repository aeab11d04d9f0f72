import type { Trade } from './bars'
import type { Market } from './Market'
import type { PageSurroundings } from './PageRecord'

const FIRST_PAUSE = 1000
const LONGEST_PAUSE = 30_000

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
  let pause = FIRST_PAUSE
  let isFirst = true

  const open = () => {
    if (!url) return
    const own = new WebSocket(url)
    socket = own
    own.onopen = () => {
      pause = FIRST_PAUSE
      own.send(JSON.stringify(getRequest(market)))
      if (!isFirst) onReturn()
      isFirst = false
    }
    own.onmessage = ({ data }) => {
      const trades = readTrades(parse(String(data)), market)
      if (trades.length > 0) onTrades(trades)
    }
    own.onclose = () => {
      timer = setTimeout(open, pause)
      pause = Math.min(2 * pause, LONGEST_PAUSE)
    }
  }

  const stop = () => {
    clearTimeout(timer)
    if (socket) socket.onclose = socket.onmessage = socket.onopen = null
    socket?.close()
  }

  open()
  return {
    stop,
    /** Takes a fresh connection. */
    reset() {
      stop()
      isFirst = true
      open()
    },
  }
}
