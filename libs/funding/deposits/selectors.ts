import { mapValues } from 'es-toolkit/object'
import { createSelector } from 'reselect'
import type { AccountLimits, DepositAddress, DepositMethod } from '@veltra/api/operations/fundingRecords'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { depositMethodsBlacklistSelector, isOffered, keepOffered, restrictionsSelectors } from '../blacklists'
import {
  loadAllDepositMethods,
  loadAssetDepositMethods,
  loadDepositLimits,
  type DepositMethods,
} from './actions'

/** Names an asset by its exchange code. */
interface OfAsset {
  assetName: string
}

const methodsSelector = ({ deposit }: RootState) => deposit.methods
const NO_METHODS: DepositMethods = Object.freeze({})

// What there is

export const depositMethodsLoadedSelector = (state: RootState) => methodsSelector(state) !== null
export const depositMethodsLoadedForAssetSelector = (state: RootState, { assetName }: OfAsset) =>
  methodsSelector(state)?.[assetName] !== undefined
export const isDepositMethodsLoadingSelector = (state: RootState) =>
  [loadAllDepositMethods, loadAssetDepositMethods].some(({ type }) => loadingActionSelector(state, type))
export const hasDepositMethodsSelector = (state: RootState) =>
  Object.values(methodsSelector(state) ?? NO_METHODS).some(methods => methods.length > 0)

export const depositMethodsForAssetSelector = (state: RootState, { assetName }: OfAsset) =>
  methodsSelector(state)?.[assetName] ?? EMPTY_ARRAY
// What the app offers of it

export { depositMethodsBlacklistSelector }
/** Whether the app offers PayPal; the exchange has to offer it, too. */
export const payPalDepositsEnabledSelector = (state: RootState) =>
  !depositMethodsBlacklistSelector(state).includes('PayPal')

const offeredMethodsSelector = createSelector(
  [methodsSelector, restrictionsSelectors.deposit],
  (methods, restrictions) =>
    mapValues(methods ?? NO_METHODS, (ofAsset, asset) =>
      keepOffered(ofAsset, String(asset), restrictions),
    ) as DepositMethods,
)

/** Whether the user can be told where to send the money. Some accounts are opened for them when they first ask. */
const isGenerated = ({ information = [], needs_activation = false }: DepositMethod) =>
  information.length > 0 || needs_activation

const generatedMethodsSelector = createSelector(
  [offeredMethodsSelector],
  methods => mapValues(methods, ofAsset => ofAsset.filter(isGenerated)) as DepositMethods,
)

export const availableDepositMethodsForAssetSelector = (state: RootState, { assetName }: OfAsset) =>
  offeredMethodsSelector(state)[assetName] ?? EMPTY_ARRAY
export const availableDepositMethodsSelector = (
  state: RootState,
  { filterNonGeneratedMethods }: { filterNonGeneratedMethods: boolean },
) => (filterNonGeneratedMethods ? generatedMethodsSelector(state) : offeredMethodsSelector(state))
/** Those with an address or an account; the first is the asset's usual one. */
export const generatedDepositMethodsForAssetSelector = (state: RootState, { assetName }: OfAsset) =>
  generatedMethodsSelector(state)[assetName] ?? EMPTY_ARRAY

/** The method of that name. */
export const depositMethodSelector = (
  state: RootState,
  { assetName, method }: OfAsset & { method: string },
): DepositMethod | undefined =>
  availableDepositMethodsForAssetSelector(state, { assetName }).find(({ name }) => name === method)

/** For methods that services keep themselves: absent while the app doesn't offer them. */
export const createServiceMethodSelector = (select: (state: RootState) => DepositMethod | undefined) =>
  createSelector([select, restrictionsSelectors.deposit], (method, restrictions) =>
    method && isOffered(method, restrictions) ? method : undefined,
  )

// What the user has picked

/** Absent while the asset's methods are not loaded. */
export const selectedCryptoMethodSelector = (state: RootState, asset: OfAsset): DepositMethod | undefined =>
  availableDepositMethodsForAssetSelector(state, asset).find(
    ({ name }) => name === state.deposit.selectedDepositMethodId,
  ) ??
  generatedDepositMethodsForAssetSelector(state, asset)[0] ??
  availableDepositMethodsForAssetSelector(state, asset)[0]

export const selectedCryptoAddressSelector = (
  state: RootState,
  asset: OfAsset,
): Partial<DepositAddress> | undefined =>
  depositMethodsForAssetSelector(state, asset)
    .flatMap(({ information = [] }) => information)
    .find(({ address }) => address !== undefined && address === state.deposit.selectedCryptoAddress)

// Limits, requests and where deposits stand

export const depositLimitsForAssetSelector = (
  { deposit }: RootState,
  { assetName }: OfAsset,
): AccountLimits | undefined => deposit.limits[assetName]
/** Limits that are loaded anew count as there. */
export const loadingDepositLimitsSelector = (state: RootState, asset: OfAsset) =>
  !depositLimitsForAssetSelector(state, asset) && loadingActionSelector(state, loadDepositLimits.type)

export const depositStatusesSelector = ({ deposit }: RootState) => deposit.depositStatuses
export const bitcoinLightningDepositRequestAddressSelector = ({ deposit }: RootState) =>
  deposit.bitcoinLightningDepositRequestAddress
