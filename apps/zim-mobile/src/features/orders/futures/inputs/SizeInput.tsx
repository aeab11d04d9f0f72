import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { TextInputProps } from '@veltra/design/input'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { roundSizeToNegativeDecimals } from '@veltra/futures/orderForm/sizes'
import { isNumberValueEq } from '@veltra/order-form/amounts'
import { toNumberValue, useLocaleNumberValueInput } from '@veltra/order-form/inputs'
import { getForm, getOrderDecimals } from '../forms'
import type { EditingProps } from '../types'
import { FormInput, useFocusedControl } from './FormInput'

/** How much is traded, in the base asset. */
export const SizeInput = memo(
  ({ base, isEditing, ...props }: TextInputProps & EditingProps & { base: string }) => {
    const { t } = useTranslation()
    const dispatch = useDispatch()
    const store = useStore<RootState>()
    const form = getForm(isEditing)
    const id = useSelector(form.id) ?? ''
    const takeFocus = useFocusedControl(isEditing)
    const { quantityDecimals } = getOrderDecimals(useSelector(form.instrument))
    const asset = getCommonAssetName(base)

    const [value, onChange] = useLocaleNumberValueInput(
      useSelector(form.size, isNumberValueEq),
      text => {
        dispatch(form.setSize(id, toNumberValue(text)))
        takeFocus('size')
      },
      Math.max(0, quantityDecimals),
    )

    /** Some contracts trade in tens or hundreds. */
    const round = () => {
      const size = form.size(store.getState())
      if (quantityDecimals >= 0 || !size) return
      const rounded = new NumberValue(roundSizeToNegativeDecimals(size.toNumber(), quantityDecimals))
      if (!rounded.eq(size)) dispatch(form.setSize(id, rounded))
    }

    return (
      <FormInput
        field="size"
        testID="FuturesSizeInput"
        label={t('CreateFuturesTrade.priceInputs.amount', { asset })}
        accessibilityLabel={t('CreateTrade.priceInputs.amountOf', { asset })}
        error={useSelector(form.hasSizeFlag)}
        {...props}
        value={value}
        onChange={onChange}
        onFocus={() => {
          takeFocus('size')
          // An emptied price or total leaves a size of nothing, whose decimals would take the place of what is typed.
          if (form.size(store.getState())?.isZero()) dispatch(form.setSize(id))
        }}
        onBlur={round}
      />
    )
  },
)
