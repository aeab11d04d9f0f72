import { NumberValue } from '@veltra/framework/NumberValue'
import type { Contract } from '../market/createFutures'
import type { Market } from '../market/createMarket'
import { limitOf, remainingOf, stopPriceOf, ZERO } from '../trading/order'
import type { FuturesOrder } from './order'
import { absolute, least, negate, reducedBy, signed, type Position } from './positions'

const DECIMALS = 8
export const MOST_LEVERAGE = 50
/** Below this part of its value a position is closed by force. */
const MAINTENANCE = 0.01

export type Holdings = {
  /** What secures the positions, in US dollars. */
  cash: NumberValue
  positions: Position[]
  orders: FuturesOrder[]
  /** Of the markets with isolated margin. */
  leverages: ReadonlyMap<string, number>
}

const sum = (values: NumberValue[]) => values.reduce((total, value) => total.add(value), ZERO)

/** Whether both would trade the same way on a market. */
const isAlike = ({ contract, terms }: FuturesOrder, other: FuturesOrder) =>
  contract.symbol === other.contract.symbol && terms.side === other.terms.side && !terms.isReduceOnly

/** What the positions of an account are worth and bind at a moment. Amounts are US dollars. */
export function createMargin(market: Market) {
  const markOf = (contract: Contract, time: number) =>
    new NumberValue(market.futures.ticker(contract, time).mark)

  function describe({ contract, balance, entryPrice }: Position, { leverages }: Holdings, time: number) {
    const mark = markOf(contract, time)
    const size = absolute(balance)
    const value = size.multiply(mark)
    const leverage = leverages.get(contract.symbol)
    return {
      contract,
      balance,
      entryPrice,
      mark,
      value,
      isIsolated: leverage !== undefined,
      pnl: balance.multiply(mark.subtract(entryPrice)),
      /** An isolated position was given it, and can lose no more. What others bind moves with the market. */
      initialMargin: leverage
        ? size.multiply(entryPrice).divide(leverage, DECIMALS)
        : value.divide(MOST_LEVERAGE, DECIMALS),
      maintenanceMargin: value.multiply(MAINTENANCE),
    }
  }

  /** What an order binds: nothing for what it closes of a position after the orders before it have had their part. */
  function marginOfOrder(order: FuturesOrder, { positions, orders, leverages }: Holdings, time: number) {
    const { contract, terms } = order
    if (terms.isReduceOnly) return ZERO
    const price = limitOf(terms) ?? stopPriceOf(order) ?? markOf(contract, time)
    const held = positions.find(position => position.contract.symbol === contract.symbol)
    const openedBy = (volume: NumberValue) => volume.subtract(reducedBy(held, signed(terms.side, volume)))
    const before = sum(orders.filter(other => isAlike(other, order)).map(other => remainingOf(other, ZERO)))
    const opened = openedBy(before.add(remainingOf(order, ZERO))).subtract(openedBy(before))
    return opened.multiply(price).divide(leverages.get(contract.symbol) ?? MOST_LEVERAGE, DECIMALS)
  }

  function describeAll(holdings: Holdings, time: number) {
    const positions = holdings.positions.map(position => describe(position, holdings, time))
    const isolated = positions.filter(({ isIsolated }) => isIsolated)
    const cross = positions.filter(({ isIsolated }) => !isIsolated)
    const crossPnl = sum(cross.map(({ pnl }) => pnl))
    const crossCash = holdings.cash.subtract(sum(isolated.map(({ initialMargin }) => initialMargin)))
    const crossEquity = crossCash.add(crossPnl)
    const crossMargin = sum(cross.map(({ initialMargin }) => initialMargin))
    const crossMaintenance = sum(cross.map(({ maintenanceMargin }) => maintenanceMargin))
    const ordersMargin = sum(
      holdings.orders.map((order, index, orders) =>
        marginOfOrder(order, { ...holdings, orders: orders.slice(0, index) }, time),
      ),
    )
    const free = crossEquity.subtract(crossMargin).subtract(ordersMargin)

    type Described = (typeof positions)[number]
    /** What stands in for a position. */
    const equityOf = ({ isIsolated, initialMargin, pnl }: Described) =>
      isIsolated ? initialMargin.add(pnl) : crossEquity
    /** How much a position can still lose. */
    const roomOf = (position: Described) =>
      equityOf(position).subtract(position.isIsolated ? position.maintenanceMargin : crossMaintenance)

    return {
      cash: holdings.cash,
      /** What no isolated position has been given. */
      crossCash,
      positions: positions.map(position => {
        // What it must keep grows with the price, too.
        const lossPerDollar = position.balance.subtract(absolute(position.balance).multiply(MAINTENANCE))
        const distance = roomOf(position).divide(lossPerDollar, DECIMALS)
        const liquidation = position.mark.subtract(distance)
        const unpaid = negate(least(equityOf(position), ZERO))
        const forgiven = least(unpaid, negate(least(position.pnl, ZERO)))
        return {
          ...position,
          isLost: roomOf(position).lte(0),
          /**
           * What it is closed at by force: nobody loses more than stood in for it, however far the market has jumped,
           * and nobody gains by that.
           */
          exitPrice: position.mark.add(forgiven.divide(position.balance, DECIMALS)),
          liquidation: liquidation.gt(0) ? liquidation : ZERO,
        }
      }),
      crossPnl,
      crossEquity,
      crossMargin,
      crossMaintenance,
      ordersMargin,
      /** Below zero when more is bound than there is. */
      free,
      available: free.gt(0) ? free : ZERO,
      pnl: sum(positions.map(({ pnl }) => pnl)),
    }
  }

  return { markOf, marginOfOrder, describeAll }
}

export type MarginReport = ReturnType<ReturnType<typeof createMargin>['describeAll']>
