import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { isStopLossOrderType } from '@veltra/app-shared/utils/orders'
import type { TextInputProps } from '@veltra/design/input'
import { isNumberValueEq } from '@veltra/order-form/amounts'
import { toNumberValue, useLocaleNumberValueInput } from '@veltra/order-form/inputs'
import { getForm, getOrderDecimals } from '../forms'
import type { EditingProps } from '../types'
import { FormInput, useFocusedControl } from './FormInput'

/** The price that sets off a trigger order. */
export const StopPriceInput = ({
  quote,
  isEditing,
  ...props
}: TextInputProps & EditingProps & { quote: string }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const form = getForm(isEditing)
  const id = useSelector(form.id) ?? ''
  const takeFocus = useFocusedControl(isEditing)
  const { priceDecimals } = getOrderDecimals(useSelector(form.instrument))
  const kind = isStopLossOrderType(useSelector(form.orderType)) ? 'stop' : 'profit'

  const [value, onChange] = useLocaleNumberValueInput(
    useSelector(form.stopPrice, isNumberValueEq),
    text => {
      dispatch(form.setStopPrice(id, toNumberValue(text)))
      takeFocus('stop')
    },
    priceDecimals,
  )
  return (
    <FormInput
      field="price2"
      testID="FuturesStopPriceInput"
      label={t(`CreateFuturesTrade.priceInputs.${kind}`, { asset: getCommonAssetName(quote) })}
      error={useSelector(form.hasStopFlag)}
      {...props}
      value={value}
      onChange={onChange}
      onFocus={() => void takeFocus('stop')}
    />
  )
}
