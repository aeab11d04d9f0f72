import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { QuoteFormatter } from '@veltra/market-data/formatting/selectors'
import { formattedValueOrDash, getTextColor } from '../../amountTexts'

const AS_SHOWN = { decimalPrecision: 'display_decimals' } as const
/** Coins have eight decimals then. */
const EXACT = {}

const useAmount = (value?: number | null, { withSign = false, isExact = false } = {}) => {
  const quote = useSelector(quoteSelector)
  const formatter = useParameterizedSelector(QuoteFormatter, isExact ? EXACT : AS_SHOWN)
  return {
    textAlign: 'right' as const,
    primaryText: formattedValueOrDash(quote, formatter, value, false, withSign),
    secondaryText: typeof value === 'number' ? getCommonAssetName(quote) : '',
  }
}

/** An amount in the user's currency. */
export const AmountText = ({ value }: { value?: number | null }) => <ZimTextDuo {...useAmount(value)} />

interface GainTextProps {
  value?: number | null
  withSign?: boolean
  /** For what is mostly too small for the decimals of balances. */
  isExact?: boolean
}

/** What was gained or lost, in its tone. */
export const GainText = ({ value, withSign = true, isExact }: GainTextProps) => (
  <ZimTextDuo
    {...useAmount(value, { withSign, isExact })}
    type="body2"
    tone={getTextColor(value)}
    useSameColor={!!value}
  />
)
