/*
 * Works out, before a futures order is placed, how large it may be and how much margin it would
 * bind, for buying and selling alike. Both methods take a price for each side from the ticker or
 * the limit, and the signed balance of the contract from the margin report. The part of an order
 * that closes a position binds nothing: one method adds it to the size, the other takes it off.
 */
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Market } from '../market/createMarket'
import type { Contract } from '../market/createFutures'
import { ZERO, type Side } from '../trading/order'
import { MOST_LEVERAGE, type MarginReport } from './createMargin'
import { absolute, least, signed } from './positions'

const SIZE_DECIMALS = 4
const PRICE_DECIMALS = 8
/** Of the margin: the market moves while the user confirms the largest order. */
const USABLE_PART = 0.98

/** What an order would cost, and how large it may be. */
export function createQuotes(market: Market) {
  // A limit price that is missing, zero or not a number falls back to the ask for a buy and the
  // bid for a sell.
  const pricesOf = (contract: Contract, limitPrice: unknown, time: number) => {
    const { bid, ask } = market.futures.ticker(contract, time)
    return {
      buy: new NumberValue(Number(limitPrice) || ask),
      sell: new NumberValue(Number(limitPrice) || bid),
    }
  }
  const balanceIn = ({ positions }: MarginReport, contract: Contract) =>
    positions.find(position => position.contract.symbol === contract.symbol)?.balance ?? ZERO

  return {
    largestOrder(
      contract: Contract,
      report: MarginReport,
      limitPrice: unknown,
      time: number,
      leverage = MOST_LEVERAGE,
    ) {
      const prices = pricesOf(contract, limitPrice, time)
      const balance = balanceIn(report, contract)
      const sizeOf = (side: Side) => {
        // With 1000 available, leverage 10 and a price of 50,000 this opens 1000 × 9.8 / 50,000 =
        // 0.196. A short position of 0.05 raises the largest buy to 0.246 and leaves the largest
        // sell at 0.196.
        const opened = report.available.multiply(USABLE_PART * leverage).divide(prices[side], SIZE_DECIMALS)
        // What closes a position needs no margin.
        const closed = balance.multiply(signed(side, new NumberValue(1))).lt(0) ? absolute(balance) : ZERO
        return opened.add(closed).toNumber()
      }
      return {
        buyPrice: prices.buy.toNumber(),
        sellPrice: prices.sell.toNumber(),
        maxBuySize: sizeOf('buy'),
        maxSellSize: sizeOf('sell'),
      }
    },
    initialMargin(
      contract: Contract,
      report: MarginReport,
      { size, limitPrice }: { size: unknown; limitPrice: unknown },
      time: number,
      leverage = MOST_LEVERAGE,
    ) {
      const prices = pricesOf(contract, limitPrice, time)
      const balance = balanceIn(report, contract)
      const volume = new NumberValue(Number(size) || 0)
      const marginOf = (side: Side) => {
        const isClosing = balance.multiply(signed(side, volume)).lt(0)
        // Selling 0.08 against a long position of 0.05 opens only 0.03, which at 50,000 and
        // leverage 10 binds 150. Selling 0.05 or less binds 0.
        const opened = isClosing ? volume.subtract(least(volume, absolute(balance))) : volume
        return opened.multiply(prices[side]).divide(leverage, PRICE_DECIMALS).toNumber()
      }
      return { initialMarginBuy: marginOf('buy'), initialMarginSell: marginOf('sell') }
    },
  }
}
