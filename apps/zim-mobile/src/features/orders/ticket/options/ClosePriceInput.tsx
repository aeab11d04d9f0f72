import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { OrderType } from '@veltra/api/enumerations'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { setClosePrice, setClosePrice2 } from '@veltra/order-form/draft/actions'
import {
  assetPairIdSelector,
  closePrice2Selector,
  closePriceSelector,
} from '@veltra/order-form/draft/selectors'
import { toNumberValue, useLocaleNumberValueInput } from '@veltra/order-form/inputs'

const FIELDS = {
  closePrice: { select: closePriceSelector, set: setClosePrice, label: 'inputLabel' },
  closePrice2: { select: closePrice2Selector, set: setClosePrice2, label: 'inputLabel2' },
} as const

interface ClosePriceInputProps extends TextInputProps {
  field: keyof typeof FIELDS
  /** Of the order that closes. */
  type: OrderType
  quote: string
  decimals: number
}

export const ClosePriceInput = ({ field, type, quote, decimals, ...props }: ClosePriceInputProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const { select, set, label } = FIELDS[field]
  const [text, onChange] = useLocaleNumberValueInput(
    useSelector(select),
    next => dispatch(set(pair, toNumberValue(next))),
    decimals,
  )
  return (
    <TextInput
      label={`${t(`CreateTrade.CloseCondition.${label}.${type}`)} ${getCommonAssetName(quote)}`}
      value={text}
      onChange={onChange}
      keyboardType="decimal-pad"
      {...props}
    />
  )
}
