import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type {
  AccountLimits,
  DepositAddress,
  DepositMethod,
  DepositStatus,
} from '@veltra/api/operations/fundingRecords'
import { createAction } from '@veltra/framework/createAction'

/** Methods by the exchange code of their asset. */
export type DepositMethods = Readonly<Record<string, readonly DepositMethod[]>>

/** The exchange has made an address for a method, which is given by its name. */
export const depositAddressCreated = createAction(
  'DEPOSIT/ADDRESS_CREATED',
  (asset: string, method: string, information: DepositAddress) => ({ asset, method, information }),
)
/** The exchange has left an address out that it has just made. */
export const newAddressNotListed = createAction('DEPOSIT/NEW_ADDRESS_NOT_LISTED')

// Loads are skipped when all is there already, unless forced.

export const loadAssetDepositMethods = createAction(
  'DEPOSIT/LOAD_ASSET_DEPOSIT_METHODS',
  (asset: string, force?: boolean) => ({ asset, force }),
)
/** Takes an address that was made a moment ago, and which the exchange may not list yet. */
export const loadAllDepositMethods = createAction(
  'DEPOSIT/LOAD_ALL_DEPOSIT_METHODS',
  (force?: boolean, createdAddress?: ReturnType<typeof depositAddressCreated>) => ({ force, createdAddress }),
)
export const loadDepositLimits = createAction(
  'DEPOSIT/LOAD_DEPOSIT_LIMITS',
  (asset: string, force?: boolean) => ({ asset, force }),
)
/** Of one asset, or of all. */
export const loadDepositStatuses = createAction('DEPOSIT/LOAD_DEPOSIT_STATUSES', (asset?: string) => ({
  asset,
}))

/** Before the first use of a method that asks for it. */
export const activateDepositMethod = createAction(
  'DEPOSIT/ACTIVATE_DEPOSIT_METHOD',
  (asset: string, method: string) => ({ asset, method }),
)
export const createDepositAddress = createAction(
  'DEPOSIT/CREATE_DEPOSIT_ADDRESS',
  (asset: string, method: string, otp?: string | null) => ({ asset, method, otp }),
)
/** Asks for an invoice of so much Bitcoin. */
export const createBitcoinLightningDepositRequest = createAction(
  'DEPOSIT/CREATE_BITCOIN_LIGHTNING_DEPOSIT_REQUEST',
  (amount: string) => ({ amount }),
)

// What the store keeps

export const setDepositMethods = createAction(
  'DEPOSIT/SET_DEPOSIT_METHODS',
  (methods: DepositMethods) => methods,
)
export const setDepositError = createAction('DEPOSIT/SET_ERROR', (error?: ApiErrorCode) => ({ error }))
export const setDepositAddressCreationError = createAction(
  'DEPOSIT/SET_ADDRESS_CREATION_ERROR',
  (error?: ApiErrorCode) => ({ error }),
)
export const setDepositStatuses = createAction(
  'DEPOSIT/SET_DEPOSIT_STATUSES',
  (statuses: readonly DepositStatus[]) => ({ statuses }),
)
export const setDepositLimits = createAction(
  'DEPOSIT/SET_DEPOSIT_LIMITS',
  (asset: string, limits: AccountLimits) => ({ asset, limits }),
)
export const setBitcoinLightingDepositRequestAddress = createAction(
  'DEPOSIT/SET_BITCOIN_LIGHTNING_DEPOSIT_REQUEST_ADDRESS',
  (request: string | null) => ({ request }),
)
/** Takes the method's name. */
export const setSelectedCryptoDepositAddress = createAction(
  'DEPOSIT/SET_SELECTED_CRYPTO_DEPOSIT_ADDRESS',
  (methodId: string, address: string) => ({ methodId, address }),
)
export const setSelectedFiatDepositMethod = createAction(
  'DEPOSIT/SET_SELECTED_FIAT_DEPOSIT_METHOD',
  (asset: string, selectedDepositMethod: string) => ({ asset, selectedDepositMethod }),
)
export const acceptedFiatDepositWarning = createAction(
  'DEPOSIT/ACCEPTED_FIAT_DEPOSIT_WARNING',
  (methodId: string) => ({ methodId }),
)
/** Names of methods by asset that the remote configuration has switched off. */
export const setDepositMethodsBlacklistFromFundingSDK = createAction(
  'DEPOSIT/SET_BLACKLIST_FROM_FUNDING_SDK',
  (blacklistPerAssetFromSDK: Readonly<Record<string, readonly string[]>>) => ({ blacklistPerAssetFromSDK }),
)
export const depositClearAll = createAction('DEPOSIT/CLEAR_ALL')

// Methods of services that keep them themselves; without one, the service isn't offered.

export const setPayPalDepositMethod = createAction(
  'PAYPAL/SET_PAYPAL_DEPOSIT_METHOD',
  (payPalDepositMethod?: DepositMethod) => ({ payPalDepositMethod }),
)
export const setPlaidUSDepositMethod = createAction(
  'PLAID_US/SET_PLAID_US_DEPOSIT_METHOD',
  (plaidDepositMethod?: DepositMethod) => ({ plaidDepositMethod }),
)
export const setPlaidEUDepositMethod = createAction(
  'PLAID/SET_PLAID_EU_DEPOSIT_METHOD',
  (plaidDepositMethod?: DepositMethod) => ({ plaidDepositMethod }),
)
