import { memo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { OrderType } from '@veltra/api/enumerations'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { isTakeProfitOrderType } from '@veltra/app-shared/utils/orders'
import type { TextInputProps } from '@veltra/design/input'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { toNumberValue, useLocaleNumberValueInput } from '@veltra/order-form/inputs'
import { getForm, getOrderDecimals } from '../forms'
import { useFuturesOrderPriceTotal } from '../hooks/useFuturesOrderPriceTotal'
import type { EditingProps, PairProps } from '../types'
import { FormInput, useFocusedControl } from './FormInput'

const APPROXIMATELY = '≈ '

/** Filled at a price that may be better than the one in the form. */
const isApproximate = (orderType: OrderType | undefined) =>
  orderType === 'market' || orderType === 'trailing-stop' || isTakeProfitOrderType(orderType)

/** What the order comes to, in the quote asset. The form keeps only the size, which follows what is typed here. */
export const TotalInput = memo(
  ({ base, quote, isEditing, ...props }: TextInputProps & EditingProps & PairProps) => {
    const { t } = useTranslation()
    const dispatch = useDispatch()
    const form = getForm(isEditing)
    const id = useSelector(form.id) ?? ''
    const takeFocus = useFocusedControl(isEditing)
    const { volumeInQuoteDecimals: decimals } = getOrderDecimals(useSelector(form.instrument))
    const { total, shouldShowPrefix } = useFuturesOrderPriceTotal(false, decimals, isEditing)
    const formatter = useParameterizedSelector(AssetPriceFormatter, { base, quote, numDecimals: decimals })
    const orderType = useSelector(form.orderType)
    const asset = getCommonAssetName(quote)

    /**
     * While the user works here the field shows what was typed, not what became of it. The cursor can stay behind: then it is
     * the total again, as a number that can be changed.
     */
    const isWorking = useSelector(form.focusedControl) === 'total'
    const [typed, setTyped] = useState<NumberValue | null>()
    const [typedText, type] = useLocaleNumberValueInput(
      isWorking ? typed : total,
      text => {
        const next = toNumberValue(text)
        setTyped(next)
        dispatch(form.setTotal(id, next))
        takeFocus('total')
      },
      decimals,
    )
    const formatted = total ? formatter.formatToParts(total).formattedValue : ''
    const value = typed === undefined ? formatted : typedText
    const hasPrefix = !!value && (isApproximate(orderType) || shouldShowPrefix)

    return (
      <FormInput
        field="total"
        testID="FuturesTotalInput"
        label={t('CreateFuturesTrade.priceInputs.total', { asset })}
        accessibilityLabel={t('CreateTrade.priceInputs.totalIn', { asset })}
        error={useSelector(form.hasTotalFlag)}
        {...props}
        prefixText={hasPrefix ? APPROXIMATELY : undefined}
        // The plain number takes the place of the formatted one, and with it a browser's selection.
        selectTextOnFocus
        value={value}
        onChange={text => type(text.replace(APPROXIMATELY, ''))}
        onFocus={() => {
          setTyped(total ?? null)
          takeFocus('total')
        }}
        onBlur={() => setTyped(undefined)}
      />
    )
  },
)
