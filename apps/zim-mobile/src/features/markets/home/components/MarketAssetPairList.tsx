import { keyBy } from 'es-toolkit/array'
import type { ComponentProps, Ref } from 'react'
import { useSelector } from 'react-redux'
import type { MarketSortBy } from '@veltra/common-components/market-rows/market'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import type { RowListHandle } from '@veltra/common-components/rowList'
import type { Selector } from '@veltra/framework/state'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { useViewableItemsChanged } from '@veltra/market-data/performance/useViewableItemsChanged'
import { TradeType } from '@veltra/market-data/tickers/Ticker'
import { SurfaceList } from './SurfaceList'

const toKey = ({ assetPairId }: MarketRow) => assetPairId
const noSortBy = () => undefined

interface MarketAssetPairListProps extends Omit<ComponentProps<typeof SurfaceList>, 'renderItem' | 'ref'> {
  period: TimePeriod
  /** By what the list is sorted, which its rows show. */
  sortBySelector?: Selector<MarketSortBy | undefined>
  /** The rows are about to be others. */
  isChangingData?: boolean
  scrollRef?: Ref<RowListHandle>
}

/** Markets with their live figures, each of which opens. */
export const MarketAssetPairList = ({
  period,
  sortBySelector = noSortBy,
  isChangingData = false,
  scrollRef,
  ...props
}: MarketAssetPairListProps) => {
  const sortBy = useSelector(sortBySelector)
  const rowsById = keyBy(props.data, toKey)
  const { handleViewableItemsChanged } = useViewableItemsChanged(rowsById, period, isChangingData)

  const renderItem = ({ assetPairId, base, quote, tradeType }: MarketRow) => (
    <MarketListItem
      base={base}
      quote={quote}
      instrument={tradeType === TradeType.Futures ? assetPairId : undefined}
      period={period}
      sortBy={sortBy}
      isLoadingSkeleton={isChangingData}
      handlePolling={false}
      spacingHorizontal={4}
      spacingVertical={4}
    />
  )
  return (
    <SurfaceList
      {...props}
      ref={scrollRef}
      renderItem={renderItem}
      onViewableItemsChanged={handleViewableItemsChanged}
      testID="markets"
    />
  )
}
