import { uniqBy } from 'es-toolkit/array'
import { createSelector } from 'reselect'
import type { PlaidInstitution } from '@veltra/api/operations/linkedAccountRecords'
import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { RootState } from '@veltra/framework/state'
import { userCountrySelector } from '@veltra/user-account/identity'
import { createServiceMethodSelector } from '../deposits/selectors'
import './flags'
import './reducer'

// Where payments from banks are offered

export const plaidSepaInstantEnabledSelector = createFeatureFlagSelector('plaidSepaInstantEnabled')
/** The currencies that can come from a bank, by the country of the user. */
export const plaidSupportedCountriesSelector = createFeatureFlagSelector(
  'plaidPaymentInitiationSupportedCountries',
)
const blockListSelector = createFeatureFlagSelector('plaidPaymentInitiationBlockList')

const currenciesSelector = (state: RootState) =>
  plaidSupportedCountriesSelector(state)[userCountrySelector(state)]

/** Whether Plaid works in the user's country at all, be it in Europe or in the USA. */
export const isPlaidSupportedInUserCountrySelector = (state: RootState) =>
  userCountrySelector(state) === 'US' || !!currenciesSelector(state)?.length
export const isAssetPlaidSupportedFunctionSelector = createSelector(
  [currenciesSelector],
  (currencies = []) =>
    (assetId: string) =>
      currencies.includes(assetId),
)

export const plaidEUDepositAddressSelector = createServiceMethodSelector(({ plaid }) => plaid.depositAddress)
export const plaidEUAssetIdSelector = (state: RootState) => plaidEUDepositAddressSelector(state)?.asset
export const isPlaidEUAvailableSelector = (state: RootState) =>
  plaidEUDepositAddressSelector(state) !== undefined

export interface PlaidAvailability {
  assetId: string
  fundingPlaidPaymentInitiationEnabled: boolean
  isAssetPlaidSupportedFunction: (assetId: string) => boolean
  isPlaidUSAvailable: boolean
  isPlaidEUAvailable: boolean
}

/** Whether the asset can come from a bank. */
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

// What a payment may come to, and who gets it

/** For one payment, as decimal texts. They are in the currency of the method that was loaded last. */
export const plaidEULimitsSelector = createSelector([plaidEUDepositAddressSelector], method => ({
  minimum: method?.limits?.minimum,
  maximum: method?.limits?.maximum,
}))
/** The most that an instant payment takes, by asset. */
export const PLAID_EU_LIMITS: Readonly<Record<string, { instant?: { max?: number } } | undefined>> = {
  EUR: { instant: { max: 15_000 } },
}

const RECIPIENT = 'Veltra'

/** Who gets the money, as the user reads it at their bank. */
export const plaidEuAddressName = (state: RootState) =>
  String(plaidEUDepositAddressSelector(state)?.information?.[0]?.name ?? RECIPIENT)

// The banks

const FRESH_FOR = 3_600_000

/** Whether the list of banks needn't be loaded again. */
export const arePlaidInstitutionsFresh = (
  { plaid: { institutionsLastFetchTimestamp: last } }: RootState,
  now: number,
) => last !== null && now < last + FRESH_FOR

const institutionsSelector = createSelector(
  [({ plaid }: RootState) => plaid.institutions],
  // Keys that are numbers come in their order. While a list loads anew, a bank may have moved to another page.
  pages => pages && uniqBy(Object.values(pages).flat(), ({ institution_id }) => institution_id),
)
/** The banks of the user's country; null until some have loaded. */
export const plaidInstitutionsForUserSelector = createSelector(
  [institutionsSelector, userCountrySelector, blockListSelector],
  (institutions, country, blocking): readonly PlaidInstitution[] | null => {
    const blocked = new Set(blocking.blockList)
    return (
      institutions &&
      institutions.filter(
        ({ institution_id, country_codes }) =>
          !blocked.has(institution_id) && (country_codes?.includes(country) ?? true),
      )
    )
  },
)
const institutionsByIdSelector = createSelector(
  [institutionsSelector],
  institutions => new Map(institutions?.map(institution => [institution.institution_id, institution])),
)
/** A bank that has loaded, by its id. */
export const plaidInstitutionFromInstitutionIdSelector = (
  state: RootState,
  { institutionId }: { institutionId: string },
) => institutionsByIdSelector(state).get(institutionId)

// The payment under way

/** What opens the bank's page. */
export const plaidLinkTokenSelector = ({ plaid }: RootState) => plaid.linkToken
/** How the last action of this type failed. */
export const plaidErrorSelector = ({ plaid }: RootState, { action }: { action: string }) =>
  plaid.errors[action]
