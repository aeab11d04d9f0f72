import { keyBy } from 'es-toolkit/array'
import type { Ref } from 'react'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { RowList, type RowListHandle } from '@veltra/common-components/rowList'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import { useViewableItemsChanged } from '@veltra/market-data/performance/useViewableItemsChanged'
import { TradeType } from '@veltra/market-data/tickers/Ticker'

const toKey = ({ assetPairId }: MarketRow) => assetPairId

const renderItem = ({ assetPairId, base, quote, tradeType }: MarketRow) => (
  <MarketListItem
    base={base}
    quote={quote}
    instrument={tradeType === TradeType.Futures ? assetPairId : undefined}
    period="24h"
    handlePolling={false}
    spacingHorizontal={5}
    spacingVertical={4}
  />
)

interface MarketAssetPairListProps {
  data: readonly MarketRow[]
  scrollRef?: Ref<RowListHandle>
}

export const MarketAssetPairList = ({ data, scrollRef }: MarketAssetPairListProps) => {
  const { handleViewableItemsChanged } = useViewableItemsChanged(keyBy(data, toKey), '24h', false)
  return (
    <RowList
      ref={scrollRef}
      data={data}
      keyExtractor={toKey}
      renderItem={renderItem}
      onViewableItemsChanged={handleViewableItemsChanged}
      testID="markets"
    />
  )
}
