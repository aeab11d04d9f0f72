import { createSelector } from 'reselect'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { loadingActionSelector } from '@veltra/framework/loading'
import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import type { FuturesInstrument } from '../symbols/createFuturesSymbol'
import { updateLeveragePreference } from './actions'
import { DEFAULT_PNL_CURRENCY, type FuturesFormField } from './constants'
import { DEFAULT_TRAILING_DEVIATION, readFuturesForm, type FuturesOrderForm } from './state'
import { NO_EXTRAS, type FuturesOrderSummary } from './summary'

const slice = ({ futuresCreateOrder }: RootState) => futuresCreateOrder

// The active form.

export const futuresCreateOrderActiveInstrumentSelector = (state: RootState) => slice(state).activeInstrument
export const activeFuturesInstrumentSelector = (state: RootState): FuturesInstrument | undefined =>
  mapFuturesInstrumentsSelector(state)[slice(state).activeInstrument ?? '']
export const activeFuturesCreateOrderFormSelector = (state: RootState): FuturesOrderForm | undefined =>
  readFuturesForm(slice(state), slice(state).activeInstrument ?? '')
/** Whether the order of the form closes a position, and stands in front of the market's draft. */
export const isActiveFuturesFormClosingSelector = (state: RootState) =>
  slice(state).closingForm?.instrument === slice(state).activeInstrument
export const futuresCreateOrderIsOpenSelector = (state: RootState) => slice(state).isOpen

const createFieldSelector =
  <Field extends keyof FuturesOrderForm>(field: Field) =>
  (state: RootState) =>
    activeFuturesCreateOrderFormSelector(state)?.[field]

const createDecimalSelector = (field: 'size' | 'limitPrice' | 'stopPrice') =>
  createSelector([createFieldSelector(field)], (record): NumberValue | null =>
    record ? new NumberValue(record) : null,
  )

export const activeFuturesCreateOrderOrderTypeSelector = createFieldSelector('orderType')
export const activeFuturesCreateOrderTradeSideSelector = createFieldSelector('side')
export const activeFuturesCreateOrderSizeSelector = createDecimalSelector('size')
export const activeFuturesCreateOrderLimitPriceSelector = createDecimalSelector('limitPrice')
export const activeFuturesCreateOrderStopPriceSelector = createDecimalSelector('stopPrice')
export const activeFuturesCreateOrderTrailingStopMaxDeviationSelector = createSelector(
  [createFieldSelector('trailingStopMaxDeviation')],
  deviation => new NumberValue(deviation ?? DEFAULT_TRAILING_DEVIATION),
)
export const activeFuturesCreateOrderTrailingStopDeviationUnitSelector = (state: RootState) =>
  activeFuturesCreateOrderFormSelector(state)?.trailingStopDeviationUnit ?? 'percent'
export const activeFuturesCreateOrderTriggerSignalSelector = createFieldSelector('triggerSignal')
export const activeFuturesCreateOrderIOCSelector = createFieldSelector('ioc')
export const activeFuturesCreateOrderPostOnlySelector = createFieldSelector('postOnly')
export const activeFuturesCreateOrderReduceOnlySelector = createFieldSelector('reduceOnly')
export const isActiveFuturesSizeSetSelector = (state: RootState) =>
  !!activeFuturesCreateOrderFormSelector(state)?.size
export const isActiveFuturesLimitOrderSet = (state: RootState) =>
  !!activeFuturesCreateOrderFormSelector(state)?.limitPrice

// Its limits.

/** The smallest size of a market: 0.01 for 2 decimals, 10 for -1. */
export const getMinOrderSize = (instrument?: FuturesInstrument) =>
  instrument ? Number(`1e${-instrument.quantityDecimals}`) : 0

export const activeFuturesCreateOrderMinOrderSizeSelector = (state: RootState) =>
  getMinOrderSize(activeFuturesInstrumentSelector(state))
export const activeFuturesCreateOrderMaxOrderSelector = (state: RootState) => slice(state).maxOrder
export const activeFuturesCreateOrderMaxOrderSizeSelector = (state: RootState) => {
  const isSell = activeFuturesCreateOrderTradeSideSelector(state) === 'sell'
  return slice(state).maxOrder?.[isSell ? 'maxSellSize' : 'maxBuySize']
}
export const activeFuturesCreateOrderRequiredMarginSelector = (state: RootState) =>
  slice(state).requiredMargin?.[activeFuturesCreateOrderTradeSideSelector(state) ?? 'buy']

// Preferences of markets.

interface OfInstrument {
  instrument?: string
}

export const getLeveragePreferenceByInstrument = (state: RootState, { instrument }: OfInstrument) =>
  slice(state).leveragePreferences.find(({ symbol }) => symbol === instrument)?.maxLeverage
/** Before that nobody can say with which margin a market trades. */
export const areLeveragePreferencesKnownSelector = (state: RootState) =>
  slice(state).leveragePreferencesFetchedAt !== undefined
