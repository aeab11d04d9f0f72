import { useSelector } from 'react-redux'
import { AssetFormatter } from '@veltra/app-shared/formatting'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { GetFiatCurrencies } from '@veltra/market-data/assets/selectors'

/** Writes what the user can spend: money in cents, coins to the last decimal. */
export const useAmountFormatter = (assetId: string) => {
  const isMoney = assetId in useSelector(GetFiatCurrencies)
  return useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: isMoney ? 'display_decimals' : undefined,
  })
}
