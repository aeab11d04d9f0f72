/*
 * Finds the first fault of each field in a futures order form. checkValidOrder brings the limits
 * into one shape and hands them to one small check per field; each returns a flag, or null when
 * the field is fine or doesn't apply to the order type. The checks don't see each other's results,
 * so one wrong value can mark several fields, as a size that is too small may mark the total too.
 */
import { isEqual } from 'es-toolkit/predicate'
import { isLimitOrderType, isStopLossOrderType, isTakeProfitOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import {
  DEFAULT_FORM_ERRORS,
  FuturesFormErrorFlags as Flags,
  type FuturesFormValidationFlags,
} from './constants'
import type { FuturesOrderForm } from './state'

type CheckedField = 'size' | 'side' | 'orderType' | 'limitPrice' | 'stopPrice' | 'trailingStopMaxDeviation'

/** The fields that the forms for new and for edited orders share. */
export type CheckedForm = Pick<FuturesOrderForm, CheckedField> & {
  /**
   * Null is allowed here, and checkDeviation then treats the value as a percentage.
   */
  readonly trailingStopDeviationUnit: FuturesOrderForm['trailingStopDeviationUnit'] | null
}

interface Limits {
  minSize: number
  minTotal: number
  /** Only where the exchange has told one. */
  maxSize?: number
  /** Null before the first trade, or its news: there is nothing to compare with then, and the exchange checks it again. */
  marketPrice: number | null
}

type Flag = Flags | null

const hasSizeLimit = ({ orderType }: CheckedForm) => orderType === 'market' || orderType === 'limit'

const checkSize = (form: CheckedForm, { minSize, maxSize }: Limits): Flag => {
  if (!form.size) return Flags.IS_MISSING_VALUE
  const size = new NumberValue(form.size)
  // The bounds themselves are allowed: with a minimum and a maximum of 0.01, a size of 0.01
  // passes.
  if (size.lt(minSize)) return Flags.IS_UNDER_MIN
  const isOverMax = hasSizeLimit(form) && maxSize !== undefined && size.gt(maxSize)
  return isOverMax ? Flags.IS_OVER_MAX : null
}

const checkLimit = ({ orderType, limitPrice }: CheckedForm): Flag => {
  if (!isLimitOrderType(orderType)) return null
  if (!limitPrice) return Flags.IS_MISSING_VALUE
  return new NumberValue(limitPrice).gt(0) ? null : Flags.IS_NOT_POSITIVE
}

/** A trigger that the market has passed already would go off at once. */
const checkStop = ({ orderType, stopPrice, side }: CheckedForm, { marketPrice }: Limits): Flag => {
  const isStopLoss = isStopLossOrderType(orderType)
  if (!isStopLoss && !isTakeProfitOrderType(orderType)) return null
  const stop = new NumberValue(stopPrice ?? 0)
  // True for a stop-loss that buys and a take-profit that sells, which wait for a rising price;
  // the other two pairs wait for a falling one.
  const mustBeAbove = isStopLoss === (side === 'buy')
  // An absent stop price skips the comparison and, read as 0, ends as not positive. The comparison
  // comes first, so a buying stop-loss at 0 is reported as below the price.
  if (stopPrice && marketPrice !== null) {
    if (mustBeAbove && stop.lt(marketPrice)) return Flags.IS_BELOW_PRICE
    if (!mustBeAbove && stop.gt(marketPrice)) return Flags.IS_ABOVE_PRICE
  }
  return stop.gt(0) ? null : Flags.IS_NOT_POSITIVE
}

const checkTotal = (form: CheckedForm, { minTotal, maxSize, marketPrice }: Limits): Flag => {
  // A market order has no price of its own, so the market's stands in. If that is unknown, or the
  // limit price is empty, there is no total to judge.
  const price = form.orderType === 'market' ? marketPrice : form.limitPrice
  if (!hasSizeLimit(form) || !form.size || price === null) return null
  const total = new NumberValue(form.size).multiply(price)
  if (total.lt(minTotal)) return Flags.IS_UNDER_MIN
  // The largest total is the largest size at the same price: with size 2, price 0.5 and maximum 1,
  // the total of 1 is over 0.5.
  const isOverMax = maxSize !== undefined && total.gt(new NumberValue(maxSize).multiply(price))
  return isOverMax ? Flags.IS_OVER_MAX : null
}

const LEAST_PART_OF_PRICE = 0.001
const LARGEST_PART_OF_PRICE = 0.5
const LARGEST_PERCENTAGE = 50

const checkDeviation = (form: CheckedForm, { marketPrice }: Limits): Flag => {
  if (form.orderType !== 'trailing-stop') return null
  if (!form.trailingStopMaxDeviation) return Flags.IS_MISSING_VALUE
  const deviation = new NumberValue(form.trailingStopMaxDeviation)
  if (!deviation.gt(0)) return Flags.IS_NOT_POSITIVE
  if (form.trailingStopDeviationUnit !== 'quote_currency') {
    return deviation.gt(LARGEST_PERCENTAGE) ? Flags.IS_OVER_MAX : null
  }
  // A percentage was judged without the market, but an amount needs its price. At 1000 it must be
  // more than 1 and at most 500.
  if (marketPrice === null) return null
  const price = new NumberValue(marketPrice)
  if (deviation.lte(price.multiply(LEAST_PART_OF_PRICE))) return Flags.IS_UNDER_MIN
  return deviation.gt(price.multiply(LARGEST_PART_OF_PRICE)) ? Flags.IS_OVER_MAX : null
}

/** What is wrong with each field of a form; null where nothing is. */
export const checkValidOrder = (
  form: CheckedForm,
  minSize: number,
  minTotal: number,
  maxSize: number | null | undefined,
  marketPrice: number | null | undefined,
): FuturesFormValidationFlags => {
  // A market price of 0 becomes null too and counts as unknown. The maximum uses ?? instead, so
  // that 0 stays a limit.
  const limits = { minSize, minTotal, maxSize: maxSize ?? undefined, marketPrice: marketPrice || null }
  return {
    size: checkSize(form, limits),
    total: checkTotal(form, limits),
    limit: checkLimit(form),
    stop: checkStop(form, limits),
    trailingStopDeviation: checkDeviation(form, limits),
  }
}

/**
 * Compares by content, as each check returns a new object.
 */
export const isValidValidations = (flags: FuturesFormValidationFlags) => isEqual(flags, DEFAULT_FORM_ERRORS)
