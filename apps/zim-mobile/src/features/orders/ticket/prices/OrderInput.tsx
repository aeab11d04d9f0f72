import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import type { RootState } from '@veltra/framework/state'
import {
  setActiveInput,
  setAmount,
  setFormInUse,
  setPrice,
  setPrice2,
  setTotal,
} from '@veltra/order-form/draft/actions'
import {
  amountSelector,
  assetPairIdSelector,
  currentOrderFormSelector,
  price2Selector,
  priceSelector,
  totalSelector,
} from '@veltra/order-form/draft/selectors'
import { toNumberValue, useLocaleNumberValueInput } from '@veltra/order-form/inputs'
import { editOrderEditingSelector } from '@veltra/orders/edit/selectors'
import { getTotalDecimals } from '@veltra/orders/form/linkValues'
import { tradeAssetPairSelector } from '@veltra/orders/form/market'
import { forgetSizeErrors } from './forgetSizeErrors'

const FIELDS = {
  amount: { select: amountSelector, set: setAmount },
  total: { select: totalSelector, set: setTotal },
  price: { select: priceSelector, set: setPrice },
  price2: { select: price2Selector, set: setPrice2 },
} as const

export type OrderInputField = keyof typeof FIELDS

const useDecimals = (field: OrderInputField) => {
  const pair = useSelector(tradeAssetPairSelector)
  if (field === 'total') return getTotalDecimals(pair)
  return pair?.[field === 'amount' ? 'lot_decimals' : 'pair_decimals'] ?? 0
}

interface OrderInputProps extends TextInputProps {
  field: OrderInputField
  /** Of its label, below "CreateTrade.priceInputs". */
  i18nKey: string
  /** In which the field counts. */
  asset: string
}

/** A decimal of the order form. It follows the form by itself, so that a new price draws no other field anew. */
export const OrderInput = ({ field, i18nKey, asset, ...props }: OrderInputProps) => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const { dispatch, getState } = store
  const pair = useSelector(assetPairIdSelector)
  const { select, set } = FIELDS[field]
  const markFormAsInUse = () => {
    if (getState().spotCreateOrder.formInUse !== pair) dispatch(setFormInUse(pair))
  }
  const change = (next?: string) => {
    markFormAsInUse()
    dispatch(set(pair, toNumberValue(next)))
    forgetSizeErrors(store)
  }
  const [text, onChange] = useLocaleNumberValueInput(useSelector(select), change, useDecimals(field))
  const handleFocus = () => {
    trackEvent('Order Form - Input field in focus', { field, product: 'spotMargin' })
    markFormAsInUse()
    if (field === 'amount' || field === 'total') dispatch(setActiveInput(pair, field))
    // From here on the price is the user's own.
    if (field === 'price' && currentOrderFormSelector(getState()).followsMarket) {
      dispatch(setPrice(pair, priceSelector(getState())))
    }
  }
  return (
    <TextInput
      label={t(`CreateTrade.priceInputs.${i18nKey}`, { asset: getCommonAssetName(asset) })}
      value={text}
      onChange={onChange}
      onFocus={handleFocus}
      keyboardType="decimal-pad"
      // What would be typed while an edit is on its way is no part of it, and gone when the panel closes.
      readOnly={useSelector(editOrderEditingSelector)}
      {...props}
    />
  )
}