/** With how much leverage a market trades: the highest, where the user has chosen none. Nothing until that is known. */
export const leverageOfMarketSelector = (state: RootState, { instrument }: OfInstrument) => {
  if (!areLeveragePreferencesKnownSelector(state)) return undefined
  const market = mapFuturesInstrumentsSelector(state)[instrument ?? ''] as FuturesInstrument | undefined
  return getLeveragePreferenceByInstrument(state, { instrument }) ?? market?.maxLeverage ?? undefined
}
export const hasLeveragePreferenceByInstrument = (state: RootState, parameters: OfInstrument) =>
  getLeveragePreferenceByInstrument(state, parameters) !== undefined
export const activeFuturesCreateOrderLeverageSelector = (state: RootState) =>
  getLeveragePreferenceByInstrument(state, { instrument: slice(state).activeInstrument })
export const activeFuturesCreateOrderIsLeveragePreferenceSet = (state: RootState) =>
  activeFuturesCreateOrderLeverageSelector(state) !== undefined
/** Whether the leverage of the form's market is being changed; that of another one is none of its business. */
export const isActiveFuturesLeverageChangingSelector = (state: RootState) =>
  loadingActionSelector(state, updateLeveragePreference.type) &&
  slice(state).leverageChangeOf === slice(state).activeInstrument
export const getPnlPreferenceByInstrument = (state: RootState, { instrument }: OfInstrument) =>
  slice(state).pnlPreferences.find(({ symbol }) => symbol === instrument)?.pnlCurrency ?? DEFAULT_PNL_CURRENCY

export const futuresCreateOrderLeveragePreferencesSelector = (state: RootState) =>
  slice(state).leveragePreferences
export const futuresCreateOrderLeveragePreferencesFetchedAtSelector = (state: RootState) =>
  slice(state).leveragePreferencesFetchedAt
export const futuresCreateOrderLeveragePreferencesErrorSelector = (state: RootState) =>
  slice(state).leveragePreferencesError
export const futuresCreateOrderPnlPreferencesSelector = (state: RootState) => slice(state).pnlPreferences
export const futuresCreateOrderPnlPreferencesFetchedAtSelector = (state: RootState) =>
  slice(state).pnlPreferencesFetchedAt
export const futuresCreateOrderPnlPreferencesErrorSelector = (state: RootState) =>
  slice(state).pnlPreferencesError

// What is wrong with it.

export const futuresCreateOrderFormValidationFlagsSelector = (state: RootState) =>
  slice(state).formValidationFlags
const createFlagSelector = (field: FuturesFormField) => (state: RootState) =>
  slice(state).formValidationFlags[field] !== null
export const isActiveFuturesCreateOrderSizeValidationFlaggedSelector = createFlagSelector('size')
export const isActiveFuturesCreateOrderTotalValidationFlaggedSelector = createFlagSelector('total')
export const isActiveFuturesCreateOrderLimitValidationFlaggedSelector = createFlagSelector('limit')
export const isActiveFuturesCreateOrderStopValidationFlaggedSelector = createFlagSelector('stop')
export const isActiveFuturesCreateOrderTrailingStopValidationFlaggedSelector =
  createFlagSelector('trailingStopDeviation')
export const isActiveFuturesCreateOrderAnyValidationFlaggedSelector = (state: RootState) =>
  Object.values(slice(state).formValidationFlags).some(flag => flag !== null)
export const futuresCreateOrderFormFocusedControlSelector = (state: RootState) => slice(state).focusedControl
export const futuresCreateOrderCreatedOrderIdSelector = (state: RootState) => slice(state).createdOrderId
export const futuresCreateOrderErrorSelector = (state: RootState) => slice(state).submitOrderError

const toNumber = (record?: NumberRecord | null) => (record ? new NumberValue(record).toNumber() : undefined)

/** The order that the active form describes. */
export const activeFuturesOrderSummarySelector = createSelector(
  [
    activeFuturesInstrumentSelector,
    activeFuturesCreateOrderFormSelector,
    (state: RootState) => leverageOfMarketSelector(state, { instrument: slice(state).activeInstrument }),
  ],
  (instrument, form, leverage): FuturesOrderSummary | undefined => {
    if (!instrument || !form) return undefined
    const [base = '', quote = ''] = instrument.pair.split('/')
    const [limitPrice, stopPrice] = [toNumber(form.limitPrice), toNumber(form.stopPrice)]
    const totalPrice = form.limitPrice ?? form.stopPrice ?? 0
    return {
      ...NO_EXTRAS,
      base,
      quote,
      amount: toNumber(form.size) ?? 0,
      tradeType: form.side,
      orderType: form.orderType,
      reduceOnly: form.reduceOnly,
      postOnly: form.postOnly,
      ioc: form.ioc,
      total: new NumberValue(form.size ?? 0).multiply(totalPrice).toNumber(),
      price: (isTriggerOrderType(form.orderType) ? stopPrice : limitPrice) ?? 0,
      // What another order type has left in the form is no price of this one.
      price2: isTriggerWithLimitPriceOrderType(form.orderType) ? limitPrice : undefined,
      leverage,
      trigger: form.triggerSignal,
      instrument: instrument.symbol,
      trailingStopMaxDeviation: toNumber(form.trailingStopMaxDeviation),
      trailingStopDeviationUnit: form.trailingStopDeviationUnit,
    }
  },
)
