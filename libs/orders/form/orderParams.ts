/*
 * Turns the current order form into the request that places the order. `orderParamsSelector` joins
 * the form with facts about the market, the fee currency, the margin rules and the position, and
 * leaves prices, close order and trigger to small helpers. Fields that don't apply become
 * undefined, so they vanish when the request is written as JSON. What belongs to a single attempt
 * comes separately from `consentSelector`, and so stays out of the memoised request.
 */
import { createSelector } from 'reselect'
import { TimeInForce, type TrailingUnit } from '@veltra/api/enumerations'
import type { NewOrder } from '@veltra/api/operations/orderRecords'
import { isTriggerOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { tradeFeeCurrencySelector } from './fee'
import { isMarginOrderReducingPositionSelector, orderedSizeSelector } from './margin'
import { isVolumeInQuoteSelector, tradeHasIndexSelector } from './market'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
import {
  assetPairIdSelector,
  currentOrderFormSelector,
  suitabilityLimitConfirmationStatusSelector,
  trading2faSelector,
} from '@veltra/order-form/draft/selectors'

/**
 * Going through `NumberValue` gives plain decimals: "1e-7" becomes "0.0000001". A missing number
 * gives undefined, which leaves the field out.
 */
const write = (record: NumberRecord | null) => (record ? new NumberValue(record).toString() : undefined)

/** The distance of a trailing stop: "+5%". The side tells in which direction it lies. */
const writeOffset = (deviation: NumberRecord | null, unit: TrailingUnit) =>
  `+${write(deviation) ?? '0'}${unit === 'percent' ? '%' : ''}`

const getPrices = (form: OrderForm): Pick<NewOrder, 'price' | 'price2'> => {
  const { orderType, trailingStopMaxDeviation, trailingStopDeviationUnit } = form
  // Settling happens at no price of the user's, so prices left in the form must not reach the
  // request.
  if (orderType === 'settle-position') return {}
  if (orderType === 'trailing-stop') {
    // The distance takes the place of the price. A price typed earlier for another order type is
    // ignored.
    return { price: writeOffset(trailingStopMaxDeviation, trailingStopDeviationUnit) }
  }
  // The form of a market order follows the market's price, which is no condition of the order.
  return { price: orderType === 'market' ? undefined : write(form.price), price2: write(form.price2) }
}

const getCloseOrder = (form: OrderForm): NewOrder['close'] => {
  const { orderType, closeOrderType, closeTrailingStopMaxDeviation, closeTrailingStopDeviationUnit } = form
  // The form may still hold a close order from before the switch to settling, so the order type is
  // checked as well.
  if (orderType === 'settle-position' || !closeOrderType) return undefined
  if (closeOrderType === 'trailing-stop') {
    return {
      order_type: closeOrderType,
      price: writeOffset(closeTrailingStopMaxDeviation, closeTrailingStopDeviationUnit),
    }
  }
  // Without a price there is no close order at all, rather than one that is half filled in.
  const price = write(form.closePrice)
  return price ? { order_type: closeOrderType, price, price2: write(form.closePrice2) } : undefined
}

/** The exchange wants to hear explicitly that a market without an index has no signal to choose. */
const getTrigger = ({ orderType, closeOrderType, trigger }: OrderForm, hasIndex: boolean) => {
  // Null stays in the JSON, where undefined would drop out.
  if (!hasIndex) return null
  // A signal matters to the close order too: a plain limit order whose close is a stop-loss sends
  // the trigger of the form.
  const isTriggered = isTriggerOrderType(orderType) || isTriggerOrderType(closeOrderType)
  return isTriggered && orderType !== 'settle-position' && trigger ? trigger : undefined
}

/**
 * Rounds to the nearest second: 1,900,000,000,600 ms gives "1900000001", and 400 ms in place of
 * 600 gives "1900000000".
 */
const toSeconds = (date: Date) => String(Math.round(date.getTime() / 1000))

/** The request that places the order of the current form. */
export const orderParamsSelector = createSelector(
  [
    currentOrderFormSelector,
    assetPairIdSelector,
    isVolumeInQuoteSelector,
    tradeFeeCurrencySelector,
    tradeHasIndexSelector,
    isSMv2EnabledSelector,
    isMarginOrderReducingPositionSelector,
    orderedSizeSelector,
  ],
  (form, pair, isInQuote, feeCurrency, hasIndex, isSMv2Enabled, isReducing, { amount }): NewOrder => {
    // The `amount` is the ordered size, not the one in the form: selling 2 on margin against a
    // position of 1.5 sends "1.5". An order sized in the quote asset sends the total instead, and
    // "0" stands in for a missing number.
    const { tradeType, orderType, leverage, expirationDate } = form
    // Flags are true or undefined, so that one that is off isn't sent. The two fee flags and
    // `volume_in_quote` are the exception and go out as false too.
    return {
      pair,
      direction: tradeType,
      order_type: orderType,
      ...getPrices(form),
      volume: (isInQuote ? write(form.total) : amount?.toString()) ?? '0',
      volume_in_quote: isInQuote,
      leverage: leverage && !isSMv2Enabled ? `${leverage}:1` : undefined,
      margin: leverage && isSMv2Enabled ? true : undefined,
      fee_in_base: feeCurrency === 'base',
      fee_in_quote: feeCurrency === 'quote',
      post_only: form.postOnly || undefined,
      expire_time: expirationDate ? toSeconds(expirationDate) : undefined,
      close: getCloseOrder(form),
      reduce_only: isReducing || (leverage && form.reduceOnly) ? true : undefined,
      time_in_force: form.ioc ? TimeInForce.IOC : undefined,
      trigger: getTrigger(form, hasIndex),
      display_volume: orderType === 'iceberg' ? write(form.displayVolume) : undefined,
    }
  },
)

/** What comes with one try of an order. It holds the second factor: never log, store or report it. */
export const consentSelector = (state: RootState): Pick<NewOrder, 'otp' | 'order_flags'> => ({
  otp: trading2faSelector(state) ?? undefined,
  order_flags: suitabilityLimitConfirmationStatusSelector(state) === 'confirmed' ? ['src'] : undefined,
})
