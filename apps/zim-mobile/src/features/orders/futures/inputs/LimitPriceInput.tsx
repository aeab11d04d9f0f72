import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { TextInputProps } from '@veltra/design/input'
import type { RootState } from '@veltra/framework/state'
import type { FuturesFormControl } from '@veltra/futures/orderForm/state'
import { isNumberValueEq } from '@veltra/order-form/amounts'
import { toNumberValue, useLocaleNumberValueInput } from '@veltra/order-form/inputs'
import { followsMarketSelector } from '../hooks/useFillLimitPrice'
import { getForm, getOrderDecimals } from '../forms'
import type { EditingProps } from '../types'
import { FormInput, useFocusedControl } from './FormInput'

const isAboutTotal = (control: FuturesFormControl | null) => control === 'total' || control === 'slider'

export const LimitPriceInput = ({
  quote,
  isEditing,
  ...props
}: TextInputProps & EditingProps & { quote: string }) => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const form = getForm(isEditing)
  const id = useSelector(form.id) ?? ''
  const takeFocus = useFocusedControl(isEditing)
  const { priceDecimals } = getOrderDecimals(useSelector(form.instrument))
  /** Who has said how much to spend keeps that amount at another price. */
  const keepsTotal = useRef(false)

  const change = (text?: string) => {
    const price = toNumberValue(text)
    const before = takeFocus('limit')
    if (before !== 'limit') keepsTotal.current = isAboutTotal(before)
    const isBuying = form.side(store.getState()) === 'buy'
    const set = keepsTotal.current && isBuying ? form.setLimitPriceWithTotal : form.setLimitPrice
    store.dispatch(set(id, price))
  }
  const [value, onChange] = useLocaleNumberValueInput(
    useSelector(form.limitPrice, isNumberValueEq),
    change,
    priceDecimals,
  )

  return (
    <FormInput
      field="price"
      testID="FuturesLimitPriceInput"
      label={t('CreateFuturesTrade.priceInputs.limit', { asset: getCommonAssetName(quote) })}
      error={useSelector(form.hasLimitFlag)}
      {...props}
      value={value}
      onChange={onChange}
      onFocus={() => {
        keepsTotal.current = isAboutTotal(takeFocus('limit'))
        // From here on the price is the user's own. That of an open order always was.
        if (!isEditing && followsMarketSelector(store.getState()))
          store.dispatch(form.setLimitPrice(id, form.limitPrice(store.getState())))
      }}
    />
  )
}
