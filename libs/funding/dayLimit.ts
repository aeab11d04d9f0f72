import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { depositLimitsForAssetSelector } from './deposits/selectors'

/**
 * Whether the account can't deposit so much today. Without a price the exchange has to judge: nobody is kept from a deposit
 * that may be allowed.
 */
export const isBeyondDay = ({ limit, used }: AccountLimits, amount: number, price: number | null) => {
  if (!limit?.daily || price === null) return false
  const left = new NumberValue(limit.daily).subtract(used?.daily ?? 0)
  return left.lte(0) || left.lt(new NumberValue(amount).multiply(price))
}

/** Of one unit of the asset, in what its limits are counted in; null while it isn't known. */
export const useLimitPrice = (assetName: string) => {
  const { limit } = useParameterizedSelector(depositLimitsForAssetSelector, { assetName }) ?? {}
  return useAssetValueConvertPrice(assetName, limit?.asset ?? assetName)
}

/** How an amount of the limits is told: in the asset itself, or while it has no price in what the limits are counted in. */
export const useToldLimit = (assetName: string) => {
  const { limit } = useParameterizedSelector(depositLimitsForAssetSelector, { assetName }) ?? {}
  const price = useLimitPrice(assetName)
  const counted = limit?.asset ?? assetName
  const isConverted = counted !== assetName && !!price
  return {
    asset: isConverted ? assetName : counted,
    // Cents would change with every price.
    convert: (amount: NumberValue) => (isConverted ? amount.divide(price, 0) : amount),
  }
}
