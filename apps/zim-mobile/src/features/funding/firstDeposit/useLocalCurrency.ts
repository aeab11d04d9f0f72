import { useSelector } from 'react-redux'
import { payPalDepositsEnabledSelector } from '@veltra/funding/deposits/selectors'
import { useIsInteracAvailable } from '@veltra/funding/interac/useIsInteracAvailable'
import { isPlaidAvailableInUserCountrySelector } from '@veltra/funding/linkedAccounts'
import { payPalDepositAddressSelector } from '@veltra/funding/payPal/selectors'
import { plaidSupportedCountriesSelector } from '@veltra/funding/plaidEU/selectors'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'

const CANADIAN_DOLLAR = 'CAD'

/** The currency that the user can deposit without a transfer by hand; none where there is no such way. */
export const useLocalCurrency = () => {
  const { isInteracDepositsAvailable } = useIsInteracAvailable(CANADIAN_DOLLAR)
  const isPlaidAvailable = useSelector(isPlaidAvailableInUserCountrySelector)
  const currencies = useSelector(plaidSupportedCountriesSelector)
  const country = useSelector(accountProfileCountrySelector) ?? ''
  const isPayPalEnabled = useSelector(payPalDepositsEnabledSelector)
  const payPal = useSelector(payPalDepositAddressSelector)

  if (isInteracDepositsAvailable) return CANADIAN_DOLLAR
  if (isPlaidAvailable) return currencies[country]?.[0]
  return isPayPalEnabled ? payPal?.asset : undefined
}
