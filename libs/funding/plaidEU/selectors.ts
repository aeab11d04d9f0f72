import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { DepositMethod, PlaidInstitution } from '@veltra/api/operations/fundingRecords'
import type { RootState, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import { userCountrySelector } from '@veltra/user-account/identity'

const BANK_PAYMENTS = 'Deposits by payments from banks in Europe'

export const plaidSepaInstantEnabledSelector: Selector<boolean> = toCome(BANK_PAYMENTS, () => false)
export const plaidEUDepositAddressSelector: Selector<DepositMethod | undefined> = toCome(
  BANK_PAYMENTS,
  () => undefined,
)
export const plaidEUAssetIdSelector: Selector<string | undefined> = state =>
  plaidEUDepositAddressSelector(state)?.asset
export const isPlaidEUAvailableSelector: Selector<boolean> = toCome(BANK_PAYMENTS, () => false)
/** The currencies that can come from a linked bank, by the country of the user. */
export const plaidSupportedCountriesSelector: Selector<
  Readonly<Record<string, readonly string[] | undefined>>
> = toCome(BANK_PAYMENTS, () => NO_COUNTRIES)
const NO_COUNTRIES = {}
/** Whether banks can be linked in the user's country at all, be it in Europe or in the USA. */
export const isPlaidSupportedInUserCountrySelector: Selector<boolean> = state => {
  const country = userCountrySelector(state)
  return country === 'US' || !!plaidSupportedCountriesSelector(state)[country]?.length
}
/** What opens the bank's page for the payment under way. */
export const plaidLinkTokenSelector: Selector<string | null> = toCome(BANK_PAYMENTS, () => null)
/** How the last action of this type failed. */
export const plaidErrorSelector: (state: RootState, params: { action: string }) => ApiErrorCode | undefined =
  toCome(BANK_PAYMENTS, () => undefined)
/** The banks of the user's country; null until they have loaded. */
export const plaidInstitutionsForUserSelector: Selector<readonly PlaidInstitution[] | null> = toCome(
  BANK_PAYMENTS,
  () => null,
)
/** A bank that has loaded, by its id. */
export const plaidInstitutionFromInstitutionIdSelector: (
  state: RootState,
  params: { institutionId: string },
) => PlaidInstitution | undefined = toCome(BANK_PAYMENTS, () => undefined)
/** For one payment, as decimal texts. */
export const plaidEULimitsSelector: Selector<{ minimum?: string; maximum?: string } | undefined> = toCome(
  BANK_PAYMENTS,
  () => undefined,
)
/** The most that an instant payment takes, by asset. */
export const PLAID_EU_LIMITS: Readonly<Record<string, { instant?: { max?: number } } | undefined>> = toCome(
  BANK_PAYMENTS,
  {},
)
export const isAssetPlaidSupportedFunctionSelector: Selector<(assetId: string) => boolean> = toCome(
  BANK_PAYMENTS,
  () => isNeverSupported,
)
const isNeverSupported = () => false

export interface PlaidAvailability {
  assetId: string
  fundingPlaidPaymentInitiationEnabled: boolean
  isAssetPlaidSupportedFunction: (assetId: string) => boolean
  isPlaidUSAvailable: boolean
  isPlaidEUAvailable: boolean
}

/** Whether the asset can come from a linked bank. */
export const isPlaidDepositAvailable = ({
  assetId,
  fundingPlaidPaymentInitiationEnabled,
  isAssetPlaidSupportedFunction,
  isPlaidUSAvailable,
  isPlaidEUAvailable,
}: PlaidAvailability) =>
  assetId === 'USD'
    ? isPlaidUSAvailable
    : fundingPlaidPaymentInitiationEnabled && isPlaidEUAvailable && isAssetPlaidSupportedFunction(assetId)
