import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type {
  AccountLimits,
  LightningRequest,
  NewWithdrawal,
  WithdrawalAddress,
  WithdrawalMethod,
  WithdrawalStatus,
} from '@veltra/api/operations/fundingRecords'
import type { ErrorItem } from '@veltra/api/reply'
import { createAction } from '@veltra/framework/createAction'

/** Lists by the exchange code of their asset. */
export type ByAsset<Item> = Readonly<Record<string, readonly Item[]>>

/** What the exchange found wrong with one field of an address. */
export type FieldError = ErrorItem

/** Details of an address, by their fields: "address", "tag" or those of a bank. */
export type AddressDetails = Readonly<Record<string, string>>

/** Switches of the remote configuration that the effects go by. */
export interface WithdrawalSwitches {
  readonly enableWithdrawalOrchestration: boolean
  readonly enableWithdrawalFeePinning: boolean
}

/** What the user has confirmed. */
export interface WithdrawalOrder extends Omit<NewWithdrawal, 'csrf_token'> {
  method: string
  /** Where the money is to go, as it was reviewed. Without it, the name alone decides. */
  destination?: WithdrawalAddress
  /** The method has to be activated before its first use. */
  needs_activation?: boolean
}

// Loads are skipped when all is there already, unless told to ask anew.

/** Of one asset, or of all. */
export const loadWithdrawalAddresses = createAction(
  'WITHDRAWAL/LOAD_ADDRESSES',
  (asset?: string, ignoreCache?: boolean) => ({ asset, ignoreCache }),
)
export const loadWithdrawalMethods = createAction(
  'WITHDRAWAL/LOAD_METHODS',
  (asset: string, force?: boolean) => ({ asset, force }),
)
export const loadAllWithdrawalMethods = createAction('WITHDRAWAL/LOAD_ALL_METHODS', (force?: boolean) => ({
  force,
}))
/** The limits of an asset, which the store keeps as its status; not to be taken for the statuses below. */
export const loadWithdrawalStatus = createAction(
  'WITHDRAWAL/LOAD_STATUS',
  (asset: string, ignoreCache?: boolean) => ({ asset, ignoreCache }),
)
/** Where the latest withdrawals stand, those of one asset or of all. */
export const loadWithdrawalStatuses = createAction(
  'WITHDRAWAL/LOAD_WITHDRAWAL_STATUSES',
  (asset?: string) => ({ asset }),
)

// Changes

/** Makes the address that the store holds. */
export const createWithdrawalAddress = createAction(
  'WITHDRAWAL/CREATE_ADDRESS',
  (options?: { withdrawal_orchestration?: boolean }) => ({ options }),
)
export const createWithdrawalAddressSucceeded = createAction('WITHDRAWAL/CREATE_ADDRESS_SUCCEEDED')
export const createWithdrawalAddressFailed = createAction(
  'WITHDRAWAL/CREATE_ADDRESS_FAILED',
  (error: ApiErrorCode) => ({ error }),
)
/** Gives the address of this id the name and the details that the store holds. */
export const updateWithdrawalAddress = createAction('WITHDRAWAL/UPDATE_ADDRESS', (addressId: string) => ({
  addressId,
}))
export const deleteWithdrawalAddress = createAction(
  'WITHDRAWAL/DELETE_ADDRESS',
  (address: WithdrawalAddress) => ({ address }),
)

/** Sends money out. */
export const createWithdrawal = createAction('WITHDRAWAL/CREATE', (order: WithdrawalOrder) => order)
export const createWithdrawalAttempted = createAction('WITHDRAWAL/CREATE_ATTEMPTED')
/** With the id by which the exchange lists it. */
export const createWithdrawalSucceeded = createAction(
  'WITHDRAWAL/CREATE_SUCCEEDED',
  (referenceId?: string) => ({ referenceId }),
)
/** Nothing has left the account, unless it is unknown: then nobody can tell yet. */
export const createWithdrawalFailed = createAction(
  'WITHDRAWAL/CREATE_FAILED',
  (error: ApiErrorCode, isUnknown = false) => ({ error, isUnknown }),
)
/** Something before it has failed. */
export const withdrawalNotSent = createAction('WITHDRAWAL/NOT_SENT', (error: ApiErrorCode) => ({ error }))

/** Reads an invoice of the Lightning network. */
export const decodeBitcoinLightningWithdrawalRequest = createAction(
  'WITHDRAWAL/DECODE_BITCOIN_LIGHTNING_REQUEST',
  (request: string) => ({ request }),
)

// What the store keeps

