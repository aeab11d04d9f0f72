import { createSelector } from 'reselect'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import type { FuturesFormField } from '../orderForm/constants'
import { getMinOrderSize, leverageOfMarketSelector } from '../orderForm/selectors'
import { DEFAULT_TRAILING_DEVIATION } from '../orderForm/state'
import { NO_EXTRAS, type FuturesOrderSummary } from '../orderForm/summary'
import { futuresOpenOrdersCollectionSelector } from '../slice/orders'
import type { FuturesInstrument } from '../symbols/createFuturesSymbol'
import { cleanEditOrderPayload } from './payload'
import type { FuturesEditOrderForm, ReviewedFuturesEdit } from './state'

const slice = ({ futuresEditOrder }: RootState) => futuresEditOrder

export const activeFuturesEditOrderOrderIdSelector = (state: RootState) => slice(state).activeOrderId
export const activeFuturesEditOrderEditFormSelector = (state: RootState) => slice(state).editForm
export { activeFuturesEditOrderEditFormSelector as activeFuturesEditOrderActiveFormSelector }
export const futuresEditOrderFormValidationFlagsSelector = (state: RootState) =>
  slice(state).formValidationFlags
export const futuresEditOrderFormFocusedControlSelector = (state: RootState) => slice(state).focusedControl
export const futuresEditOrderSubmitErrorSelector = (state: RootState) => slice(state).submitOrderError
export const futuresEditOrderSubmitSuccessAtSelector = (state: RootState) => slice(state).successAt
export const futuresEditOrderIsDirtySelector = (state: RootState) => slice(state).isDirty

/** The order as it stands in the market. */
export const activeFuturesEditOrderOrderSelector = (state: RootState) =>
  futuresOpenOrdersCollectionSelector(state)?.[slice(state).activeOrderId ?? '']

const createFieldSelector =
  <Field extends keyof FuturesEditOrderForm>(field: Field) =>
  (state: RootState) =>
    slice(state).editForm?.[field]

export const activeFuturesEditOrderSymbolSelector = createFieldSelector('symbol')
export const activeFuturesEditOrderInstrumentSelector = (state: RootState): FuturesInstrument | undefined =>
  mapFuturesInstrumentsSelector(state)[activeFuturesEditOrderSymbolSelector(state) ?? '']
export const activeFuturesEditOrderOrderTypeSelector = createFieldSelector('orderType')
export const activeFuturesEditOrderTradeSideSelector = createFieldSelector('side')

const createDecimalSelector = (field: 'size' | 'limitPrice' | 'stopPrice') =>
  createSelector([createFieldSelector(field)], (record): NumberValue | null =>
    record ? new NumberValue(record) : null,
  )

export const activeFuturesEditOrderLimitPriceSelector = createDecimalSelector('limitPrice')
export const activeFuturesEditOrderStopPriceSelector = createDecimalSelector('stopPrice')
export const activeFuturesEditOrderSizeSelector = createDecimalSelector('size')
export const activeFuturesEditOrderMinOrderSizeSelector = (state: RootState) =>
  getMinOrderSize(activeFuturesEditOrderInstrumentSelector(state))
export const activeFuturesEditOrderTrailingStopMaxDeviationSelector = createSelector(
  [createFieldSelector('trailingStopMaxDeviation')],
  deviation => new NumberValue(deviation ?? DEFAULT_TRAILING_DEVIATION),
)
export const activeFuturesEditOrderTrailingStopDeviationUnitSelector = (state: RootState) =>
  slice(state).editForm?.trailingStopDeviationUnit ?? 'percent'

const createFlagSelector = (field: FuturesFormField) => (state: RootState) =>
  slice(state).formValidationFlags[field] !== null
export const isActiveFuturesEditOrderSizeValidationFlaggedSelector = createFlagSelector('size')
export const isActiveFuturesEditOrderTotalValidationFlaggedSelector = createFlagSelector('total')
export const isActiveFuturesEditOrderLimitValidationFlaggedSelector = createFlagSelector('limit')
export const isActiveFuturesEditOrderStopValidationFlaggedSelector = createFlagSelector('stop')
export const isActiveFuturesEditOrderTrailingStopValidationFlaggedSelector =
  createFlagSelector('trailingStopDeviation')
export const isActiveFuturesEditOrderAnyValidationFlaggedSelector = (state: RootState) =>
  Object.values(slice(state).formValidationFlags).some(flag => flag !== null)

/** The order as it will be once the edit is accepted. */
export const activeFuturesEditOrderSummarySelector = createSelector(
  [
    activeFuturesEditOrderInstrumentSelector,
    activeFuturesEditOrderEditFormSelector,
    (state: RootState) =>
      leverageOfMarketSelector(state, { instrument: activeFuturesEditOrderSymbolSelector(state) }),
    activeFuturesEditOrderOrderSelector,
  ],
  (instrument, form, leverage, order): FuturesOrderSummary | undefined => {
    if (!instrument || !form || !order) return undefined
    const { orderType } = form
    const [base = '', quote = ''] = instrument.pair.split('/')
    const read = (record: NumberRecord | null) => new NumberValue(record ?? 0)
    const total = read(form.size).multiply(read(form.limitPrice ?? form.stopPrice))
    return {
      ...NO_EXTRAS,
      base,
      quote,
      amount: read(form.size).toNumber(),
      tradeType: form.side,
      orderType,
      reduceOnly: order.reduceOnly,
      postOnly: false,
      ioc: false,
      total: total.withDecimals(instrument.volumeInQuoteDecimals, true).toNumber(),
      price: read(isTriggerOrderType(orderType) ? form.stopPrice : form.limitPrice).toNumber(),
      price2: isTriggerWithLimitPriceOrderType(orderType) ? read(form.limitPrice).toNumber() : undefined,
      leverage,
      trigger: order.trigger,
      instrument: instrument.symbol,
      trailingStopDeviationUnit: form.trailingStopDeviationUnit ?? undefined,
      trailingStopMaxDeviation: form.trailingStopMaxDeviation
        ? read(form.trailingStopMaxDeviation).toNumber()
        : undefined,
    }
  },
)

/** The edit as the form has it now; nothing while the order or its market is not known. */
export const reviewedFuturesEditSelector = createSelector(
  [
    activeFuturesEditOrderOrderIdSelector,
    activeFuturesEditOrderEditFormSelector,
    activeFuturesEditOrderInstrumentSelector,
    activeFuturesEditOrderSummarySelector,
  ],
  (orderId, form, market, summary): ReviewedFuturesEdit | undefined =>
    orderId && form && market && summary
      ? {
          summary,
          form,
          request: cleanEditOrderPayload(orderId, form, market.quantityDecimals, market.priceDecimals),
        }
      : undefined,
)
/** As it is sent. */
export const editFuturesOrderPayloadSelector = (state: RootState) =>
  reviewedFuturesEditSelector(state)?.request
