import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Group } from '@veltra/design/group'
import { TextInput } from '@veltra/design/input'
import { toNumberValue, useInlineErrors, useLocaleNumberValueInput } from '@veltra/order-form/inputs'
import { OrderFormInputError } from '@veltra/order-form/OrderFormInputError'
import { setDisplayVolume } from '@veltra/order-form/draft/actions'
import { editOrderEditingSelector } from '@veltra/orders/edit/selectors'
import { tradeAssetPairSelector } from '@veltra/orders/form/market'
import {
  assetPairIdSelector,
  displayVolumeSelector,
  orderTypeSelector,
} from '@veltra/order-form/draft/selectors'

interface DisplayVolumeProps {
  base: string
  quote: string
}

/** How much of an iceberg others see in the book. */
export const DisplayVolume = (props: DisplayVolumeProps) =>
  useSelector(orderTypeSelector) === 'iceberg' ? <DisplayVolumeInput {...props} /> : null

const DisplayVolumeInput = ({ base, quote }: DisplayVolumeProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const errors = useInlineErrors(base + quote).displayVolume
  const [text, onChange] = useLocaleNumberValueInput(
    useSelector(displayVolumeSelector),
    next => dispatch(setDisplayVolume(pair, toNumberValue(next))),
    useSelector(tradeAssetPairSelector)?.lot_decimals ?? 0,
  )
  const asset = getCommonAssetName(base)
  return (
    <Group spacingVertical={3} allowed={[OrderFormInputError]}>
      <TextInput
        label={t('CreateTrade.priceInputs.displayVolume', { asset })}
        accessibilityLabel={t('CreateTrade.priceInputs.displayVolumeOf', { asset })}
        placeholder="0"
        value={text}
        onChange={onChange}
        keyboardType="decimal-pad"
        readOnly={useSelector(editOrderEditingSelector)}
        error={!!errors}
      />
      {errors?.map(error => (
        <OrderFormInputError key={error} error={error} />
      ))}
    </Group>
  )
}
