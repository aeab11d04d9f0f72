import { keyBy } from 'es-toolkit/array'
import type { ReactElement, Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { MarketSortBy } from '@veltra/common-components/market-rows/market'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { RowList, type RowListHandle, type RowListProps } from '@veltra/common-components/rowList'
import { useContainerBackgroundColor } from '@veltra/design/container/styles'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import type { Selector } from '@veltra/framework/state'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { useViewableItemsChanged } from '@veltra/market-data/performance/useViewableItemsChanged'
import { TradeType } from '@veltra/market-data/tickers/Ticker'

const toKey = ({ assetPairId }: MarketRow) => assetPairId
const noSortBy = () => undefined

interface MarketAssetPairListProps extends Pick<
  RowListProps<MarketRow>,
  | 'data'
  | 'header'
  | 'stickyHeader'
  | 'footer'
  | 'listKey'
  | 'refreshControl'
  | 'bounces'
  | 'contentContainerStyle'
> {
  period: TimePeriod
  /** By what the list is sorted, which its rows show. */
  sortBySelector?: Selector<MarketSortBy | undefined>
  /** The rows are about to be others. */
  isChangingData?: boolean
  /** Stands in the place of the rows. */
  notice?: ReactElement
  scrollRef?: Ref<RowListHandle>
}

/** Markets with their live figures, on one surface that begins with the list's sticky header. */
export const MarketAssetPairList = ({
  data,
  period,
  sortBySelector = noSortBy,
  isChangingData = false,
  notice,
  footer,
  scrollRef,
  ...props
}: MarketAssetPairListProps) => {
  const sortBy = useSelector(sortBySelector)
  const backgroundColor = useContainerBackgroundColor()
  const { handleViewableItemsChanged } = useViewableItemsChanged(keyBy(data, toKey), period, isChangingData)

  const renderItem = ({ assetPairId, base, quote, tradeType }: MarketRow) => (
    <View style={[styles.row, { backgroundColor }]}>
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
    </View>
  )
  return (
    <RowList
      {...props}
      ref={scrollRef}
      data={notice ? NO_ROWS : data}
      keyExtractor={toKey}
      renderItem={renderItem}
      onViewableItemsChanged={handleViewableItemsChanged}
      keyboardShouldPersistTaps="handled"
      footer={
        <>
          <View style={[styles.end, { backgroundColor }]}>{notice}</View>
          {footer}
        </>
      }
      testID="markets"
    />
  )
}

const NO_ROWS: readonly MarketRow[] = []

const styles = StyleSheet.create({
  row: { marginHorizontal: spacing[3] },
  end: {
    minHeight: spacing[4],
    marginHorizontal: spacing[3],
    borderBottomLeftRadius: borderRadius[7],
    borderBottomRightRadius: borderRadius[7],
  },
})
