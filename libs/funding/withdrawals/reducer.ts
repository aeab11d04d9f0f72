import { omit } from 'es-toolkit/object'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type {
  AccountLimits,
  LightningRequest,
  WithdrawalAddress,
  WithdrawalMethod,
  WithdrawalStatus,
} from '@veltra/api/operations/fundingRecords'
import { setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { isRecordOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { FundingOutcome } from '../results/getOutcome'
import * as actions from './actions'

export interface WithdrawalState {
  /** By the exchange code of their asset, without those of orchestration. */
  readonly addresses: actions.ByAsset<WithdrawalAddress>
  /** Those that serve several methods, among which the exchange chooses. */
  readonly woAddresses: readonly WithdrawalAddress[]
  readonly methods: actions.ByAsset<WithdrawalMethod>
  /** Names of methods that the remote configuration has switched off. */
  readonly blacklistPerAssetFromSDK: actions.ByAsset<string>
  /** The limits of each asset. */
  readonly status: Readonly<Record<string, AccountLimits | undefined>>
  /** The address that was made or changed last waits for the user's answer to an e-mail. */
  readonly addressConfirmationNeeded: boolean
  readonly loadedAllMethods: boolean
  /** Ids of addresses by asset. */
  readonly lastWithdrawalAddressesUsed: Readonly<Record<string, string>>
  readonly bitcoinLightningWithdrawalRequest: LightningRequest | null
  readonly temporaryFundingSDKFeatureFlags: actions.WithdrawalSwitches
  /** What is being prepared, be it a withdrawal or an address. */
  readonly asset?: string
  readonly method?: WithdrawalMethod
  readonly newAddressName?: string
  readonly newAddressInfo?: actions.AddressDetails
  readonly error?: ApiErrorCode
  readonly errors?: readonly actions.FieldError[]
  /** Why the last change has failed, whatever has loaded or failed to since. */
  readonly changeError?: ApiErrorCode
  /** Of the last withdrawal, and of nothing else; absent while one is under way. */
  readonly outcome?: FundingOutcome
  /** Of the last that was accepted: the id by which the exchange lists it. */
  readonly lastReferenceId?: string
  /** The latest of the asset that was asked for last, or of all; absent until they have loaded. */
  readonly withdrawalStatuses?: readonly WithdrawalStatus[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    withdrawal: WithdrawalState & PersistRecord
  }
}

const INITIAL_STATE: WithdrawalState = Object.freeze({
  addresses: {},
  woAddresses: [],
  methods: {},
  blacklistPerAssetFromSDK: {},
  status: {},
  addressConfirmationNeeded: false,
  loadedAllMethods: false,
  lastWithdrawalAddressesUsed: {},
  bitcoinLightningWithdrawalRequest: null,
  temporaryFundingSDKFeatureFlags: {
    enableWithdrawalOrchestration: false,
    enableWithdrawalFeePinning: false,
  },
})

const forget = (state: WithdrawalState, fields: readonly (keyof WithdrawalState)[]) =>
  omit(state, fields) as WithdrawalState

/** Without the bank in between. */
const pickBankItself = (info: actions.AddressDetails): actions.AddressDetails =>
  Object.fromEntries(Object.entries(info).filter(([field]) => !field.startsWith('inter')))

const reducer = createReducer<WithdrawalState>(INITIAL_STATE, on => [
  on(actions.setWithdrawalAddresses, (state, { payload }) => ({ ...state, addresses: payload })),
  on(actions.setWOAddresses, (state, { payload }) => ({ ...state, woAddresses: payload })),
  on(actions.setWithdrawalMethods, storePayload),
  on(actions.setLoadedAllWithdrawalMethods, state => ({ ...state, loadedAllMethods: true })),
  on(actions.setWithdrawalMethodsBlacklistFromFundingSDK, storePayload),
  on(actions.setTemporaryFundingSDKFeatureFlags, (state, { payload }) => ({
    ...state,
    temporaryFundingSDKFeatureFlags: { ...state.temporaryFundingSDKFeatureFlags, ...payload.flags },
  })),
  on(actions.setWithdrawalMethod, storePayload),
  on(actions.setWithdrawalLimits, (state, { payload: { asset, limits } }) => ({
    ...state,
    status: { ...state.status, [asset]: limits },
  })),
  on(actions.updateWithdrawalLimits, (state, { payload: { asset, limits } }) => ({
    ...state,
    status: { ...state.status, [asset]: { ...state.status[asset], ...limits } },
  })),
  on(actions.clearAssetWithdrawalStatus, (state, { payload }) => ({
    ...state,
    status: omit(state.status, [payload.asset]),
  })),
  on(actions.clearWithdrawalStatus, state => ({ ...state, status: {} })),
  on(actions.setWithdrawalError, storePayload),
  on(actions.setWithdrawalLoadError, (state, { payload }) => ({
    ...state,
    error: payload.error ?? state.changeError,
  })),
  on(actions.setWithdrawalAddressConfirmationNeeded, storePayload),
  on(actions.setWithdrawalStatuses, (state, { payload }) => ({
    ...state,
    withdrawalStatuses: payload.statuses,
  })),
  on(actions.setDecodedBitcoinLightningWithdrawalRequest, (state, { payload }) => ({
    ...state,
    bitcoinLightningWithdrawalRequest: payload.data,
  })),
  on(actions.setLastWithdrawalAddressUsed, (state, { payload: { asset, addressId } }) => ({
    ...state,
    lastWithdrawalAddressesUsed: { ...state.lastWithdrawalAddressesUsed, [asset]: addressId },
  })),

  on(actions.createWithdrawal, state => forget(state, ['outcome'])),
  on(actions.createWithdrawalSucceeded, (state, { payload }) => ({
    ...state,
    outcome: { status: 'accepted' },
    lastReferenceId: payload.referenceId,
  })),
  on(actions.createWithdrawalFailed, (state, { payload: { error, isUnknown } }) => ({
    ...state,
    outcome: { status: isUnknown ? 'unknown' : 'refused', error },
  })),
  on(actions.withdrawalNotSent, (state, { payload: { error } }) => ({
    ...state,
    outcome: { status: 'refused', error },
  })),

  on(actions.setNewWithdrawalAddressName, (state, { payload }) => ({
    ...state,
    newAddressName: payload.name,
  })),
  on(actions.setNewWithdrawalAddressInfo, (state, { payload }) => ({
    ...state,
    newAddressInfo: { ...state.newAddressInfo, ...payload.info },
  })),
  on(actions.clearNewWithdrawalAddressInfoField, (state, { payload }) => ({
    ...state,
    newAddressInfo: state.newAddressInfo && omit(state.newAddressInfo, [payload.fieldName]),
  })),
  on(actions.clearNewWithdrawalAddressInfo, state => forget(state, ['newAddressInfo'])),
  on(actions.clearWithdrawalAddressInterbankInfo, state => ({
    ...state,
    newAddressInfo: state.newAddressInfo && pickBankItself(state.newAddressInfo),
  })),
  on(actions.clearWithdrawalAddress, state =>
    forget(state, ['asset', 'newAddressName', 'newAddressInfo', 'error', 'errors', 'changeError']),
  ),

  on(actions.withdrawalClearAll, () => INITIAL_STATE),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : INITIAL_STATE)),
])

export const withdrawalReducer = persistReducer<WithdrawalState>(
  {
    key: 'withdrawalReducer',
    whitelist: ['lastWithdrawalAddressesUsed'],
    kinds: { lastWithdrawalAddressesUsed: isRecordOf(isText) },
    timeout: 0,
  },
  reducer,
)
