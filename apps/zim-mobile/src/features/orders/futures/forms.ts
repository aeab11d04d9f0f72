import * as edit from '@veltra/futures/editOrder/actions'
import * as selectEdit from '@veltra/futures/editOrder/selectors'
import * as create from '@veltra/futures/orderForm/actions'
import { DEFAULT_FUTURES_ORDER_DECIMALS } from '@veltra/futures/orderForm/constants'
import { reviewedFuturesOrderSelector } from '@veltra/futures/orderForm/reviewedOrder'
import * as selectCreate from '@veltra/futures/orderForm/selectors'
import type { FuturesInstrument } from '@veltra/futures/symbols/createFuturesSymbol'

/** A new order. */
const CREATE_FORM = {
  form: selectCreate.activeFuturesCreateOrderFormSelector,
  /** The order as it is reviewed and sent. */
  reviewed: reviewedFuturesOrderSelector,
  /** By which the actions below name the form. */
  id: selectCreate.futuresCreateOrderActiveInstrumentSelector,
  orderType: selectCreate.activeFuturesCreateOrderOrderTypeSelector,
  side: selectCreate.activeFuturesCreateOrderTradeSideSelector,
  size: selectCreate.activeFuturesCreateOrderSizeSelector,
  limitPrice: selectCreate.activeFuturesCreateOrderLimitPriceSelector,
  stopPrice: selectCreate.activeFuturesCreateOrderStopPriceSelector,
  trailingDeviation: selectCreate.activeFuturesCreateOrderTrailingStopMaxDeviationSelector,
  trailingUnit: selectCreate.activeFuturesCreateOrderTrailingStopDeviationUnitSelector,
  symbol: selectCreate.futuresCreateOrderActiveInstrumentSelector,
  instrument: selectCreate.activeFuturesInstrumentSelector,
  minSize: selectCreate.activeFuturesCreateOrderMinOrderSizeSelector,
  maxSize: selectCreate.activeFuturesCreateOrderMaxOrderSizeSelector,
  focusedControl: selectCreate.futuresCreateOrderFormFocusedControlSelector,
  flags: selectCreate.futuresCreateOrderFormValidationFlagsSelector,
  hasFlags: selectCreate.isActiveFuturesCreateOrderAnyValidationFlaggedSelector,
  hasSizeFlag: selectCreate.isActiveFuturesCreateOrderSizeValidationFlaggedSelector,
  hasTotalFlag: selectCreate.isActiveFuturesCreateOrderTotalValidationFlaggedSelector,
  hasLimitFlag: selectCreate.isActiveFuturesCreateOrderLimitValidationFlaggedSelector,
  hasStopFlag: selectCreate.isActiveFuturesCreateOrderStopValidationFlaggedSelector,
  hasTrailingFlag: selectCreate.isActiveFuturesCreateOrderTrailingStopValidationFlaggedSelector,
  setSize: create.setFuturesOrderFormSize,
  setTotal: create.setFuturesOrderFormTotal,
  setLimitPrice: create.setFuturesOrderFormLimitPrice,
  setLimitPriceWithTotal: create.setFuturesOrderFormLimitPriceWithTotal,
  setStopPrice: create.setFuturesOrderFormStopPrice,
  setTrailingDeviation: create.setFuturesOrderFormTrailingStopMaxDeviation,
  setTrailingUnit: create.setFuturesOrderFormTrailingStopMaxDeviationUnit,
  setFocusedControl: create.setFuturesOrderFormFocusedControl,
  setFlags: create.setFuturesOrderFormValidations,
}

/** An open order that is being changed. */
const EDIT_FORM = {
  form: selectEdit.activeFuturesEditOrderEditFormSelector,
  reviewed: selectEdit.reviewedFuturesEditSelector,
  id: selectEdit.activeFuturesEditOrderOrderIdSelector,
  orderType: selectEdit.activeFuturesEditOrderOrderTypeSelector,
  side: selectEdit.activeFuturesEditOrderTradeSideSelector,
  size: selectEdit.activeFuturesEditOrderSizeSelector,
  limitPrice: selectEdit.activeFuturesEditOrderLimitPriceSelector,
  stopPrice: selectEdit.activeFuturesEditOrderStopPriceSelector,
  trailingDeviation: selectEdit.activeFuturesEditOrderTrailingStopMaxDeviationSelector,
  trailingUnit: selectEdit.activeFuturesEditOrderTrailingStopDeviationUnitSelector,
  symbol: selectEdit.activeFuturesEditOrderSymbolSelector,
  instrument: selectEdit.activeFuturesEditOrderInstrumentSelector,
  minSize: selectEdit.activeFuturesEditOrderMinOrderSizeSelector,
  /** The margin that the order binds already counts as taken, so no largest size holds for it. */
  maxSize: (): number | undefined => undefined,
  focusedControl: selectEdit.futuresEditOrderFormFocusedControlSelector,
  flags: selectEdit.futuresEditOrderFormValidationFlagsSelector,
  hasFlags: selectEdit.isActiveFuturesEditOrderAnyValidationFlaggedSelector,
  hasSizeFlag: selectEdit.isActiveFuturesEditOrderSizeValidationFlaggedSelector,
  hasTotalFlag: selectEdit.isActiveFuturesEditOrderTotalValidationFlaggedSelector,
  hasLimitFlag: selectEdit.isActiveFuturesEditOrderLimitValidationFlaggedSelector,
  hasStopFlag: selectEdit.isActiveFuturesEditOrderStopValidationFlaggedSelector,
  hasTrailingFlag: selectEdit.isActiveFuturesEditOrderTrailingStopValidationFlaggedSelector,
  setSize: edit.setFuturesEditOrderFormSize,
  setTotal: edit.setFuturesEditOrderFormTotal,
  setLimitPrice: edit.setFuturesEditOrderFormLimitPrice,
  setLimitPriceWithTotal: edit.setFuturesEditOrderFormLimitPriceWithTotal,
  setStopPrice: edit.setFuturesEditOrderFormStopPrice,
  setTrailingDeviation: edit.setFuturesEditOrderFormTrailingStopMaxDeviation,
  setTrailingUnit: edit.setFuturesEditOrderFormTrailingStopMaxDeviationUnit,
  setFocusedControl: edit.setFuturesEditOrderFormFocusedControl,
  setFlags: edit.setFuturesEditOrderFormValidations,
}

/** The inputs serve both forms: each field is read and written by the same name. */
export const getForm = (isEditing = false) => (isEditing ? EDIT_FORM : CREATE_FORM)

/** Of the market's own numbers, or of the usual ones while the market isn't known. */
export const getOrderDecimals = (instrument?: FuturesInstrument) =>
  instrument ?? DEFAULT_FUTURES_ORDER_DECIMALS
