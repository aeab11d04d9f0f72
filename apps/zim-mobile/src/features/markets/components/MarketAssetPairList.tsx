import type { Ref } from 'react'
import { RowList, type RowListHandle } from '@veltra/common-components/rowList'
import type { MarketListEntry } from '@veltra/market-data/assetsList'
import { SpotMarginListItem } from './SpotMarginListItem'

const toKey = ({ assetPairId }: MarketListEntry) => assetPairId

const renderItem = ({ base, quote = '' }: MarketListEntry) => <SpotMarginListItem base={base} quote={quote} />

interface MarketAssetPairListProps {
  data: readonly MarketListEntry[]
  scrollRef?: Ref<RowListHandle>
}

export const MarketAssetPairList = ({ data, scrollRef }: MarketAssetPairListProps) => (
  <RowList ref={scrollRef} data={data} keyExtractor={toKey} renderItem={renderItem} testID="markets" />
)
