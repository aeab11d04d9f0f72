import type { Account } from '../accounts/demoAccounts'
import type { Market } from '../market/createMarket'

const DAY = 86_400
const FEE = 0.0005
/** What a position binds, as a part of its value: at first, and before it is closed by force. */
const INITIAL_MARGIN = 0.02
const MAINTENANCE_MARGIN = 0.01

export type FuturesOrder = {
  id: string
  symbol: string
  isBuy: boolean
  size: number
  price: number
  time: number
}

export type FuturesFill = FuturesOrder & { orderId: string; fee: number }

/** What has become of an order, as the venue's history tells it. */
export type FuturesOrderEvent = {
  id: string
  time: number
  kind: 'OrderPlaced' | 'OrderCancelled'
  order: FuturesOrder
}

export type FuturesPosition = { symbol: string; balance: number; entryPrice: number }

const round = (value: number) => Number(value.toFixed(8))

export type FuturesDesk = ReturnType<typeof createFuturesDesk>

/** One account at the futures venue. Its orders wait for their price, and its positions follow the market. */
export function createFuturesDesk({ id, futures }: Account, market: Market, opened: number) {
  const orders: FuturesOrder[] = []
  const fills: FuturesFill[] = []
  const events: FuturesOrderEvent[] = []
  const leverages = new Map<string, number>()
  const pnlCurrencies = new Map<string, string>()
  let count = 0
  const newId = () => `${id.slice(2, 7).toLowerCase()}-${String(++count).padStart(6, '0')}`

  function markOf(symbol: string, time: number): number {
    const contract = market.futures.contracts(time).find(it => it.symbol === symbol)
    return contract ? market.prices.round(contract.pair, market.futures.mark(contract, time)) : 0
  }

  function record(order: FuturesOrder, kind: FuturesOrderEvent['kind'], time: number): void {
    events.push({ id: newId(), time, kind, order })
  }

  function place(order: Omit<FuturesOrder, 'id'>): FuturesOrder {
    const placed = { ...order, id: newId() }
    orders.push(placed)
    record(placed, 'OrderPlaced', order.time)
    return placed
  }

  const drop = (order: FuturesOrder) => orders.splice(orders.indexOf(order), 1)

  function fill(order: FuturesOrder, time: number): void {
    drop(order)
    const fee = round(order.size * order.price * FEE)
    fills.push({ ...order, id: newId(), orderId: order.id, time, fee })
  }

  for (const { daysAgo, symbol, isBuy, size } of futures?.trades ?? []) {
    const time = opened - daysAgo * DAY
    fill(place({ symbol, isBuy, size, price: markOf(symbol, time), time }), time)
  }
  for (const { symbol, isBuy, size, distance } of futures?.orders ?? []) {
    const price = Number((markOf(symbol, opened) * (1 + distance)).toPrecision(3))
    place({ symbol, isBuy, size, price, time: opened - DAY })
  }

  /** What the fills come to: the open positions, and what the closed parts have brought. */
  function settle() {
    const positions = new Map<string, FuturesPosition>()
    let realized = 0
    for (const { symbol, isBuy, size, price, fee } of fills) {
      const held = positions.get(symbol) ?? { symbol, balance: 0, entryPrice: price }
      const change = isBuy ? size : -size
      const balance = round(held.balance + change)
      const closed = held.balance * change < 0 ? Math.min(Math.abs(held.balance), size) : 0
      realized += closed * (price - held.entryPrice) * Math.sign(held.balance) - fee
      const isGrown = closed === 0
      const isTurned = balance * held.balance < 0
      const entryPrice = isGrown
        ? (held.balance * held.entryPrice + change * price) / balance
        : isTurned
          ? price
          : held.entryPrice
      positions.set(symbol, { symbol, balance, entryPrice: round(entryPrice) })
    }
    return { positions: Array.from(positions.values()).filter(({ balance }) => balance !== 0), realized }
  }

  return {
    orders,
    fills,
    events,
    leverages,
    pnlCurrencies,
    markOf,
    realized: () => settle().realized,
    /** The open positions with what they are worth at a time. */
    positions: (time: number) =>
      settle().positions.map(position => {
        const mark = markOf(position.symbol, time)
        const value = Math.abs(position.balance) * mark
        const leverage = leverages.get(position.symbol)
        return {
          ...position,
          mark,
          pnl: round(position.balance * (mark - position.entryPrice)),
          initialMargin: round(leverage ? value / leverage : value * INITIAL_MARGIN),
          maintenanceMargin: round(value * MAINTENANCE_MARGIN),
        }
      }),
    /** Without an id it cancels all; gives those that there were. */
    cancel(time: number, orderId?: unknown): FuturesOrder[] {
      const cancelled = orders.filter(order => orderId === undefined || order.id === orderId)
      for (const order of cancelled) {
        drop(order)
        record(order, 'OrderCancelled', time)
      }
      return cancelled
    },
    advance(now: number): void {
      const isReached = ({ symbol, isBuy, price }: FuturesOrder) =>
        isBuy ? markOf(symbol, now) <= price : markOf(symbol, now) >= price
      for (const order of orders.filter(isReached)) fill(order, now)
    },
  }
}
