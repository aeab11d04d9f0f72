import { FUTURES_USD_CREDIT, getCommonAssetName } from '@veltra/api/assetNames'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { OptionRow } from '@veltra/order-form/rows/OptionRow'
import { useFuturesAssetsBalances } from '@veltra/portfolio/hooks/useFuturesAssetsBalances'

/** The wallet holds them, but nobody can be paid in them. */
const NO_CURRENCIES = [FUTURES_USD_CREDIT, 'USD CREDIT', 'VFEE']

interface ProfitCurrencySelectProps {
  currency: string
  onChange: (currency: string) => void
}

/** The currency in which profits and losses are paid. */
export const ProfitCurrencySelect = ({ currency, onChange }: ProfitCurrencySelectProps) => {
  const currencies = Object.keys(useFuturesAssetsBalances())
    .map(getCommonAssetName)
    .filter(name => !NO_CURRENCIES.includes(name))
    .toSorted()
  return (
    <OptionRow label="EditFuturesTrade.profitCurrency">
      <DropdownButton
        emphasis="none"
        items={currencies.map(name => ({ id: name, label: name }))}
        value={currency}
        placeholder={currency}
        onChange={onChange}
      />
    </OptionRow>
  )
}
