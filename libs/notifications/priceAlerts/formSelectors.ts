/*
 * Reads the form of an alert from the state for the panel that shows it. Creating and editing each
 * have their own loading flag, success flag and error, which combined selectors fold into one.
 * alertFormSelector gathers these with the market, price and condition, and gives back the same
 * object until one of them changes.
 */
import { createSelector } from 'reselect'
import { createLoadingSelector } from '@veltra/framework/loading'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { assetPairsByNameSelector } from '@veltra/market-data/assets/selectors'
import { createPriceAlert, editPriceAlert } from './formActions'

export const isCreatePriceAlertLoadingSelector = createLoadingSelector(createPriceAlert)
export const isEditPriceAlertLoadingSelector = createLoadingSelector(editPriceAlert)
/**
 * Creating and editing share the form, so it is busy while either request runs.
 */
export const isAlertFormLoadingSelector = (state: RootState) =>
  isCreatePriceAlertLoadingSelector(state) || isEditPriceAlertLoadingSelector(state)

export const isCreatePriceAlertSuccessSelector = ({ priceAlerts }: RootState) =>
  priceAlerts.createAlertSuccess
export const isEditPriceAlertSuccessSelector = ({ priceAlerts }: RootState) => priceAlerts.editAlertSuccess
/**
 * Stays true as long as either flag is set, so both must be cleared before the form can show a new
 * success.
 */
export const isAlertFormSuccessSelector = (state: RootState) =>
  isCreatePriceAlertSuccessSelector(state) || isEditPriceAlertSuccessSelector(state)

/**
 * Goes before the error of an edit, which shows only while this one is empty or absent.
 */
export const createAlertErrorSelector = ({ priceAlerts }: RootState) => priceAlerts.createAlertError
export const editAlertErrorSelector = ({ priceAlerts }: RootState) => priceAlerts.editAlertError
/** A code of the exchange. */
export const alertFormErrorSelector = (state: RootState) =>
  createAlertErrorSelector(state) || editAlertErrorSelector(state)

export const panelSelectedAssetSelector = ({ priceAlerts }: RootState) => priceAlerts.panelSelectedAsset
/** The same decimal as long as the form keeps its price. */
export const panelCurrentPriceSelector = createSelector(
  [({ priceAlerts }: RootState) => priceAlerts.panelCurrentPrice],
  price => new NumberValue(price),
)
export const panelPredicateSelector = ({ priceAlerts }: RootState) => priceAlerts.predicate
export const priceAlertFormInstrumentSelector = ({ priceAlerts }: RootState) => priceAlerts.panelInstrument

/** All that the panel of an alert shows. */
export const alertFormSelector = createSelector(
  [
    panelSelectedAssetSelector,
    panelCurrentPriceSelector,
    panelPredicateSelector,
    priceAlertFormInstrumentSelector,
    alertFormErrorSelector,
    isAlertFormLoadingSelector,
    isAlertFormSuccessSelector,
  ],
  (selectedAsset, price, predicate, instrument, error, isLoading, isSuccess) => ({
    selectedAsset,
    price,
    predicate,
    instrument,
    error,
    isLoading,
    isSuccess,
  }),
)

/**
 * For a pair that isn't among the loaded ones. A pair with 0 decimals keeps its 0, as only null
 * and undefined fall back to this.
 */
const DEFAULT_DECIMALS = 2

/** How many decimals a price of the pair may have. The pair is named by both exchange codes: "XBTUSD". */
export const priceAlertAssetMaxDecimalsSelector = (state: RootState, { assetName }: { assetName: string }) =>
  assetPairsByNameSelector(state)[assetName]?.pair_decimals ?? DEFAULT_DECIMALS
