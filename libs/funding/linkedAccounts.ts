import { createSelector } from 'reselect'
import { FundingPlaidPaymentInitiationEnabled } from '@veltra/app-shared/flags/featureSelectors'
import type { RootState } from '@veltra/framework/state'
import { userCountrySelector } from '@veltra/user-account/identity'
import { plaidEULastSelectedInstitutionIdsSelector } from './depositDraft'
import { payPalDepositsEnabledSelector } from './deposits/selectors'
import { isAssetPayPalSupportedSelector } from './payPal/selectors'
import {
  isAssetPlaidSupportedFunctionSelector,
  isPlaidDepositAvailable,
  isPlaidEUAvailableSelector,
  isPlaidSupportedInUserCountrySelector,
  plaidInstitutionsForUserSelector,
} from './plaidEU/selectors'
import { isPlaidUSAvailableSelector } from './plaidUS/selectors'

// Which deposits can come from accounts that the user links.

const isNeverSupported = () => false

/** Gives a function of an exchange code. */
export const isAssetPayPalDepositSupportedSelector = (state: RootState) =>
  payPalDepositsEnabledSelector(state) ? isAssetPayPalSupportedSelector(state) : isNeverSupported

export const isPlaidAvailableSelector = createSelector(
  [FundingPlaidPaymentInitiationEnabled, isPlaidEUAvailableSelector, isPlaidUSAvailableSelector],
  (isPaymentEnabled, isAvailable, isPlaidAvailableUS) => ({
    isPlaidAvailableEU: isPaymentEnabled && isAvailable,
    isPlaidAvailableUS,
  }),
)

export const isPlaidAvailableInUserCountrySelector = (state: RootState) => {
  if (!isPlaidSupportedInUserCountrySelector(state)) return false
  const { isPlaidAvailableEU, isPlaidAvailableUS } = isPlaidAvailableSelector(state)
  return userCountrySelector(state) === 'US' ? isPlaidAvailableUS : isPlaidAvailableEU
}

/** Whether the user can pay the asset in from a bank that they link, or where they approve the payment. */
export const isPlaidDepositOfferedSelector = (state: RootState, { assetName }: { assetName: string }) =>
  isPlaidAvailableInUserCountrySelector(state) &&
  isPlaidDepositAvailable({
    assetId: assetName,
    fundingPlaidPaymentInitiationEnabled: FundingPlaidPaymentInitiationEnabled(state),
    isAssetPlaidSupportedFunction: isAssetPlaidSupportedFunctionSelector(state),
    isPlaidUSAvailable: isPlaidUSAvailableSelector(state),
    isPlaidEUAvailable: isPlaidEUAvailableSelector(state),
  })

/** The banks of the user's country, first those that the user has picked last; null until they have loaded. */
export const plaidEUInstitutionsForUserSelector = createSelector(
  [plaidInstitutionsForUserSelector, plaidEULastSelectedInstitutionIdsSelector],
  (institutions, lastIds) => {
    if (!institutions || lastIds.length === 0) return institutions
    const placeOf = new Map(lastIds.map((id, place) => [id, place]))
    return institutions.toSorted(
      (one, other) =>
        (placeOf.get(one.institution_id) ?? lastIds.length) -
        (placeOf.get(other.institution_id) ?? lastIds.length),
    )
  },
)
