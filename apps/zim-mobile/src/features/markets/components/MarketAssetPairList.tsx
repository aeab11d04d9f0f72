import { FlashList, type FlashListRef } from '@shopify/flash-list'
import type { Ref } from 'react'
import type { MarketListEntry } from '@veltra/market-data/assetsList'
import { SpotMarginListItem } from './SpotMarginListItem'

const toKey = ({ assetPairId }: MarketListEntry) => assetPairId

const renderItem = ({ item }: { item: MarketListEntry }) => (
  <SpotMarginListItem base={item.base} quote={item.quote ?? ''} />
)

interface MarketAssetPairListProps {
  data: readonly MarketListEntry[]
  scrollRef?: Ref<FlashListRef<MarketListEntry>>
}

export const MarketAssetPairList = ({ data, scrollRef }: MarketAssetPairListProps) => (
  <FlashList ref={scrollRef} data={data} keyExtractor={toKey} renderItem={renderItem} testID="markets" />
)
