import { underlyingAsset } from '@veltra/api/assetNames'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'

/** Writes amounts of an asset: of a coin every fraction counts, of a currency only the cents. */
export const useAmountFormat = (assetId: string) => {
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: underlyingAsset(assetId) })
  return useGetFormattedValueAndCommonName({
    assetId,
    shouldPadDecimals: true,
    decimalPrecision: isFiat ? 'display_decimals' : undefined,
  })
}
