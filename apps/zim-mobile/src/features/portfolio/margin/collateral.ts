import { createSelector } from 'reselect'
import { assetsWithCollateralValue } from '@veltra/market-data/assets/selectors'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  cryptoBalancesWithHistorySelector,
  fiatBalancesWithHistorySelector,
} from '@veltra/portfolio/balances/selectors'

interface CollateralHolding {
  readonly assetId: string
  /** The part of its worth that secures margin trading. */
  readonly collateralValue: number
  readonly balance: number
}

export interface CollateralAsset {
  readonly assetId: string
  readonly collateralValue: number
  /** What the holding secures, in the user's currency. */
  readonly price: number
}

/** What the user has of the assets that secure margin trading. */
export const collateralHoldingsSelector = createSelector(
  [assetsWithCollateralValue, fiatBalancesWithHistorySelector, cryptoBalancesWithHistorySelector],
  (assets, fiat, crypto): readonly CollateralHolding[] =>
    assets
      .map(({ asset, collateral_value }) => ({
        assetId: asset,
        collateralValue: Number(collateral_value),
        balance: Number((fiat?.[asset] ?? crypto?.[asset])?.balance),
      }))
      .filter(({ balance }) => !!balance),
)

/** The most valuable first. Without a price a holding secures nothing. */
export const getCollateralAssets = (
  holdings: readonly CollateralHolding[],
  getPrice: ConversionFunctions['getConvertedPriceToAppCurrency'],
): readonly CollateralAsset[] =>
  holdings
    .map(({ assetId, collateralValue, balance }) => ({
      assetId,
      collateralValue,
      price: (getPrice(assetId) ?? 0) * balance * collateralValue,
    }))
    .toSorted((one, other) => other.price - one.price)
