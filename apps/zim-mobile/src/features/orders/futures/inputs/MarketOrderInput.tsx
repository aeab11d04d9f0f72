import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { getForm } from '../forms'
import { useFuturesOrderCurrentPrice } from '../hooks/useFuturesOrderCurrentPrice'
import type { EditingProps } from '../types'

/** What a market order trades at right now. */
export const MarketOrderInput = ({
  quote,
  isEditing,
  ...props
}: TextInputProps & EditingProps & { quote: string }) => {
  const { t } = useTranslation()
  const form = getForm(isEditing)
  const price = useFuturesOrderCurrentPrice(useSelector(form.symbol), useSelector(form.side))
  const [text] = useLocaleNumericInput(price.toString())
  const asset = getCommonAssetName(quote)
  return (
    <TextInput
      testID="FuturesMarketOrderInput"
      label={t('CreateFuturesTrade.priceInputs.market', { asset })}
      accessibilityLabel={t('CreateTrade.priceInputs.priceIn', { asset })}
      keyboardType="decimal-pad"
      {...props}
      value={text}
      disabled
    />
  )
}
