import { getCommonAssetName, underlyingAsset } from '@veltra/api/assetNames'
import type { NumericValue } from '@veltra/app-shared/formatting/writeDecimal'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'

/** How the flow writes what goes into a strategy or comes out of it: exactly, as elsewhere where users decide on an amount. */
export const useStakeFormat = (assetId: string) => {
  const formatter = useAmountFormatter(assetId)
  const name = getCommonAssetName(underlyingAsset(assetId))
  const format = (amount?: NumericValue | null) => formatter.format(amount || 0)
  return { formatter, format, formatWithName: (amount: NumericValue) => `${format(amount)} ${name}` }
}
