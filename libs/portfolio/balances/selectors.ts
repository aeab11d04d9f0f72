import { createSelector } from 'reselect'
import {
  balancesLoadingSelector,
  balancesWebSocketsHaveLoadedSelector,
  cryptoBalancesSelector,
  fiatBalancesSelector,
  openOrdersWebSocketsHaveLoadedSelector,
  spotOpenOrdersSelector,
  tickersHasBeenInitialized,
} from '@veltra/api/apiSlice'
import { FETCH_OPEN_ORDERS } from '@veltra/api/apiSlice/actions/openOrders'
import type { Balances } from '@veltra/api/apiSlice/actions/balances'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import {
  earnAllocatedBalanceForAssetSelector,
  earnOnHoldBalanceForAssetSelector,
} from '@veltra/earn/selectors'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { BaseAndQuoteParser } from '@veltra/market-data/assets/identifiers'
import { isStakingAsset, underlyingAsset } from '@veltra/api/assetNames'
import { getAvailableBalance } from './availableBalance'

export interface OfAsset {
  assetName: string
}

/** Whether the lists show small balances too. */
export const showAllAssetsSelector = ({ balances }: RootState) => balances.showAllAssets
/** What lists of assets leave out as too little, in US dollars. */
export const MIN_VISIBILITY_USD_PRICE = 0.1

// Assets that the user holds or has held

const takeHistory = (balances: Balances | null): Balances | null =>
  balances && Object.fromEntries(Object.entries(balances).filter(([, { has_history }]) => has_history))

export const fiatBalancesWithHistorySelector = createSelector([fiatBalancesSelector], takeHistory)
export const cryptoBalancesWithHistorySelector = createSelector([cryptoBalancesSelector], takeHistory)
/** Empty while the balances are not known. */
export const allBalancesWithHistorySelector = createSelector(
  [cryptoBalancesWithHistorySelector, fiatBalancesWithHistorySelector],
  (crypto, fiat): Balances => ({ ...crypto, ...fiat }),
)

const listAssets = (fiat: Balances | null, crypto: Balances | null): readonly string[] => [
  ...Object.keys(fiat ?? {}),
  ...Object.keys(crypto ?? {}),
]

export const balanceAssetsSelector = createSelector(
  [fiatBalancesSelector, cryptoBalancesSelector],
  listAssets,
)
export const balanceAssetsWithHistorySelector = createSelector(
  [fiatBalancesWithHistorySelector, cryptoBalancesWithHistorySelector],
  listAssets,
)

/** Null until the balances are known. */
export const hasNoBalancesSelector = createSelector(
  [fiatBalancesWithHistorySelector, cryptoBalancesWithHistorySelector],
  (fiat, crypto) => (fiat && crypto ? listAssets(fiat, crypto).length === 0 : null),
)

// One asset

/** Null when there is no such balance. */
export const BalanceSelector = (state: RootState, { assetName }: OfAsset): number | null => {
  const entry = fiatBalancesSelector(state)?.[assetName] ?? cryptoBalancesSelector(state)?.[assetName]
  return entry ? Number(entry.balance) : null
}

export const spotAssetBalanceSelector = (state: RootState, asset: OfAsset) =>
  new NumberValue(BalanceSelector(state, asset) ?? 0)
    .subtract(earnOnHoldBalanceForAssetSelector(state, asset))
    .toNumber()

/** Why nobody knows what is open. A list that is there, such as that of the feed, stays known when a later load fails. */
export const openOrdersErrorSelector = (state: RootState) =>
  openOrdersWebSocketsHaveLoadedSelector(state)
    ? undefined
    : apiErrorFromContextSelector(state, { context: FETCH_OPEN_ORDERS })

