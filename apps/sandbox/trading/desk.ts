import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import type { ListedAsset } from '../market/assets'
import type { Market } from '../market/createMarket'
import type { Pair } from '../market/pairs'
import { isOpen, reserveOf, ZERO, type Order } from './order'
import { isOpenPosition, marginOf, openCostOf, openNetOf, sumOf, type Position } from './positions'

/** Where one account trades: what the rules of trading look at and change. */
export type Desk = { books: Books; market: Market; orders: Order[]; positions: Position[] }

const DECIMALS = 10

/** What can be spent of an asset; open orders hold back their share. */
export function availableOf({ books, orders }: Desk, asset: string, except?: Order): NumberValue {
  const reserves = orders
    .filter(order => isOpen(order) && order !== except)
    .map(reserveOf)
    .filter(reserve => reserve.asset === asset)
  return books.balanceOf(asset).subtract(sumOf(reserves, reserve => reserve.amount))
}

/** Turns an amount into another asset at the market's price. */
export const convert = (
  { prices }: Market,
  amount: NumberInput,
  [from, to]: [ListedAsset, ListedAsset],
  time: number,
) =>
  from === to
    ? new NumberValue(amount)
    : new NumberValue(amount).multiply(prices.usd(from, time)).divide(prices.usd(to, time), DECIMALS)

/** The price at which a position could be closed now. */
const closingPrice = ({ prices }: Market, pair: Pair, side: string, time: number) => {
  const { bid, ask } = prices.best(pair, time)
  return side === 'buy' ? bid : ask
}

export const netNow = ({ market }: Desk, position: Position, time: number) =>
  openNetOf(position, closingPrice(market, position.pair, position.fill.type, time))

/** How the account stands as security for margin trading, in one asset. */
export function marginAccount(desk: Desk, asset: ListedAsset, time: number) {
  const { books, market } = desk
  const positions = desk.positions.filter(isOpenPosition)
  const sumPositions = (amountOf: (position: Position) => NumberValue) =>
    sumOf(positions, position => convert(market, amountOf(position), [position.pair.quote, asset], time))
  const collateral = sumOf(market.assets, held =>
    convert(market, books.balanceOf(held.code), [held, asset], time).multiply(held.mood.collateral),
  )
  const net = sumPositions(position => netNow(desk, position, time))
  const margin = sumPositions(marginOf)
  const equity = collateral.add(net)
  const free = equity.subtract(margin)
  return { equity, free: free.lt(0) ? ZERO : free, margin, cost: sumPositions(openCostOf), net }
}
