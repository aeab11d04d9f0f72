import { expect, it } from 'vitest'
import { DEFAULT_FORM_ERRORS, FuturesFormErrorFlags as Flags } from '@veltra/futures/orderForm/constants'
import { getFormErrors } from './formErrors'

const UNTOUCHED = {
  flags: DEFAULT_FORM_ERRORS,
  focusedControl: null,
  orderType: 'limit',
  isTotalEnough: false,
} as const

type Change = Partial<Omit<Parameters<typeof getFormErrors>[0], 'flags'>> &
  Partial<typeof DEFAULT_FORM_ERRORS>

it.each<[state: Change, errors: string[]]>([
  [{}, []],
  [{ size: Flags.IS_MISSING_VALUE }, ['SizeMissing']],
  // Who works on the total is told of the total alone.
  [{ size: Flags.IS_MISSING_VALUE, focusedControl: 'total' }, []],
  [{ size: Flags.IS_UNDER_MIN, total: Flags.IS_UNDER_MIN }, ['SizeUnderMin']],
  [{ total: Flags.IS_UNDER_MIN, focusedControl: 'total' }, ['TotalUnderMin']],
  [{ total: Flags.IS_UNDER_MIN, focusedControl: 'total', isTotalEnough: true }, ['SizeUnderMin']],
  [{ total: Flags.IS_OVER_MAX, size: Flags.IS_OVER_MAX, focusedControl: 'total' }, ['TotalOverMax']],
  [{ orderType: 'stop-loss', size: Flags.IS_UNDER_MIN, focusedControl: 'total' }, ['SizeUnderMin']],
  [
    { limit: Flags.IS_MISSING_VALUE, size: Flags.IS_UNDER_MIN, focusedControl: 'total' },
    ['LimitStopNotPositive'],
  ],
  // One text for both prices.
  [{ limit: Flags.IS_MISSING_VALUE, stop: Flags.IS_NOT_POSITIVE }, ['LimitStopNotPositive']],
  [{ orderType: 'stop-loss', stop: Flags.IS_BELOW_PRICE }, ['StopLossHigherPrice']],
  [{ orderType: 'take-profit-limit', stop: Flags.IS_ABOVE_PRICE }, ['TakeProfitLowerPrice']],
  [
    { orderType: 'trailing-stop', size: Flags.IS_MISSING_VALUE, trailingStopDeviation: Flags.IS_OVER_MAX },
    ['SizeMissing', 'TrailingStopDeviationOverMax'],
  ],
])('for %j tells %j', (change, errors) => {
  const { focusedControl = null, orderType = 'limit', isTotalEnough = false, ...flags } = change
  const state = { ...UNTOUCHED, focusedControl, orderType, isTotalEnough }
  const found = getFormErrors({ ...state, flags: { ...DEFAULT_FORM_ERRORS, ...flags } })
  expect(found.map(({ id }) => id)).toEqual(errors.map(name => `FormValidation${name}`))
})
