import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { DEFAULT_DECIMAL_PRECISION } from '@veltra/market-data/constants'

/** With how many decimals the asset can be moved. */
export const useFundingDecimals = (assetName: string) =>
  useParameterizedSelector(assetSelector, { assetName })?.funding_decimals ?? DEFAULT_DECIMAL_PRECISION

/** Gives what cuts an amount down to the decimals with which the asset can be moved. Rounded up it could be refused. */
export const useCutAmount = (assetName: string) => {
  const decimals = useFundingDecimals(assetName)
  return (amount: NumberInput) => new NumberValue(amount).withDecimals(decimals, true).toString()
}
