import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { NumberValue } from '@veltra/framework/NumberValue'
import { priceSelector, tradeTypeSelector } from '@veltra/order-form/draft/selectors'
import { useMarketPrice } from '@veltra/order-form/inputs'

interface MarketOrderInputProps extends TextInputProps {
  base: string
  quote: string
}

/** The price that the market has now, which the user can only read. */
export const MarketOrderInput = ({ base, quote, ...props }: MarketOrderInputProps) => {
  const { t } = useTranslation()
  const { bid, ask } = useMarketPrice(base, quote)
  const isBuy = useSelector(tradeTypeSelector) === 'buy'
  const price = useSelector(priceSelector) ?? new NumberValue((isBuy ? ask : bid) ?? Number.NaN)
  const [text] = useLocaleNumericInput(price.isFinite() ? price.toString() : undefined)
  return (
    <TextInput
      label={t('CreateTrade.priceInputs.market', { asset: getCommonAssetName(quote) })}
      value={text}
      disabled
      tabIndex={-1}
      {...props}
    />
  )
}
