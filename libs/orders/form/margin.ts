import { createSelector } from 'reselect'
import { tradeBalancesSelector } from '@veltra/api/apiSlice/selectors'
import type { PositionRecord } from '@veltra/api/operations/tradingRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { areMarginRulesUnknownSelector } from '@veltra/margin/account/selectors'
import { spotOpenBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import { availableLeverageSelector, findHighest } from '@veltra/market-data/pairs/leverages'
import {
  amountSelector,
  assetPairIdSelector,
  leverageSelector,
  orderTypeSelector,
  totalSelector,
  tradeTypeSelector,
} from '@veltra/order-form/draft/selectors'
import { tradeSavedBaseAndQuoteSelector } from './market'

// Leverages

/** Those of the form's pair and side, the highest last. */
export const tradeAvailableLeverageSelector = createSelector(
  [
    (state: RootState) => {
      const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
      return availableLeverageSelector(state, { base, quote, tradeType: tradeTypeSelector(state) })
    },
  ],
  (leverages): readonly number[] => leverages.toSorted((one, other) => one - other),
)
export const maxLeverageOfOrderFormSelector = (state: RootState) =>
  findHighest(tradeAvailableLeverageSelector(state))

// The position of the form's pair

/** Null where there is none; undefined while nobody knows. */
type KnownPosition = PositionRecord | null | undefined

const openPositionSelector = (state: RootState): KnownPosition => {
  const positions = spotOpenBundledPositionsSelector(state)
  return positions ? (positions[assetPairIdSelector(state)] ?? null) : undefined
}

export const getOpenVolume = ({ volume, volume_closed }: PositionRecord) =>
  new NumberValue(volume).subtract(volume_closed || 0)

/** Undefined while nobody knows. */
export const canSettlePositionSelector = (state: RootState) => {
  const position = openPositionSelector(state)
  return position === undefined ? undefined : position !== null
}

/** The open position that the order makes smaller. */
export const positionAffectingMarginOrderSelector = (state: RootState): KnownPosition => {
  const position = openPositionSelector(state)
  if (!position || orderTypeSelector(state) === 'settle-position') return position
  return leverageSelector(state) && position.type !== tradeTypeSelector(state) ? position : null
}
export const isMarginOrderReducingPositionSelector = (state: RootState) =>
  !!positionAffectingMarginOrderSelector(state)

/** A position is settled at the price at which it was opened. Undefined for all other orders. */
export const settlementPriceSelector = createSelector(
  [orderTypeSelector, openPositionSelector],
  (type, position) => {
    if (type !== 'settle-position' || !position) return undefined
    const open = getOpenVolume(position)
    return open.gt(0) ? new NumberValue(position.cost_open || 0).divide(open) : undefined
  },
)

interface OrderedSize {
  readonly amount: NumberValue | null
  readonly total: NumberValue | null
  /** Where the market has no say in it. */
  readonly price?: NumberValue
  readonly isCut: boolean
}

/**
 * Amount and total as the exchange takes them: what reduces a position closes it at most, and opens no other. An order that
 * asks for more is cut.
 */
export const orderedSizeSelector = createSelector(
  [amountSelector, totalSelector, settlementPriceSelector, positionAffectingMarginOrderSelector],
  (amount, total, price, position): OrderedSize => {
    const open = position && getOpenVolume(position)
    if (!amount || !open) return { amount, total, isCut: false }
    const isCut = amount.gt(open)
    const size = isCut ? open : amount
    if (price) return { amount: size, total: price.multiply(size), price, isCut }
    return { amount: size, total: isCut && total ? total.multiply(open).divide(amount) : total, isCut }
  },
)

// The margin account, valued in the quote asset of the form's pair

const tradeBalanceSelector = (state: RootState) => {
  const { quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  return tradeBalancesSelector(state)?.[quote]
}

export const hasTradeBalanceLoadedForOrderFormSelector = (state: RootState) => !!tradeBalanceSelector(state)
/** Null until it has loaded, and where the exchange leaves it out. */
export const freeMarginOrderFormSelector = (state: RootState) => {
  const { free_margin: margin } = tradeBalanceSelector(state) ?? {}
  return margin ? Number(margin) : null
}

/**
 * Whether nobody knows yet what an order on margin does: by which rules, which position it closes, or else how much margin is
 * free for it.
 * Sent without knowing, one that is meant to close a position could open the opposite one.
 */
export const isAwaitingMarginSelector = (state: RootState) => {
  if (!leverageSelector(state)) return false
  if (areMarginRulesUnknownSelector(state)) return true
  const position = positionAffectingMarginOrderSelector(state)
  return position === undefined || (position === null && !hasTradeBalanceLoadedForOrderFormSelector(state))
}

const ZERO = new NumberValue(0)

const NO_CHANGE = { required: ZERO, released: ZERO, cost: ZERO }

/** What the order does to the margin account. What closes a position needs no margin, but sets some free. */
const marginChangeSelector = createSelector(
  [orderedSizeSelector, leverageSelector, positionAffectingMarginOrderSelector],
  ({ amount, total }, leverage, position) => {
    if (!amount || amount.isZero()) return NO_CHANGE
    if (!position)
      return leverage && total ? { ...NO_CHANGE, required: total.divide(leverage), cost: total } : NO_CHANGE
    const open = getOpenVolume(position)
    const closedShare = open.gt(0) ? amount.divide(open) : ZERO
    return {
      required: ZERO,
      released: closedShare.multiply(position.margin || 0),
      cost: leverage ? ZERO.subtract(closedShare.multiply(position.cost_open || 0)) : ZERO,
    }
  },
)

export const requiredMarginSelector = (state: RootState) => marginChangeSelector(state).required.toNumber()

/** In percent; null where nothing is on margin. */
const getLevel = (equity: string, usedMargin: NumberValue) =>
  usedMargin.gt(0)
    ? new NumberValue(equity).divide(usedMargin).multiply(100).withDecimals(2).toNumber()
    : null

const getLeverage = (equity: string, cost: NumberValue) =>
  Number(equity) > 0 && cost.gt(0) ? cost.divide(equity, 2).toNumber() : 0

export const marginLevelOrderFormSelector = (state: RootState) => {
  const balance = tradeBalanceSelector(state)
  return balance ? getLevel(balance.equity, new NumberValue(balance.margin)) : null
}
export const projectedMarginLevelSelector = (state: RootState) => {
  const balance = tradeBalanceSelector(state)
  if (!balance) return null
  const { required, released } = marginChangeSelector(state)
  return getLevel(balance.equity, required.add(balance.margin).subtract(released))
}
export const currentLeverageOrderFormSelector = (state: RootState) => {
  const balance = tradeBalanceSelector(state)
  return balance ? getLeverage(balance.equity, new NumberValue(balance.unrealized_cost)) : 0
}
export const projectedLeverageSelector = (state: RootState) => {
  const balance = tradeBalanceSelector(state)
  if (!balance) return 0
  return getLeverage(balance.equity, marginChangeSelector(state).cost.add(balance.unrealized_cost))
}
