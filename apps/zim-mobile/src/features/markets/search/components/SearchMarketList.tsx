import { keyBy } from 'es-toolkit/array'
import type { ReactElement, Ref } from 'react'
import type { RowListHandle } from '@veltra/common-components/rowList'
import { Tabs } from '@veltra/design/tabs'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import { useViewableItemsChanged } from '@veltra/market-data/performance/useViewableItemsChanged'
import { TradeType } from '@veltra/market-data/tickers/Ticker'
import { SurfaceList, SurfaceTop } from '../../home/components/SurfaceList'
import { useSearchTabs } from '../../home/hooks/useSearchTabs'
import { FuturesSearchListItem } from './FuturesSearchListItem'
import { SpotSearchListItem } from './SpotSearchListItem'

const toKey = ({ assetPairId }: MarketRow) => assetPairId

const renderItem = ({ assetPairId, base, quote, tradeType }: MarketRow) =>
  tradeType === TradeType.Futures ? (
    <FuturesSearchListItem instrument={assetPairId} />
  ) : (
    <SpotSearchListItem base={base} quote={quote} />
  )

interface SearchMarketListProps {
  data: readonly MarketRow[]
  hasTabs: boolean
  /** None stands for all markets. */
  selectedTabId?: HomeTabId
  setSelectedTab: (tab?: HomeTabId) => void
  /** Stands in the place of the markets. */
  notice?: ReactElement
  footer?: ReactElement
  ref?: Ref<RowListHandle>
}

export const SearchMarketList = ({
  data,
  hasTabs,
  selectedTabId,
  setSelectedTab,
  notice,
  footer,
  ref,
}: SearchMarketListProps) => {
  const tabs = useSearchTabs()
  const { handleViewableItemsChanged } = useViewableItemsChanged(keyBy(data, toKey), '24h', false)
  return (
    <SurfaceList
      ref={ref}
      data={data}
      header={
        <SurfaceTop>
          {hasTabs && (
            <Tabs
              tabs={tabs}
              selectedTabId={selectedTabId}
              onChange={tab => setSelectedTab(tab === selectedTabId ? undefined : tab)}
            />
          )}
        </SurfaceTop>
      }
      renderItem={renderItem}
      notice={notice}
      footer={footer}
      keyboardDismissMode="on-drag"
      onViewableItemsChanged={handleViewableItemsChanged}
    />
  )
}
