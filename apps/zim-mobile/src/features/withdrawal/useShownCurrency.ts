import { getCommonAssetName } from '@veltra/api/assetNames'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useToggleAssetValue } from '@veltra/funding/amounts/useToggleAssetValue'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'

/** Writes an amount of the asset in what the user has chosen to see. */
export const useShownCurrency = (assetId: string) => {
  const { amountAsset, currentAssetId, getConvertedValue, toggleAmountAsset } = useToggleAssetValue({
    assetId,
    amount: 0,
  })
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId: currentAssetId,
    decimalPrecision: 'funding_decimals',
  })
  return {
    amountAsset,
    toggleAmountAsset,
    name: getCommonAssetName(currentAssetId),
    format: (value: string) =>
      formatter.format(amountAsset === 'asset' ? value : String(getConvertedValue(value))),
  }
}
