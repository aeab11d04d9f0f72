import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { depositLimitsForAssetSelector } from './deposits/selectors'
import { dailyRemainingUsd } from './remainingLimits'

/**
 * Whether the account can't deposit so much today. Without a price the exchange has to judge: nobody is kept from a deposit
 * that may be allowed.
 */
export const isBeyondDay = (limits: AccountLimits, amount: number, price: number | null) => {
  const left = dailyRemainingUsd(limits)
  if (left === undefined || price === null) return false
  return left <= 0 || new NumberValue(amount).multiply(price).gt(left)
}

/** Of one unit of the asset, in what its limits are counted in; null while it isn't known. */
export const useLimitPrice = (assetName: string) => {
  const { limit } = useParameterizedSelector(depositLimitsForAssetSelector, { assetName }) ?? {}
  return useAssetValueConvertPrice(assetName, limit?.asset ?? assetName)
}

/** What the account may deposit today. Whoever shows it has the limits loaded. */
export const useDayLimit = (assetName: string) => {
  const limits = useParameterizedSelector(depositLimitsForAssetSelector, { assetName }) ?? {}
  const price = useLimitPrice(assetName)
  const counted = limits.limit?.asset ?? assetName
  const isConverted = counted !== assetName && !!price
  return {
    ...limits,
    /** Absent while the limits aren't known. */
    left: dailyRemainingUsd(limits),
    isBeyond: (amount: number) => isBeyondDay(limits, amount, price),
    /** What amounts of the limits are told in: the asset itself, or while it has no price what the limits are counted in. */
    toldIn: isConverted ? assetName : counted,
    // Cents would change with every price.
    tell: (amount: NumberInput) => (isConverted ? new NumberValue(amount).divide(price, 0) : amount),
  }
}
