import { createSelector } from 'reselect'
import { cryptoBalancesSelector } from '@veltra/api/apiSlice'
import {
  isAssetOnHold,
  isParachainAsset,
  isStakingOrParachainAsset,
  underlyingAsset,
} from '@veltra/api/assetNames'
import { isEarnListStrategiesLoadingFirstTimeSelector } from '@veltra/earn/strategies'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { isVerificationStatusLoadingSelector } from '@veltra/onboarding/verification'
import { cryptoBalancesWithHistorySelector } from './selectors'

// Assets that are staked or bound in a parachain auction have balances of their own.

/** Staked ether has a code of its own. */
export const toUnderlyingAsset = (asset: string) => (asset === 'ETH2.S' ? 'ETH' : underlyingAsset(asset))

/** How much of the asset is bound in parachain auctions. */
export const parachainBalanceForAssetSelector = createCachedSelector(
  ({ assetId }: { assetId: string }) => assetId,
  ({ assetId }) =>
    createSelector([cryptoBalancesWithHistorySelector], balances =>
      Object.entries(balances ?? {})
        .filter(([asset]) => isParachainAsset(asset) && underlyingAsset(asset) === assetId)
        .reduce((total, [, { balance }]) => total.add(balance), new NumberValue(0))
        .toNumber(),
    ),
)

/** The user's balances of these assets that are staked or bound. */
export const stakingAndParachainAssetsForAssetsSelector = createCachedSelector(
  ({ assets }: { assets: readonly string[] }) => assets.join(),
  ({ assets }) =>
    createSelector([cryptoBalancesWithHistorySelector], (balances): readonly string[] =>
      Object.keys(balances ?? {}).filter(
        asset =>
          isStakingOrParachainAsset(asset) &&
          !isAssetOnHold(asset) &&
          assets.includes(toUnderlyingAsset(asset)),
      ),
    ),
)

export const parachainBalanceCountSelector = createSelector(
  [cryptoBalancesSelector],
  balances =>
    Object.values(balances ?? {}).filter(
      ({ asset, balance }) => isParachainAsset(asset) && Number(balance) > 0,
    ).length,
)
export const hasParachainBalanceCountSelector = (state: RootState) => parachainBalanceCountSelector(state) > 0

/** Which buttons to show depends on how far the user is verified and on what can earn. */
export const fundingStakingButtonsLoadingSelector = (state: RootState) =>
  isVerificationStatusLoadingSelector(state) || isEarnListStrategiesLoadingFirstTimeSelector(state)