/** What is free for a new order; null while that can't be told. */
export const AvailableSpotBalanceSelector = createCachedSelector(
  ({ assetName }: OfAsset) => assetName,
  ({ assetName }) =>
    createSelector(
      [
        spotOpenOrdersSelector,
        state => BalanceSelector(state, { assetName }),
        state => userNftOffersSelector(state),
        openOrdersErrorSelector,
        BaseAndQuoteParser,
        state => earnOnHoldBalanceForAssetSelector(state, { assetName }),
      ],
      (...inputs) => getAvailableBalance(assetName, ...inputs),
    ),
)

/** The same for an asset that the user may not hold at all; null only while that can't be told. */
export const freeSpotBalanceSelector = (state: RootState, asset: OfAsset) =>
  hasNoBalancesSelector(state) !== null && BalanceSelector(state, asset) === null
    ? 0
    : AvailableSpotBalanceSelector(state, asset)

/** What open orders and offers for collectibles hold of the asset. */
export const ordersTotalVolumeOfAssetSelector = (state: RootState, asset: OfAsset) => {
  const held = new NumberValue(allBalancesWithHistorySelector(state)[asset.assetName]?.balance ?? 0)
    .subtract(AvailableSpotBalanceSelector(state, asset) ?? 0)
    .subtract(earnOnHoldBalanceForAssetSelector(state, asset))
  return Math.max(0, held.toNumber())
}

/** All that the user has of the asset, in whichever form; nothing while no balances are known. */
export const totalAssetBalanceSelector = createCachedSelector(
  ({ assetName }: OfAsset) => assetName,
  ({ assetName }) =>
    createSelector(
      [
        fiatBalancesSelector,
        cryptoBalancesSelector,
        state => earnAllocatedBalanceForAssetSelector(state, { assetName }),
        state => earnOnHoldBalanceForAssetSelector(state, { assetName }),
      ],
      (fiat, crypto, allocated, onHold) => {
        if (!fiat && !crypto) return undefined
        return Object.values({ ...fiat, ...crypto })
          .filter(({ asset }) => underlyingAsset(asset) === assetName && !isStakingAsset(asset))
          .reduce((total, { balance }) => total.add(balance), new NumberValue(allocated))
          .subtract(onHold)
          .toNumber()
      },
    ),
)

// How the balances stand

/** What went wrong with the requests of a context, such as an action's type. */
export const apiErrorFromContextSelector = ({ api }: RootState, { context }: { context: string }) =>
  api.apiErrors[context] as string | undefined

export const isBalancesLoadingSelector = (state: RootState) =>
  isAuthenticatedSelector(state)
    ? !balancesWebSocketsHaveLoadedSelector(state)
    : balancesLoadingSelector(state)

export const isBalancesLoadedSelector = (state: RootState) =>
  isAuthenticatedSelector(state)
    ? balancesWebSocketsHaveLoadedSelector(state)
    : !!(fiatBalancesSelector(state) ?? cryptoBalancesSelector(state))

/** True while they are NOT ready: callers use it as a loading flag. */
export const AreBalancesReadySelector = (state: RootState) =>
  !tickersHasBeenInitialized(state) || !fiatBalancesSelector(state) || !cryptoBalancesSelector(state)

export const remainingAcquisitionLimitSelector = ({ api }: RootState) => api.canadaRemainingAcquisitionLimit

// The slice

export const userNftOffersSelector = ({ balances }: RootState) => balances.userNftOffers
export const userNftBalancesSelector = ({ balances }: RootState) => balances.userNftBalances
export const userNftBalancesErrorSelector = ({ balances }: RootState) => balances.userNftError
export const nftTotalAmountSelector = ({ balances }: RootState) => balances.nftTotalAmount
export const userHasNftBalancesSelector = (state: RootState) => !!userNftBalancesSelector(state)
export const portfolioChartTypeSelector = ({ balances }: RootState) => balances.portfolioChartType
/** Absent until they have loaded. */
export const transferStatusesSelector = ({ balances }: RootState, { wallet }: { wallet: string }) =>
  balances.transferStatuses[wallet]
