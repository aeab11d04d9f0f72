import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { collateralHoldingsSelector, getCollateralAssets } from '../collateral'

/** What secures the user's margin trading. */
export const useCollateralAssets = ({ getConvertedPriceToAppCurrency }: ConversionFunctions) => {
  const holdings = useSelector(collateralHoldingsSelector)
  return useMemo(
    () => getCollateralAssets(holdings, getConvertedPriceToAppCurrency),
    [holdings, getConvertedPriceToAppCurrency],
  )
}
