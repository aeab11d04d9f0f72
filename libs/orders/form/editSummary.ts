import type { TrailingUnit } from '@veltra/api/enumerations'
import { getOrderLeverageNumber } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { GetFormattedOpenOrder, OpenOrderFees } from '../openOrders/selectors'
import { spotOpenBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import { getFee } from './estimatedFee'
import { getOpenVolume } from './margin'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

/** Decimal texts. */
export interface EditedValues {
  readonly orderId: string
  readonly amount?: string | null
  readonly price?: string | null
  readonly price2?: string | null
  readonly total?: string | null
  readonly displayVolume?: string | null
  readonly trailingStopMaxDeviation?: string | null
  readonly trailingStopUnit?: TrailingUnit | null
}

/** Texts come from inputs, so they may be anything. */
const readDecimal = (text?: string | null) =>
  text && Number.isFinite(Number(text)) ? new NumberValue(text) : undefined
const toNumber = (text?: string | null) => readDecimal(text)?.toNumber()

/**
 * How much is left to trade of a changed order: a part may have been traded by now, and what reduces a position closes it at
 * most.
 */
const getSize = (
  state: RootState,
  order: NonNullable<ReturnType<typeof GetFormattedOpenOrder>>,
  whole: NumberValue,
) => {
  const traded = new NumberValue(order.volumeExecuted ?? 0)
  const left = whole.gt(traded) ? whole.subtract(traded) : whole
  const position = order.reduceOnly
    ? spotOpenBundledPositionsSelector(state)?.[order.base + order.quote]
    : undefined
  const open = position && position.type !== order.side ? getOpenVolume(position) : left
  return open.lt(left) ? { amount: open, isCut: true } : { amount: left, isCut: false }
}

/** An open order with its edited values; nothing once it isn't open any more. Keep it, as each call makes a new one. */
export const editOrderSummarySelector = (
  state: RootState,
  { orderId, ...edited }: EditedValues,
): TradeDetails | undefined => {
  const order = GetFormattedOpenOrder(state, { orderId })
  if (!order) return undefined
  const { base, quote, flags } = order
  const fees = OpenOrderFees(state, { orderId })
  const terms = {
    tradeType: order.side,
    orderType: order.type,
    postOnly: flags.postOnly,
    ioc: false,
    price: edited.price,
    price2: edited.price2,
  }
  const whole = readDecimal(edited.amount) ?? new NumberValue(0)
  const { amount, isCut } = getSize(state, order, whole)
  const total = whole.isZero()
    ? new NumberValue(0)
    : new NumberValue(readDecimal(edited.total) ?? 0).multiply(amount).divide(whole)
  const feeEstimation = getFee({ ...terms, amount, total }, flags.feeInBaseCurrency ? 'base' : 'quote', {
    ...fees,
    ticker: tickersService.getTicker(base, quote),
  })
  return {
    base,
    quote,
    tradeType: order.side,
    orderType: order.type,
    amount: amount.toNumber(),
    total: total.toNumber(),
    tradedBefore: order.volumeExecuted || undefined,
    // The price of a trailing stop is an offset with a sign, "-3%", and stands in fields of its own.
    price: (order.type !== 'trailing-stop' && toNumber(edited.price)) || 0,
    price2: toNumber(edited.price2),
    feeEstimation: feeEstimation?.toNumber() ?? null,
    feeCurrency: flags.feeInBaseCurrency ? base : quote,
    leverage: getOrderLeverageNumber(order.leverage),
    expireTime: order.expireTime,
    postOnly: flags.postOnly,
    reduceOnly: order.reduceOnly,
    effectOnPosition: isCut ? 'closes' : undefined,
    trigger: order.trigger,
    ioc: false,
    closingCondition: { orderType: null },
    displayVolume: toNumber(edited.displayVolume),
    trailingStopMaxDeviation: toNumber(edited.trailingStopMaxDeviation),
    trailingStopDeviationUnit: edited.trailingStopUnit ?? 'percent',
    closeTrailingStopDeviationUnit: 'percent',
  }
}
