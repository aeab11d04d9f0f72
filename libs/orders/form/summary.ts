import { createSelector } from 'reselect'
import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import { feeEstimationSelector, tradeFeeCurrencySelector } from './fee'
import { isVolumeInQuoteSelector, tradeHasIndexSelector, tradeSavedBaseAndQuoteSelector } from './market'
import { isMarginOrderReducingPositionSelector, orderedSizeSelector } from './margin'
import { currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

const toNumber = (record: NumberRecord | null) => (record ? new NumberValue(record).toNumber() : undefined)

/** The current form as an order; nothing while its market isn't known. */
export const orderSummarySelector = createSelector(
  [
    currentOrderFormSelector,
    tradeSavedBaseAndQuoteSelector,
    feeEstimationSelector,
    tradeFeeCurrencySelector,
    tradeHasIndexSelector,
    orderedSizeSelector,
    isMarginOrderReducingPositionSelector,
    isVolumeInQuoteSelector,
  ],
  (
    form,
    { base, quote },
    feeEstimation,
    feeCurrency,
    hasIndex,
    size,
    isReducing,
    isTotalFixed,
  ): TradeDetails | undefined =>
    base && quote
      ? {
          base,
          quote,
          tradeType: form.tradeType,
          orderType: form.orderType,
          amount: size.amount?.toNumber() ?? 0,
          total: size.total?.toNumber() ?? 0,
          isTotalFixed,
          price: size.price?.toNumber() ?? toNumber(form.price) ?? 0,
          price2: toNumber(form.price2),
          feeEstimation: feeEstimation?.toNumber() ?? null,
          feeCurrency: feeCurrency === 'base' ? base : quote,
          leverage: form.leverage || undefined,
          expireTime: form.expirationDate ?? undefined,
          postOnly: form.postOnly,
          reduceOnly: form.reduceOnly,
          effectOnPosition: size.isCut ? 'closes' : isReducing ? 'reduces' : undefined,
          trigger: hasIndex ? form.trigger : null,
          ioc: form.ioc,
          closingCondition: {
            orderType: form.closeOrderType,
            price: toNumber(form.closePrice),
            price2: toNumber(form.closePrice2),
          },
          displayVolume: toNumber(form.displayVolume),
          trailingStopMaxDeviation: toNumber(form.trailingStopMaxDeviation),
          trailingStopDeviationUnit: form.trailingStopDeviationUnit,
          closeTrailingStopMaxDeviation: toNumber(form.closeTrailingStopMaxDeviation),
          closeTrailingStopDeviationUnit: form.closeTrailingStopDeviationUnit,
        }
      : undefined,
)