export const setWithdrawalAddresses = createAction(
  'WITHDRAWAL/SET_ADDRESSES',
  (addresses: ByAsset<WithdrawalAddress>) => addresses,
)
export const setWOAddresses = createAction(
  'WITHDRAWAL/SET_WO_ADDRESSES',
  (addresses: readonly WithdrawalAddress[]) => addresses,
)
export const setWithdrawalMethods = createAction(
  'WITHDRAWAL/SET_METHODS',
  (methods: ByAsset<WithdrawalMethod>) => ({ methods }),
)
export const setLoadedAllWithdrawalMethods = createAction('WITHDRAWAL/SET_LOADED_ALL_METHODS')
/** Names of methods by asset that the remote configuration has switched off. */
export const setWithdrawalMethodsBlacklistFromFundingSDK = createAction(
  'WITHDRAWAL/SET_BLACKLIST_FROM_FUNDING_SDK',
  (blacklistPerAssetFromSDK: ByAsset<string>) => ({ blacklistPerAssetFromSDK }),
)
export const setTemporaryFundingSDKFeatureFlags = createAction(
  'WITHDRAWAL/SET_TEMPORARY_FUNDING_SDK_FEATURE_FLAGS',
  (flags: Partial<WithdrawalSwitches>) => ({ flags }),
)
/** Of what is being prepared. Without a method, none is chosen. */
export const setWithdrawalMethod = createAction(
  'WITHDRAWAL/SET_METHOD',
  (asset: string, method?: WithdrawalMethod) => ({ asset, method }),
)
export const setWithdrawalLimits = createAction(
  'WITHDRAWAL/SET_LIMITS',
  (asset: string, limits?: AccountLimits) => ({ asset, limits }),
)
export const updateWithdrawalLimits = createAction(
  'WITHDRAWAL/UPDATE_LIMITS',
  (asset: string, limits: AccountLimits) => ({ asset, limits }),
)
export const clearAssetWithdrawalStatus = createAction('WITHDRAWAL/CLEAR_ASSET_STATUS', (asset: string) => ({
  asset,
}))
export const clearWithdrawalStatus = createAction('WITHDRAWAL/CLEAR_STATUS')
/** Without arguments nothing is wrong any more. */
export const setWithdrawalError = createAction(
  'WITHDRAWAL/SET_ERROR',
  (error?: ApiErrorCode, errors?: readonly FieldError[]) => ({ error, errors, changeError: error }),
)
/** Nothing could be loaded, which says nothing about any change. */
export const setWithdrawalLoadError = createAction('WITHDRAWAL/SET_LOAD_ERROR', (error?: ApiErrorCode) => ({
  error,
}))
export const setWithdrawalAddressConfirmationNeeded = createAction(
  'WITHDRAWAL/SET_ADDRESS_CONFIRMATION_NEEDED',
  (addressConfirmationNeeded?: boolean) => ({
    addressConfirmationNeeded: addressConfirmationNeeded ?? false,
  }),
)
export const setWithdrawalStatuses = createAction(
  'WITHDRAWAL/SET_WITHDRAWAL_STATUSES',
  (statuses: readonly WithdrawalStatus[]) => ({ statuses }),
)
export const setDecodedBitcoinLightningWithdrawalRequest = createAction(
  'WITHDRAWAL/SET_DECODED_BITCOIN_LIGHTNING_REQUEST',
  (data: LightningRequest | null) => ({ data }),
)
export const setLastWithdrawalAddressUsed = createAction(
  'WITHDRAWAL/SET_LAST_ADDRESS_USED',
  (asset: string, addressId: string) => ({ asset, addressId }),
)
export const withdrawalClearAll = createAction('WITHDRAWAL/CLEAR_ALL')

// The address that is being made or changed

export const setNewWithdrawalAddressName = createAction(
  'WITHDRAWAL/SET_NEW_ADDRESS_NAME',
  (name: string) => ({ name }),
)
/** Adds to the details that are there. */
export const setNewWithdrawalAddressInfo = createAction(
  'WITHDRAWAL/SET_NEW_ADDRESS_INFO',
  (info: AddressDetails) => ({ info }),
)
export const clearNewWithdrawalAddressInfoField = createAction(
  'WITHDRAWAL/CLEAR_NEW_ADDRESS_INFO_FIELD',
  (fieldName: string) => ({ fieldName }),
)
export const clearNewWithdrawalAddressInfo = createAction('WITHDRAWAL/CLEAR_NEW_ADDRESS_INFO')
/** Forgets the bank in between. */
export const clearWithdrawalAddressInterbankInfo = createAction('WITHDRAWAL/CLEAR_ADDRESS_INTERBANK_INFO')
export const clearWithdrawalAddress = createAction('WITHDRAWAL/CLEAR_ADDRESS')
