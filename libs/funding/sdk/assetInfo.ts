import { useSelector } from 'react-redux'
import { createSelector } from 'reselect'
import { assetsSelector } from '@veltra/market-data/assets'
import { legacyToModernAsset } from '../methods/methodRecord'
import type { FundingAssetInfo, FundingAssetInfoMap } from '../methods/types'

const FIAT_DECIMALS = 2
const CRYPTO_DECIMALS = 8

const assetInfoMapSelector = createSelector(
  [assetsSelector],
  (assets): FundingAssetInfoMap =>
    new Map(
      assets.map(({ asset, name, symbol, virtual, display_decimals, funding_decimals }) => {
        const usualDecimals = virtual ? CRYPTO_DECIMALS : FIAT_DECIMALS
        const info: FundingAssetInfo = {
          asset: legacyToModernAsset(asset),
          name,
          symbol,
          isFiat: !virtual,
          displayDecimals: display_decimals ?? usualDecimals,
          fundingDecimals: funding_decimals ?? usualDecimals,
        }
        return [info.asset, info]
      }),
    ),
)

/** The assets by their common names; empty until they have loaded. */
export const useAssetInfoMap = () => useSelector(assetInfoMapSelector)
