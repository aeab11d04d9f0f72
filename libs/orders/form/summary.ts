import { createSelector } from 'reselect'
import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import {
  feeEstimationSelector,
  tradeFeeCurrencySelector,
  tradeHasIndexSelector,
  tradeSavedBaseAndQuoteSelector,
} from './market'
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
  ],
  (form, { base, quote }, feeEstimation, feeCurrency, hasIndex): TradeDetails | undefined =>
    base && quote
      ? {
          base,
          quote,
          tradeType: form.tradeType,
          orderType: form.orderType,
          amount: toNumber(form.amount) ?? 0,
          total: toNumber(form.total) ?? 0,
          price: toNumber(form.price) ?? 0,
          price2: toNumber(form.price2),
          feeEstimation: feeEstimation.toNumber(),
          feeCurrency: feeCurrency === 'base' ? base : quote,
          leverage: form.leverage || undefined,
          expireTime: form.expirationDate ?? undefined,
          postOnly: form.postOnly,
          reduceOnly: form.reduceOnly,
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
