import { createSelector } from 'reselect'
import { createCachedSelector } from '@veltra/framework/selectors'
import { pairsMapSelector } from '../assets/selectors'
import { assetPairsSelector } from '../assetsList/reducer'

interface AssetParams {
  assetId: string
}

/** The ids of an asset's pairs, in the order of the market list once that is known. */
export const GetAssetPairIdsOfAssetByAssetId = createCachedSelector(
  ({ assetId }: AssetParams) => assetId,
  ({ assetId }) =>
    createSelector([pairsMapSelector, assetPairsSelector], (pairs, listed) => {
      const names = Object.values(pairs[assetId] ?? {}).map(({ name }) => name)
      if (listed.length === 0) return names
      const ofAsset = new Set(names)
      return listed.filter(name => ofAsset.has(name))
    }),
)
