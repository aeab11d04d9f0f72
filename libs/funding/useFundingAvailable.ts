import { useSelector } from 'react-redux'
import {
  DepositsWithdrawalsEnabled,
  FundingCryptoEnabled,
  FundingFiatEnabled,
} from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'

const IS_SWITCHED_ON = {
  fiat: FundingFiatEnabled,
  crypto: FundingCryptoEnabled,
  any: DepositsWithdrawalsEnabled,
}

/** Whether the user can deposit and withdraw assets of this kind. */
export const useFundingAvailable = (kind: keyof typeof IS_SWITCHED_ON) => {
  const isSwitchedOn = useSelector(IS_SWITCHED_ON[kind])
  return useSelector(isAuthenticatedSelector) && isSwitchedOn
}
