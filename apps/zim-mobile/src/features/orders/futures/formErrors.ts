import { isStopLossOrderType, isTakeProfitOrderType } from '@veltra/app-shared/utils/orders'
import {
  FuturesFormErrorFlags as Flags,
  type FuturesFormValidationFlags,
} from '@veltra/futures/orderForm/constants'
import type { FuturesFormControl } from '@veltra/futures/orderForm/state'
import type { FuturesOrderType } from '@veltra/futures/symbols/records'

export type OrderLimit = 'minSize' | 'minTotal' | 'maxSize' | 'maxTotal' | 'marketPrice'

export interface FormError {
  /** Also the name under which it is counted. */
  id: string
  /** Below "CreateFuturesTrade.validation". */
  text: string
  /** Which limit the text tells. */
  limit?: OrderLimit
}

interface FormState {
  flags: FuturesFormValidationFlags
  focusedControl: FuturesFormControl | null
  orderType?: FuturesOrderType
  /** The smallest size costs more than the smallest total, so that is what a total has to reach. */
  isTotalEnough: boolean
}

const TOO_SMALL = 'cannotBeSmallerThan'
const TOO_LARGE = 'cannotBeGreaterThan'

const SIZE_UNDER_MIN: FormError = { id: 'FormValidationSizeUnderMin', text: TOO_SMALL, limit: 'minSize' }

const TOTAL_ERRORS: Partial<Record<Flags, FormError>> = {
  [Flags.IS_UNDER_MIN]: { id: 'FormValidationTotalUnderMin', text: TOO_SMALL, limit: 'minTotal' },
  [Flags.IS_OVER_MAX]: { id: 'FormValidationTotalOverMax', text: TOO_LARGE, limit: 'maxTotal' },
}

const SIZE_ERRORS: Partial<Record<Flags, FormError>> = {
  [Flags.IS_MISSING_VALUE]: { id: 'FormValidationSizeMissing', text: 'quantityIsRequired' },
  [Flags.IS_UNDER_MIN]: SIZE_UNDER_MIN,
  [Flags.IS_OVER_MAX]: { id: 'FormValidationSizeOverMax', text: TOO_LARGE, limit: 'maxSize' },
}

const STOP_LOSS_ERRORS: Partial<Record<Flags, FormError>> = {
  [Flags.IS_BELOW_PRICE]: {
    id: 'FormValidationStopLossHigherPrice',
    text: 'stopLossShouldBeHigherThanMarkPrice',
    limit: 'marketPrice',
  },
  [Flags.IS_ABOVE_PRICE]: {
    id: 'FormValidationStopLossLowerPrice',
    text: 'stopLossShouldBeLowerThanMarkPrice',
    limit: 'marketPrice',
  },
}

const TAKE_PROFIT_ERRORS: Partial<Record<Flags, FormError>> = {
  [Flags.IS_BELOW_PRICE]: {
    id: 'FormValidationTakeProfitHigherPrice',
    text: 'takeProfitShouldBeHigherThanMarkPrice',
    limit: 'marketPrice',
  },
  [Flags.IS_ABOVE_PRICE]: {
    id: 'FormValidationTakeProfitLowerPrice',
    text: 'takeProfitShouldBeLowerThanMarkPrice',
    limit: 'marketPrice',
  },
}

const DEVIATION_ERRORS: Partial<Record<Flags, FormError>> = {
  [Flags.IS_MISSING_VALUE]: {
    id: 'FormValidationTrailingStopDeviationMissing',
    text: 'trailingStopDeviationRequired',
  },
  [Flags.IS_NOT_POSITIVE]: {
    id: 'FormValidationTrailingStopDeviationNotPositive',
    text: 'trailingStopDeviationGreaterThanZero',
  },
  [Flags.IS_UNDER_MIN]: {
    id: 'FormValidationTrailingStopDeviationUnderMin',
    text: 'trailingStopDeviationGreaterThanZero',
  },
  [Flags.IS_OVER_MAX]: {
    id: 'FormValidationTrailingStopDeviationOverMax',
    text: 'trailingStopDeviationSmallerThan50',
  },
}

const NO_PRICE: FormError = { id: 'FormValidationLimitStopNotPositive', text: 'priceNegative' }

const isNoPrice = (flag: Flags | null) => flag === Flags.IS_MISSING_VALUE || flag === Flags.IS_NOT_POSITIVE
const lacksPrice = ({ limit, stop }: FormState['flags']) => isNoPrice(limit) || isNoPrice(stop)

/** The first flag is 0. */
const find = (errors: Partial<Record<Flags, FormError>>, flag: Flags | null) =>
  flag === null ? undefined : errors[flag]

const getAmountError = ({ flags, focusedControl, isTotalEnough }: FormState) => {
  const isAboutTotal = focusedControl === 'total'
  if (!isAboutTotal && flags.size !== null) return find(SIZE_ERRORS, flags.size)
  // Of an order with a trigger only the size is checked that its total buys, which is nothing without a price.
  const isSizeTooSmall =
    flags.total === null
      ? flags.size === Flags.IS_UNDER_MIN && !lacksPrice(flags)
      : flags.total === Flags.IS_UNDER_MIN && isTotalEnough
  return isSizeTooSmall ? SIZE_UNDER_MIN : find(TOTAL_ERRORS, flags.total)
}

const getTriggerErrors = (orderType: FuturesOrderType | undefined) => {
  if (isStopLossOrderType(orderType)) return STOP_LOSS_ERRORS
  return isTakeProfitOrderType(orderType) ? TAKE_PROFIT_ERRORS : {}
}

/** What the user has to put right, from top to bottom. */
export const getFormErrors = (state: FormState): readonly FormError[] => {
  const { flags, orderType } = state
  return [
    getAmountError(state),
    lacksPrice(flags) ? NO_PRICE : undefined,
    find(getTriggerErrors(orderType), flags.stop),
    find(DEVIATION_ERRORS, flags.trailingStopDeviation),
  ].filter(error => error !== undefined)
}
