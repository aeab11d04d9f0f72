import i18next from 'i18next'
import { mapValues, pickBy } from 'es-toolkit/object'
import { createSelector } from 'reselect'
import type {
  AccountLimits,
  WithdrawalAddress,
  WithdrawalMethod,
} from '@veltra/api/operations/fundingRecords'
import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { RootState } from '@veltra/framework/state'
import { isOffered, keepOffered, restrictionsSelectors } from '../blacklists'
import { BITCOIN_LIGHTNING_METHOD } from '../methodNames'
import type { ByAsset } from './actions'

/** Names an asset by its exchange code. */
interface OfAsset {
  assetName: string
}

// Methods

export { withdrawalMethodBlacklistSelector } from '../blacklists'

/** By asset, those that the app offers. */
const offeredMethodsSelector = createSelector(
  [({ withdrawal }: RootState) => withdrawal.methods, restrictionsSelectors.withdraw],
  (methods, restrictions) =>
    mapValues(methods, (ofAsset, asset) =>
      keepOffered(ofAsset, String(asset), restrictions),
    ) as ByAsset<WithdrawalMethod>,
)

export const withdrawalMethodsSelector = (
  state: RootState,
  { assetName }: OfAsset,
): readonly WithdrawalMethod[] => offeredMethodsSelector(state)[assetName] ?? EMPTY_ARRAY
/** The method of that name. */
export const withdrawalMethodByNameSelector = (
  state: RootState,
  { assetName, method }: OfAsset & { method?: string },
) => withdrawalMethodsSelector(state, { assetName }).find(({ name }) => name === method)
export const withdrawalMethodFromMethodsSelector = withdrawalMethodByNameSelector
export const loadedAllWithdrawalMethodsSelector = ({ withdrawal }: RootState) => withdrawal.loadedAllMethods

/** Of what is being prepared. */
export const withdrawalMethodSelector = ({ withdrawal }: RootState) => withdrawal.method
export const withdrawalAssetNameSelector = ({ withdrawal }: RootState) => withdrawal.asset

/** Without rules for its details, nobody can save an address for a method. */
const isValidatable = ({ validate = {} }: WithdrawalMethod) => Object.keys(validate).length > 0

const validatableMethodsSelector = createSelector([offeredMethodsSelector], methods =>
  pickBy(
    mapValues(methods, ofAsset => ofAsset.filter(isValidatable)) as ByAsset<WithdrawalMethod>,
    ofAsset => ofAsset.length > 0,
  ),
)

/** By asset. Some services, such as Interac, need no saved address, and so have nothing to validate. */
export const availableWithdrawalMethodsSelector = (
  state: RootState,
  { includeNonValidatable = false }: { includeNonValidatable?: boolean } = {},
): ByAsset<WithdrawalMethod> =>
  includeNonValidatable
    ? offeredMethodsSelector(state)
    : (validatableMethodsSelector(state) as ByAsset<WithdrawalMethod>)

// Where withdrawals go

/** By asset, without the addresses of orchestration. */
export const allWithdrawalAddressesSelector = ({ withdrawal }: RootState) => withdrawal.addresses
export const allWOAddressesSelector = ({ withdrawal }: RootState) => withdrawal.woAddresses
export const allAddressesForAssetSelector = (
  { withdrawal }: RootState,
  { assetName }: OfAsset,
): readonly WithdrawalAddress[] => withdrawal.addresses[assetName] ?? EMPTY_ARRAY

/** An invoice can be paid once, so nobody looks for it among the addresses. */
const addressesForUISelector = createSelector(
  [allWithdrawalAddressesSelector, restrictionsSelectors.withdraw],
  (addresses, restrictions) =>
    mapValues(addresses, (ofAsset, asset) =>
      ofAsset.filter(
        ({ method: name = '' }) =>
          name !== BITCOIN_LIGHTNING_METHOD && isOffered({ asset: String(asset), name }, restrictions),
      ),
    ),
)
export const allAddressesForAssetForUISelector = (
  state: RootState,
  { assetName }: OfAsset,
): readonly WithdrawalAddress[] => addressesForUISelector(state)[assetName] ?? EMPTY_ARRAY

/** An address of the asset by its id, wherever it is kept; absent while the list doesn't have it. */
export const withdrawalAddressSelector = (
  state: RootState,
  { assetName, addressId }: OfAsset & { addressId?: string },
): WithdrawalAddress | undefined =>
  [...allAddressesForAssetSelector(state, { assetName }), ...allWOAddressesSelector(state)].find(
    ({ id, asset = assetName }) => id === addressId && asset === assetName,
  )
export const lastWithdrawalAddressUsedSelector = ({ withdrawal }: RootState, { assetName }: OfAsset) =>
  withdrawal.lastWithdrawalAddressesUsed[assetName]

// The address that is being made or changed

export const newWithdrawalAddressNameSelector = ({ withdrawal }: RootState) => withdrawal.newAddressName
export const newWithdrawalAddressInfoSelector = ({ withdrawal }: RootState) => withdrawal.newAddressInfo
export const withdrawalAddressConfirmationNeededSelector = ({ withdrawal }: RootState) =>
  withdrawal.addressConfirmationNeeded

// What went wrong, and how withdrawals stand

export const withdrawalErrorSelector = ({ withdrawal }: RootState) => withdrawal.error
export const withdrawalChangeErrorSelector = ({ withdrawal }: RootState) => withdrawal.changeError
export const withdrawalErrorsSelector = ({ withdrawal }: RootState) => withdrawal.errors
/** How the last withdrawal ended. Unlike the error, no load of anything else ever changes it. */
export const withdrawalOutcomeSelector = ({ withdrawal }: RootState) => withdrawal.outcome
export const lastWithdrawalIdSelector = ({ withdrawal }: RootState) => withdrawal.lastReferenceId
export const withdrawalStatusesSelector = ({ withdrawal }: RootState) => withdrawal.withdrawalStatuses
/** Absent while they aren't loaded. */
export const withdrawalLimitsForAssetSelector = (
  { withdrawal }: RootState,
  { assetName }: OfAsset,
): AccountLimits | undefined => withdrawal.status[assetName]

// Switches and times

export const requestSignInTfaOnWithdrawFeatureEnabledSelector = createFeatureFlagSelector(
  'requestSignInTfaOnWithdraw',
)
export const temporaryFeatureFlagsSelector = ({ withdrawal }: RootState) =>
  withdrawal.temporaryFundingSDKFeatureFlags

export const withdrawalProcessingTimeSelector = createFeatureFlagSelector('withdrawalProcessingTime')
const localizedProcessingTimeSelector = createFeatureFlagSelector('withdrawalProcessingTimeLocalized')

/** In the language of the app, where there are words for it. */
export const withdrawalProcessingTimeForMethodSelector = (
  state: RootState,
  { method }: { method: string },
): string | undefined => {
  const { translationsKey, ...range } = localizedProcessingTimeSelector(state)?.[method] ?? {}
  if (translationsKey && i18next.exists(translationsKey)) return i18next.t(translationsKey, range)
  return withdrawalProcessingTimeSelector(state)?.[method] || undefined
}
