import {
  FundingPlaidPaymentInitiationEnabled,
  nativeOnboardingEnabledSelector,
  newExpressTierLimitsEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import type { RootState } from '@veltra/framework/state'
import { isLightningOfferedSelector } from '@veltra/funding/blacklists'
import { availableDepositMethodsSelector } from '@veltra/funding/deposits/selectors'
import { FundingMode } from '@veltra/funding/fundingMode'
import { isFundingMethodInterac } from '@veltra/funding/interac/isFundingMethodInterac'
import {
  isAssetPayPalDepositSupportedSelector,
  isPlaidAvailableInUserCountrySelector,
} from '@veltra/funding/linkedAccounts'
import {
  isAssetPlaidSupportedFunctionSelector,
  isPlaidEUAvailableSelector,
} from '@veltra/funding/plaidEU/selectors'
import { isPlaidUSAvailableSelector } from '@veltra/funding/plaidUS/selectors'
import { availableWithdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import {
  isExpressSelector,
  isFullyVerifiedSelector,
  isStarterTierSelector,
} from '@veltra/onboarding/state/tierSelectors'
import { BalanceSelector } from '@veltra/portfolio/balances/selectors'

interface ChosenAsset {
  assetId: string
  type: FundingMode
}

/** What the choice of an asset depends on, read when it is made: a list of hundreds needn't follow all of it. */
export const readSituation = (state: RootState, { assetId, type }: ChosenAsset) => {
  const deposits = availableDepositMethodsSelector(state, { filterNonGeneratedMethods: false })[assetId]
  const withdrawals = availableWithdrawalMethodsSelector(state, { includeNonValidatable: true })[assetId]
  return {
    choice: {
      hasNativeOnboarding: nativeOnboardingEnabledSelector(state),
      hasNewExpressLimits: newExpressTierLimitsEnabledSelector(state),
      isStarter: isStarterTierSelector(state),
      isExpress: isExpressSelector(state),
      isVerified: isFullyVerifiedSelector(state),
    },
    start: {
      balance: BalanceSelector(state, { assetName: assetId }) ?? 0,
      isAssetPayPalSupported: isAssetPayPalDepositSupportedSelector(state),
      isPlaidAvailableInUserCountry: isPlaidAvailableInUserCountrySelector(state),
      isAssetPlaidSupportedFunction: isAssetPlaidSupportedFunctionSelector(state),
      fundingPlaidPaymentInitiationEnabled: FundingPlaidPaymentInitiationEnabled(state),
      isPlaidEUAvailable: isPlaidEUAvailableSelector(state),
      isPlaidUSAvailable: isPlaidUSAvailableSelector(state),
      isInteracDepositsAvailable: type === FundingMode.Deposit && deposits?.some(isFundingMethodInterac),
      isInteracWithdrawalsAvailable:
        type === FundingMode.Withdraw && withdrawals?.some(isFundingMethodInterac),
      hasDepositBitcoinLightning: isLightningOfferedSelector(state, { mode: FundingMode.Deposit }),
      hasWithdrawalBitcoinLightning: isLightningOfferedSelector(state, { mode: FundingMode.Withdraw }),
    },
  }
}
