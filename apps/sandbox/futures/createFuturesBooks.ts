import { NumberValue } from '@veltra/framework/NumberValue'
import type { Contract } from '../market/createFutures'
import { remainingOf, ZERO } from '../trading/order'
import type { FuturesOrder } from './order'
import { signed, trade, type Position } from './positions'

const TAKER_FEE = 0.0005
const MAKER_FEE = 0.0002

export type FuturesFill = {
  id: string
  order: FuturesOrder
  volume: NumberValue
  price: NumberValue
  fee: NumberValue
  time: number
  isMaker: boolean
}

type EventKind = 'OrderPlaced' | 'OrderCancelled' | 'OrderRejected' | 'OrderUpdated' | 'OrderEditRejected'

/** What has become of an order, which is kept as it then was. */
export type FuturesOrderEvent = {
  id: string
  time: number
  kind: EventKind
  order: FuturesOrder
  /** After an edit, or as it should have become. */
  changed?: FuturesOrder
  reason: string
}

/** What has changed the wallet at the venue itself. */
export type LogEntry = {
  id: number
  time: number
  asset: string
  info: 'futures trade' | 'futures liquidation' | 'funding rate change' | 'conversion'
  contract?: Contract
  oldBalance: NumberValue
  newBalance: NumberValue
  profit?: NumberValue
  funding?: NumberValue
  fee?: NumberValue
  fillId?: string
}

type FillOptions = { isMaker?: boolean; info?: LogEntry['info'] }

/** What an account has traded and holds. `deposited` gives what was moved to the venue of an asset. */
export function createFuturesBooks(newId: () => string, deposited: (asset: string) => string) {
  const fills: FuturesFill[] = []
  const events: FuturesOrderEvent[] = []
  const log: LogEntry[] = []
  const positions = new Map<string, Position>()
  const gains = new Map<string, NumberValue>()
  /** What trading has brought or taken. It is settled in dollars. */
  const earned = (asset = 'USD') => gains.get(asset) ?? ZERO

  function earn(
    amount: NumberValue,
    entry: Omit<LogEntry, 'id' | 'asset' | 'oldBalance' | 'newBalance'>,
    asset = 'USD',
  ): void {
    const oldBalance = earned(asset).add(deposited(asset))
    gains.set(asset, earned(asset).add(amount))
    log.push({ ...entry, asset, id: log.length + 1, oldBalance, newBalance: oldBalance.add(amount) })
  }

  return {
    fills,
    events,
    log,
    positions,
    earn,
    earned,
    record(kind: EventKind, order: FuturesOrder, time: number, reason: string, changed?: FuturesOrder): void {
      events.push({
        id: newId(),
        time,
        kind,
        order: { ...order },
        changed: changed && { ...changed },
        reason,
      })
    },
    /** Makes of a part of an order a trade, and of the trade a position. */
    fill(
      order: FuturesOrder,
      volume: NumberValue,
      price: NumberValue,
      time: number,
      { isMaker = false, info = 'futures trade' }: FillOptions = {},
    ): void {
      const { contract, terms } = order
      // Who has lost the margin has nothing left to pay it from.
      const rate = info === 'futures liquidation' ? 0 : isMaker ? MAKER_FEE : TAKER_FEE
      const fee = volume.multiply(price).multiply(rate)
      const held = positions.get(contract.symbol)
      const { position, profit } = trade(contract, held, signed(terms.side, volume), price)
      if (position) positions.set(contract.symbol, position)
      else positions.delete(contract.symbol)
      order.executed = order.executed.add(volume)
      order.cost = order.cost.add(volume.multiply(price))
      order.fee = order.fee.add(fee)
      if (remainingOf(order, price).lte(0)) Object.assign(order, { status: 'closed', closeTime: time })
      const id = newId()
      fills.push({ id, order, volume, price, fee, time, isMaker })
      earn(profit.subtract(fee), { time, info, contract, profit, fee, fillId: id })
    },
  }
}
