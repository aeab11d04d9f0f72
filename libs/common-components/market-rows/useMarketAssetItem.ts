import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { AssetPairLeverage, GetAssetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { useLiveRow } from './useLiveRow'
import { useSparkline } from './useSparkline'

interface PairRow {
  base: string
  quote: string
  period: TimePeriod
  handlePolling?: boolean
}

/** What the row of a pair shows beside its live figures, which it keeps live. */
export const useMarketAssetItem = ({ base, quote, period, handlePolling }: PairRow) => {
  const assetPairId = base + quote
  const pair = useParameterizedSelector(GetAssetPairFromAssetPairId, { assetPairId })
  // Without a name in the feed there is nothing to subscribe to.
  useLiveRow({ base, quote }, quote, !!pair?.websockets_name)
  return {
    ...useSparkline({ base, quote, period, handlePolling }),
    leverage: useParameterizedSelector(AssetPairLeverage, { assetPairId }),
  }
}
