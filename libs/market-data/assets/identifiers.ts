import { createSelector } from 'reselect'
import { legacyToModernAssetPairId, modifiedAssetNames, nonStakingAsset } from '@veltra/api/assetNames'
import { allAssetsMapSelector, assetPairsByNameSelector, assetsMapSelector } from './selectors'

/** Gives a function from an asset id to the name that users see. */
export const AssetNameGetter = createSelector([allAssetsMapSelector], assets => (assetId: string) => {
  const id = nonStakingAsset(assetId)
  return modifiedAssetNames[id] ?? assets[id]?.name ?? id
})

export interface BaseAndQuote {
  base?: string
  quote?: string
}

/**
 * Gives a function that splits a pair id, modern or legacy, into its assets. The result is empty for what is no pair,
 * such as the symbol of a future.
 */
export const BaseAndQuoteParser = createSelector(
  [assetsMapSelector, assetPairsByNameSelector],
  (assets, pairs) =>
    (assetPairId?: string): BaseAndQuote => {
      if (!assetPairId) return {}
      const pair = pairs[legacyToModernAssetPairId(assetPairId)]
      if (pair) return { base: pair.base_asset, quote: pair.quote_asset }
      const base = Object.keys(assets).find(
        asset => assetPairId.startsWith(asset) && assetPairId.slice(asset.length) in assets,
      )
      return base ? { base, quote: assetPairId.slice(base.length) } : {}
    },
)
