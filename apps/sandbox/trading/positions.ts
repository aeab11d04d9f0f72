import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { Fill } from '../accounts/books'
import type { Pair } from '../market/pairs'
import { ZERO, type Side } from './order'

/** What a trade on margin has opened. */
export type Position = {
  /** The trade; it learns what came of it when all is closed. */
  fill: Fill
  pair: Pair
  leverage: number
  closedVolume: NumberValue
  /** Profit or loss of the closed part, in the quote asset. */
  closedNet: NumberValue
  /** Until when interest has been paid. */
  paidUntil: number
}

const DECIMALS = 10

export const openVolumeOf = ({ fill, closedVolume }: Position) =>
  new NumberValue(fill.volume).subtract(closedVolume)

export const isOpenPosition = (position: Position) => openVolumeOf(position).gt(0)

const costOf = ({ fill }: Position, part: NumberValue) =>
  part.multiply(fill.cost).divide(fill.volume, DECIMALS)

export const openCostOf = (position: Position) => costOf(position, openVolumeOf(position))

export const marginOf = (position: Position) => openCostOf(position).divide(position.leverage, DECIMALS)

/** What closing a part at a price brings, in the quote asset. */
function netOf(position: Position, part: NumberValue, price: NumberInput): NumberValue {
  const gain = part.multiply(price).subtract(costOf(position, part))
  return position.fill.type === 'buy' ? gain : ZERO.subtract(gain)
}

export const openNetOf = (position: Position, price: NumberInput) =>
  netOf(position, openVolumeOf(position), price)

/** The open positions of a market and a side, oldest first. */
export const positionsOf = (positions: Position[], pair: Pair, side: Side) =>
  positions.filter(
    position => position.pair === pair && position.fill.type === side && isOpenPosition(position),
  )

export const sumOf = <Item>(items: Item[], amountOf: (item: Item) => NumberInput) =>
  items.reduce((sum, item) => sum.add(amountOf(item)), ZERO)

/** The price at which the position was opened. */
export const openingPrice = ({ fill }: Position) => new NumberValue(fill.cost).divide(fill.volume)

/** Closes as much as the volume covers, the oldest position first, and tells what that has brought. */
export function closePositions(
  positions: Position[],
  volume: NumberValue,
  priceOf: (position: Position) => NumberValue,
  time: number,
  feePercent = 0,
) {
  let closed = ZERO
  let cost = ZERO
  let net = ZERO
  for (const position of positions) {
    const open = openVolumeOf(position)
    const left = volume.subtract(closed)
    const part = left.lt(open) ? left : open
    if (part.lte(0)) break
    const price = priceOf(position)
    const gain = netOf(position, part, price).withDecimals(DECIMALS, true)
    closed = closed.add(part)
    cost = cost.add(costOf(position, part))
    net = net.add(gain)
    position.closedVolume = position.closedVolume.add(part)
    position.closedNet = position.closedNet.add(gain)
    const { fill } = position
    const fee = part.multiply(price).multiply(feePercent).divide(100, DECIMALS)
    fill.closingFee = fee.add(fill.closingFee ?? 0).toString()
    if (isOpenPosition(position)) continue
    fill.closeTime = time
    const received = fill.type === 'buy' ? position.closedNet : ZERO.subtract(position.closedNet)
    fill.close = {
      net: String(position.closedNet),
      cost: String(received.add(fill.cost)),
      volume: fill.volume,
    }
  }
  return { volume: closed, cost, net }
}
