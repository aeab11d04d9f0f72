/*
 * Checks checkValidOrder against a table of forms, each with the faults expected in it. A row
 * gives type, side and a few numbers; check builds the form and the limits from them, and the
 * faults are laid over the form without errors. A row therefore also claims that every field it
 * doesn't name is faultless.
 */
import { expect, it } from 'vitest'
import { checkValidOrder, type CheckedForm } from './checkValidOrder'
import { DEFAULT_FORM_ERRORS, FuturesFormErrorFlags as Flags } from './constants'

const decimal = (value?: number) => (value === undefined ? null : { value: String(value) })

type Values = [type: CheckedForm['orderType'], side: 'buy' | 'sell', prices: Record<string, number>]

/**
 * Size and total must both reach 0.01, and the market stands at 1000 unless a row says otherwise.
 * Without max there is no upper limit. Giving deviation makes the trailing stop an amount of quote
 * currency; percent, or neither, makes it a percentage.
 */
const check = ([orderType, side, { size, limit, stop, deviation, percent, market = 1000, max }]: Values) =>
  checkValidOrder(
    {
      orderType,
      side,
      size: decimal(size),
      limitPrice: decimal(limit),
      stopPrice: decimal(stop),
      trailingStopMaxDeviation: decimal(deviation ?? percent),
      trailingStopDeviationUnit: deviation === undefined ? 'percent' : 'quote_currency',
    },
    0.01,
    0.01,
    max,
    market,
  )

// Many rows sit on a boundary. A stop of 1000 equals the market and passes, while 999 and 1001
// fall on either side. At that price a deviation of 1 is still too small and 1.01 is enough, and
// 500.01 is just over half the price. A size of 2 with max 1 passes for a stop-loss, as only
// market and limit orders have a largest size.
it.each<[Values, Partial<Record<keyof typeof DEFAULT_FORM_ERRORS, Flags>>]>([
  [['limit', 'buy', {}], { size: Flags.IS_MISSING_VALUE, limit: Flags.IS_MISSING_VALUE }],
  [['limit', 'buy', { size: 0.01, limit: 1000, max: 0.01 }], {}],
  [
    ['limit', 'buy', { size: 0.009, limit: 0 }],
    { size: Flags.IS_UNDER_MIN, limit: Flags.IS_NOT_POSITIVE, total: Flags.IS_UNDER_MIN },
  ],
  [
    ['market', 'buy', { size: 2, market: 0.5, max: 1 }],
    { size: Flags.IS_OVER_MAX, total: Flags.IS_OVER_MAX },
  ],
  [['stop-loss', 'buy', { size: 2, max: 1, stop: 1000 }], {}],
  [['stop-loss', 'buy', { size: 2, stop: 999 }], { stop: Flags.IS_BELOW_PRICE }],
  [['stop-loss', 'sell', { size: 2, stop: 1001 }], { stop: Flags.IS_ABOVE_PRICE }],
  [['stop-loss', 'sell', { size: 2, stop: 0 }], { stop: Flags.IS_NOT_POSITIVE }],
  [['take-profit', 'sell', { size: 2, stop: 999 }], { stop: Flags.IS_BELOW_PRICE }],
  [['take-profit-limit', 'buy', { size: 2, stop: 1001, limit: 5 }], { stop: Flags.IS_ABOVE_PRICE }],
  [['trailing-stop', 'buy', { size: 2 }], { trailingStopDeviation: Flags.IS_MISSING_VALUE }],
  [['trailing-stop', 'buy', { size: 2, percent: 0 }], { trailingStopDeviation: Flags.IS_NOT_POSITIVE }],
  [['trailing-stop', 'buy', { size: 2, percent: 50 }], {}],
  [['trailing-stop', 'buy', { size: 2, percent: 50.01 }], { trailingStopDeviation: Flags.IS_OVER_MAX }],
  [['trailing-stop', 'buy', { size: 2, deviation: 1 }], { trailingStopDeviation: Flags.IS_UNDER_MIN }],
  [['trailing-stop', 'buy', { size: 2, deviation: 1.01 }], {}],
  [['trailing-stop', 'buy', { size: 2, deviation: 500.01 }], { trailingStopDeviation: Flags.IS_OVER_MAX }],
  // Nobody knows the price of the market.
  [['market', 'buy', { size: 2, market: 0 }], {}],
  [['stop-loss', 'sell', { size: 2, stop: 900, market: 0 }], {}],
])('finds in %j the faults %j', (values, faults) => {
  // toEqual tells 0 from null, which matters because IS_MISSING_VALUE is 0.
  expect(check(values)).toEqual({ ...DEFAULT_FORM_ERRORS, ...faults })
})
