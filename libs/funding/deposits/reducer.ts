/*
 * Keeps what the app knows about deposits: the methods for each asset, limits, statuses, errors
 * and the user's picks. Handlers copy the state and replace just what their action carries, so
 * data loaded for one asset leaves that of the others in place. Signing out, like clearing all,
 * goes back to the initial state, and a wrapper names the two fields to persist.
 */
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type {
  AccountLimits,
  DepositAddress,
  DepositMethod,
  DepositStatus,
} from '@veltra/api/operations/fundingRecords'
import { setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { isListOf, isOptional, isRecordOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import * as actions from './actions'
import { ERC20_TYPE_ID } from '../methodNames'

/**
 * In methods, a missing asset means not loaded, while an empty list means loaded with nothing to
 * offer; the selectors tell the two apart.
 */
export interface DepositState {
  /** By the exchange code of their asset; null until they have loaded. */
  readonly methods: actions.DepositMethods | null
  /** Names of methods that the remote configuration has switched off. */
  readonly blacklistPerAssetFromSDK: Readonly<Record<string, readonly string[]>>
  /** The methods whose warning the user has accepted. */
  readonly acceptedFundingWarningAddressIds: readonly string[]
  /**
   * An asset has no entry until its limits arrive. A reload leaves the old entry in place, so the
   * loading selector stays false meanwhile.
   */
  readonly limits: Readonly<Record<string, AccountLimits>>
  /** The invoice that was made last. */
  readonly bitcoinLightningDepositRequestAddress: string | null
  /** The name of the method that the user has picked for coins. */
  readonly selectedDepositMethodId?: string
  /**
   * Matched against the addresses inside the loaded methods. A newly created address replaces it
   * without changing selectedDepositMethodId.
   */
  readonly selectedCryptoAddress?: string
  /**
   * Loading methods successfully does not clear it.
   */
  readonly error?: ApiErrorCode
  /**
   * Kept apart from error, so that one failure does not overwrite the other.
   */
  readonly addressCreationError?: ApiErrorCode
  /** The latest of the asset that was asked for last, or of all; absent until they have loaded. */
  readonly depositStatuses?: readonly DepositStatus[]
  /** The name of the method that the user has picked for each currency. */
  readonly selectedFiatDepositMethodByAsset?: Readonly<Record<string, string>>
}

/**
 * Adds the deposit key to the shared state type only; the selectors rely on the reducer being
 * mounted under that name.
 */
declare module '@veltra/framework/state' {
  interface RootState {
    deposit: DepositState & PersistRecord
  }
}

/**
 * Shared by every reset, hence frozen. Optional fields are left out, so a reset drops errors,
 * statuses and picks.
 */
const INITIAL_STATE: DepositState = Object.freeze({
  methods: null,
  blacklistPerAssetFromSDK: {},
  acceptedFundingWarningAddressIds: [],
  limits: {},
  bitcoinLightningDepositRequestAddress: null,
})

/**
 * As 1 or 0 it drives the sort below: [Tron, ERC-20, Solana] becomes [ERC-20, Tron, Solana], the
 * rest keeping their order because the sort is stable.
 */
const isErc20 = ({ type_id }: DepositMethod) => type_id === ERC20_TYPE_ID

/** Most people have their Tether on Ethereum. */
const putErc20First = (methods: readonly DepositMethod[]) =>
  methods.toSorted((one, other) => Number(isErc20(other)) - Number(isErc20(one)))

/**
 * The new address goes in front: [B] becomes [A, B], with A marked as new. Methods of other names
 * are passed on unchanged.
 */
const addAddress = (methods: readonly DepositMethod[], name: string, address: DepositAddress) =>
  methods.map(method =>
    method.name === name
      ? { ...method, information: [{ ...address, is_new: true }, ...(method.information ?? [])] }
      : method,
  )

/**
 * USDT is spread last so that its sorted list wins over the one in the payload; without USDT in
 * the payload, the stored list stays.
 */
const reducer = createReducer<DepositState>(INITIAL_STATE, on => [
  on(actions.setDepositMethods, (state, { payload }) => ({
    ...state,
    methods: {
      ...state.methods,
      ...payload,
      ...(payload.USDT && { USDT: putErc20First(payload.USDT) }),
    },
  })),
  on(actions.setSelectedCryptoDepositAddress, (state, { payload }) => ({
    ...state,
    selectedDepositMethodId: payload.methodId,
    selectedCryptoAddress: payload.address,
  })),
  on(actions.depositAddressCreated, (state, { payload: { asset, method, information } }) => ({
    ...state,
    selectedCryptoAddress: information.address,
    methods: {
      ...state.methods,
      [asset]: addAddress(state.methods?.[asset] ?? [], method, information),
    },
  })),
  on(actions.setDepositError, (state, { payload }) => ({ ...state, error: payload.error })),
  on(actions.setDepositAddressCreationError, (state, { payload }) => ({
    ...state,
    addressCreationError: payload.error,
  })),
  on(actions.acceptedFiatDepositWarning, (state, { payload }) => ({
    ...state,
    acceptedFundingWarningAddressIds: [...state.acceptedFundingWarningAddressIds, payload.methodId],
  })),
  on(actions.setDepositStatuses, (state, { payload }) => ({ ...state, depositStatuses: payload.statuses })),
  on(actions.setDepositMethodsBlacklistFromFundingSDK, storePayload),
  on(actions.setDepositLimits, (state, { payload: { asset, limits } }) => ({
    ...state,
    limits: { ...state.limits, [asset]: limits },
  })),
  on(actions.setBitcoinLightingDepositRequestAddress, (state, { payload }) => ({
    ...state,
    bitcoinLightningDepositRequestAddress: payload.request,
  })),
  on(actions.setSelectedFiatDepositMethod, (state, { payload: { asset, selectedDepositMethod } }) => ({
    ...state,
    selectedFiatDepositMethodByAsset: {
      ...state.selectedFiatDepositMethodByAsset,
      [asset]: selectedDepositMethod,
    },
  })),
  on(actions.depositClearAll, () => INITIAL_STATE),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : INITIAL_STATE)),
])

/**
 * The picked methods are optional here because the initial state has none.
 */
export const depositReducer = persistReducer<DepositState>(
  {
    key: 'depositReducer',
    whitelist: ['acceptedFundingWarningAddressIds', 'selectedFiatDepositMethodByAsset'],
    kinds: {
      acceptedFundingWarningAddressIds: isListOf(isText),
      selectedFiatDepositMethodByAsset: isOptional(isRecordOf(isText)),
    },
    timeout: 0,
  },
  reducer,
)
