import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import type { NumberRecord } from '@veltra/framework/NumberValue'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import {
  calcOffsetWithDirection,
  calculateAmount,
  calculateTotal,
  currencyOffsetFn,
  percentOffsetFn,
  type OffsetFunction,
} from '@veltra/order-form/amounts'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'

// Keeps amount, price and total of a form consistent: each function tells what a change of one does to the others.

type Change = Partial<OrderForm> | undefined
type Pair = Pick<AssetPair, 'lot_decimals' | 'pair_decimals'> | undefined

/** A total is written as finely as the finer of price and amount. */
export const getTotalDecimals = (pair: Pair) => Math.max(pair?.lot_decimals ?? 0, pair?.pair_decimals ?? 0)

/** A trailing stop trades away from the price that the market has now. Others have no offset. */
export const getTrailingOffset = (form: OrderForm, pair: Pair): OffsetFunction | undefined => {
  const { orderType, tradeType, trailingStopMaxDeviation, trailingStopDeviationUnit } = form
  if (orderType !== 'trailing-stop' || !trailingStopMaxDeviation) return undefined
  const createOffset = trailingStopDeviationUnit === 'quote_currency' ? currencyOffsetFn : percentOffsetFn
  return createOffset(calcOffsetWithDirection(tradeType, trailingStopMaxDeviation), getTotalDecimals(pair))
}

/** The price at which the order trades. */
const getReferencePrice = ({ orderType, price, price2 }: OrderForm) =>
  isTriggerWithLimitPriceOrderType(orderType) ? price2 : price

const changeTotal = (form: OrderForm, pair: Pair, amount: NumberRecord, price: NumberRecord): Change => ({
  total: calculateTotal(amount, price, getTotalDecimals(pair), getTrailingOffset(form, pair)).toRecord(),
})

const changeAmount = (form: OrderForm, pair: Pair, total: NumberRecord, price: NumberRecord): Change => ({
  amount: calculateAmount(total, price, pair, getTrailingOffset(form, pair))?.toRecord() ?? null,
})

export const followAmount = (form: OrderForm, pair: Pair, getTicker: () => Ticker | undefined): Change => {
  const { amount, orderType, tradeType } = form
  if (!amount) return { total: null }
  const price = getReferencePrice(form)
  if (price) return changeTotal(form, pair, amount, price)
  if (orderType !== 'market') return { total: null }
  const marketPrice = getTicker()?.[tradeType === 'buy' ? 'ask' : 'bid']
  return marketPrice ? changeTotal(form, pair, amount, { value: String(marketPrice) }) : undefined
}

export const followTotal = (form: OrderForm, pair: Pair): Change => {
  const price = getReferencePrice(form)
  return form.total && price ? changeAmount(form, pair, form.total, price) : undefined
}

/** What the user has entered last stays, and the other one follows the price. */
export const followPrice = (form: OrderForm, pair: Pair): Change => {
  const { orderType, price, amount, total, activeInput, followsMarket } = form
  if (!price || isTriggerWithLimitPriceOrderType(orderType)) return undefined
  // A total that the user has just emptied is not filled again by the market, between two digits.
  if (amount && (activeInput !== 'total' || (!total && !followsMarket)))
    return changeTotal(form, pair, amount, price)
  return total && Number(price.value) !== 0 ? changeAmount(form, pair, total, price) : undefined
}

export const followPrice2 = (form: OrderForm, pair: Pair): Change => {
  const { orderType, price2, amount, total, activeInput } = form
  if (!price2 || !isTriggerWithLimitPriceOrderType(orderType)) return undefined
  if (activeInput === 'amount' && amount) return changeTotal(form, pair, amount, price2)
  return activeInput === 'total' && total ? changeAmount(form, pair, total, price2) : undefined
}
