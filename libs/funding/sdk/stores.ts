import { BehaviorSubject } from 'rxjs'
import type { DepositAddress, WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { sessionChange$ } from '@veltra/framework/session'
import type { FundingChoice, FundingSDKGroupedListItems, FundingSDKMethod } from '../methods/types'

/**
 * An address or a bank account of the chosen asset: when depositing, where the exchange receives it; when withdrawing, one
 * from the user's address book. `asset` is the common name.
 */
export type FundingSDKAddress = Partial<DepositAddress> & Partial<WithdrawalAddress>

/** How a load stands. What has come before stays while it runs again, and when it fails then. */
export interface FundingSDKQuery {
  /** Nothing has come yet. */
  isLoading: boolean
  /** Nothing has come, and won't without another try. */
  isError: boolean
  error?: unknown
  refetch: () => unknown
}

/** What follows from the user's choice. All of it belongs to that choice; what isn't known yet is absent. */
export interface FundingSDKPrivateStore {
  /** The choice, without a method or network that the asset doesn't have. */
  basePublicStore: FundingChoice
  sdkQueries: { methods: FundingSDKQuery; addresses: FundingSDKQuery }
  sdkMethods?: readonly FundingSDKMethod[]
  /** Those of the chosen method, or of all methods while none is chosen. */
  sdkAddresses?: readonly FundingSDKAddress[]
  /** The chosen method, with limits and fees for the amount that the user has typed. */
  selectedSDKMethod?: FundingSDKMethod
  sdkGroupedListItemsPerGroupingMode?: FundingSDKGroupedListItems
  /** The exchange chooses itself how the money gets to the bank. */
  isWithdrawalOrchestration: boolean
}

export const INITIAL_SDK_PUBLIC_STORE: FundingChoice = {}

const LOADING: FundingSDKQuery = { isLoading: true, isError: false, refetch: () => {} }

export const INITIAL_SDK_PRIVATE_STORE_LOADING: FundingSDKPrivateStore = {
  basePublicStore: INITIAL_SDK_PUBLIC_STORE,
  sdkQueries: { methods: LOADING, addresses: LOADING },
  isWithdrawalOrchestration: false,
}

/** What the user has chosen. Screens change it through `useFundingSDKStateSetter` alone. */
export const sdkPublicStore$ = new BehaviorSubject(INITIAL_SDK_PUBLIC_STORE)

const derived$ = new BehaviorSubject(INITIAL_SDK_PRIVATE_STORE_LOADING)

/** Whether any screen reads the private store. Nothing is loaded for it before. */
export const isPrivateStoreRead$ = new BehaviorSubject(false)

/** What follows from the choice, kept up to date by the `FundingProvider`. */
export const sdkPrivateStore$ = {
  get value() {
    return derived$.value
  },
  subscribe(onChange: () => void) {
    const subscription = derived$.subscribe(onChange)
    subscription.add(() => isPrivateStoreRead$.next(derived$.observed))
    isPrivateStoreRead$.next(true)
    return subscription
  },
}

export const setPrivateStore = (state: FundingSDKPrivateStore) => derived$.next(state)

export const resetFundingSDK = () => {
  sdkPublicStore$.next(INITIAL_SDK_PUBLIC_STORE)
  derived$.next(INITIAL_SDK_PRIVATE_STORE_LOADING)
}
sessionChange$.subscribe(resetFundingSDK)
