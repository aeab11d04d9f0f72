import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useToggleAssetValue } from '@veltra/funding/amounts/useToggleAssetValue'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'

/** Writes an amount of the asset in what the user has chosen to see; a dash while nobody knows its value. */
export const useShownCurrency = (assetId: string) => {
  const { amountAsset, currentAssetId, getConvertedValue, toggleAmountAsset } = useToggleAssetValue({
    assetId,
    amount: 0,
  })
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId: currentAssetId,
    decimalPrecision: 'funding_decimals',
  })
  const hasPrice = !!useAssetValueConvertPrice(assetId, useSelector(quoteSelector))
  return {
    amountAsset,
    toggleAmountAsset,
    name: getCommonAssetName(currentAssetId),
    format: (value: string) => {
      if (amountAsset === 'asset') return formatter.format(value)
      return hasPrice ? formatter.format(String(getConvertedValue(value))) : '–'
    },
  }
}
