import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { DEFAULT_DECIMAL_PRECISION } from '@veltra/market-data/constants'

/** Gives what cuts an amount down to the decimals with which the asset can be moved. Rounded up it could be refused. */
export const useCutAmount = (assetName: string) => {
  const asset = useParameterizedSelector(assetSelector, { assetName })
  const decimals = asset?.funding_decimals ?? DEFAULT_DECIMAL_PRECISION
  return (amount: NumberInput) => new NumberValue(amount).withDecimals(decimals, true).toString()
}
