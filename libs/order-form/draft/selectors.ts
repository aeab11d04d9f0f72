import { createSelector } from 'reselect'
import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { DEFAULT_ASSET_PAIR_ID } from '@veltra/market-data/constants'
import { initializeOrderForm, type OrderForm } from './OrderForm'
import { findSideForm, readForm } from './sideForms'

// What the user has entered, and how the user wants to trade.

const NEW_FORM = Object.freeze(initializeOrderForm())

/** "XBTUSD" */
export const assetPairIdSelector = ({ spotCreateOrder }: RootState) =>
  spotCreateOrder.assetPairId || DEFAULT_ASSET_PAIR_ID
export const orderFormSelector = ({ spotCreateOrder }: RootState, { pair }: { pair: string }): OrderForm =>
  readForm(spotCreateOrder, pair) ?? NEW_FORM
/** That of the market which the user looks at. For reading alone: what writes names its pair. */
export const currentOrderFormSelector = (state: RootState) =>
  orderFormSelector(state, { pair: assetPairIdSelector(state) })

/** For what the current form stands in front of the pair's draft, if it does. */
export const sideFormPurposeSelector = (state: RootState) =>
  findSideForm(state.spotCreateOrder, assetPairIdSelector(state))?.purpose

export const skipOrderConfirmationSelector = ({ spotCreateOrder }: RootState) =>
  spotCreateOrder.skipOrderConfirmation
export const persistOrderFormDetailsSelector = ({ spotCreateOrder }: RootState) =>
  spotCreateOrder.persistOrderFormDetails
export const viewedMarginTermsSelector = ({ spotCreateOrder }: RootState) => spotCreateOrder.viewedMarginTerms
export const dismissedMarginBannerSelector = ({ spotCreateOrder }: RootState) =>
  spotCreateOrder.dismissedMarginBanner
export const trading2faSelector = ({ spotCreateOrder }: RootState) => spotCreateOrder.tradingTfa
export const orderFormErrorsSelector = ({ spotCreateOrder }: RootState) => spotCreateOrder.errors
export const suitabilityLimitConfirmationStatusSelector = ({ spotCreateOrder }: RootState) =>
  spotCreateOrder.suitabilityLimitConfirmationStatus

const read =
  <Field extends keyof OrderForm>(field: Field) =>
  (state: RootState) =>
    currentOrderFormSelector(state)[field]

export const tradeTypeSelector = read('tradeType')
export const orderTypeSelector = read('orderType')
export const leverageSelector = read('leverage')
export const expirationDateSelector = read('expirationDate')
export const iocSelector = read('ioc')
export const postOnlySelector = read('postOnly')
export const reduceOnlySelector = read('reduceOnly')
export const triggerTypeSelector = read('trigger')
export const closeOrderTypeSelector = read('closeOrderType')
export const trailingStopDeviationUnitSelector = read('trailingStopDeviationUnit')

type DecimalField = {
  [Field in keyof OrderForm]: NumberRecord extends OrderForm[Field] ? Field : never
}[keyof OrderForm]

/** The same decimal as long as the field stays as it is; null for an empty one. */
const readDecimal = (field: DecimalField) =>
  createSelector([read(field)], record => record && new NumberValue(record))

export const amountSelector = readDecimal('amount')
export const priceSelector = readDecimal('price')
export const price2Selector = readDecimal('price2')
export const totalSelector = readDecimal('total')
export const closePriceSelector = readDecimal('closePrice')
export const closePrice2Selector = readDecimal('closePrice2')
export const displayVolumeSelector = readDecimal('displayVolume')
export const trailingStopMaxDeviationSelector = readDecimal('trailingStopMaxDeviation')
export const closeTrailingStopMaxDeviationSelector = readDecimal('closeTrailingStopMaxDeviation')

export const trailingStopSelector = createSelector(
  [trailingStopMaxDeviationSelector, trailingStopDeviationUnitSelector],
  (trailingStopMaxDeviation, trailingStopDeviationUnit) => ({
    trailingStopMaxDeviation,
    trailingStopDeviationUnit,
  }),
)
export const closeTrailingStopSelector = createSelector(
  [closeTrailingStopMaxDeviationSelector, read('closeTrailingStopDeviationUnit')],
  (trailingStopMaxDeviation, trailingStopDeviationUnit) => ({
    trailingStopMaxDeviation,
    trailingStopDeviationUnit,
  }),
)
