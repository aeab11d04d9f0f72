import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { getEarnMinAllocatableAmount } from '@veltra/earn/strategies'
import { NumberValue } from '@veltra/framework/NumberValue'
import { roundUp } from '@veltra/funding/methods/decimals'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion'
import { useFundingDecimals } from './useCutAmount'

/** The least that the strategy takes or gives back. It is worth some dollars, and rounded up so that it can be typed. */
export const useLeastAmount = (strategy: EarnStrategy) => {
  const price = useAssetValueConvertPrice(strategy.asset, 'USD')
  const decimals = useFundingDecimals(strategy.asset)
  return roundUp(new NumberValue(getEarnMinAllocatableAmount(strategy, price)), decimals)
}
