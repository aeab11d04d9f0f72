/*
 * Turns the fee that the PayPal selectors derive into one text for display, written anew when the
 * fee, the asset's format or the language changes.
 */
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { payPalFeeSelector } from './selectors'

const writePercentage = (value: number) => formatPercentage(value, false, true)

/** What a deposit by PayPal costs: "€0.25 + 1.5%". */
export const usePayPalFeeString = (assetId: string) => {
  const { t } = useTranslation()
  const fee = useSelector(payPalFeeSelector)
  // The asset only decides how the fixed part is written. The amounts come from the PayPal method
  // in the state, so pass the currency of that method.
  const { format } = useParameterizedSelector(AssetFormatter, { assetId })
  switch (fee.type) {
    case 'fixedAndPercentage':
      return `${format(fee.amountFixed)} + ${writePercentage(fee.amountPercentage)}`
    case 'fixed':
      return format(fee.amount)
    case 'percentage':
      return writePercentage(fee.amount)
    case 'zeroOrUndefined':
      return t('Shared.noFees')
  }
}
