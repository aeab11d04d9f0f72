import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { QuoteFormatter } from '@veltra/market-data/formatting/selectors'
import { formattedValueOrDash, getTextColor } from '../../amountTexts'

const AS_SHOWN = { decimalPrecision: 'display_decimals' } as const

const useAmount = (value?: number | null, withSign = false) => {
  const quote = useSelector(quoteSelector)
  const formatter = useParameterizedSelector(QuoteFormatter, AS_SHOWN)
  return {
    primaryText: formattedValueOrDash(quote, formatter, value, false, withSign),
    secondaryText: typeof value === 'number' ? getCommonAssetName(quote) : '',
  }
}

/** An amount in the user's currency. */
export const AmountText = ({ value }: { value?: number | null }) => <ZimTextDuo {...useAmount(value)} />

/** What was gained or lost, in its tone. */
export const GainText = ({ value, withSign = true }: { value?: number | null; withSign?: boolean }) => (
  <ZimTextDuo
    {...useAmount(value, withSign)}
    type="body2"
    tone={getTextColor(value)}
    useSameColor={!!value}
  />
)
