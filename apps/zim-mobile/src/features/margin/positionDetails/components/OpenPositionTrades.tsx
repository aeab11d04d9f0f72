import { FlatList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { LoadFailure, useLoadedRows } from '@veltra/common-components/list-state'
import { spacing } from '@veltra/design/tokens/metrics'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { fetchOpenPositions, pollOpenPositions } from '@veltra/margin/positions/actions'
import { OpenPositionsPoller } from '@veltra/margin/positions/pollers'
import {
  getGroupedOpenPositionsByMarketSelector,
  isLoadingFistTimeOpenPositionsSelector,
  isPositionOfMarketClosedSelector,
  numberOfPositionsInBundledPositionSelector,
} from '@veltra/margin/positions/selectors'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { OpenPositionItem } from '@veltra/orders/rows/OpenPositionItem'
import { toOpenPositionItem } from '@veltra/orders/rows/toOpenPositionItem'
import { TradingItemSkeletonLoader } from '@veltra/orders/rows/TradingItemSkeletonLoader'
import { ClosedPosition } from './ClosedPosition'

const renderPosition = ({ item }: { item: OpenPosition | undefined }) =>
  item ? (
    <OpenPositionItem
      {...toOpenPositionItem(item)}
      transactionId={item.transaction_id}
      isBundledPosition={false}
    />
  ) : (
    <TradingItemSkeletonLoader />
  )

/** The single positions of a market, newest first. */
export const OpenPositionTrades = ({ assetPairId }: { assetPairId: string }) => {
  const isLoadingFirstTime = useSelector(isLoadingFistTimeOpenPositionsSelector)
  const count = useParameterizedSelector(numberOfPositionsInBundledPositionSelector, { assetPairId })
  const positions = useParameterizedSelector(getGroupedOpenPositionsByMarketSelector, { assetPairId })
  // Those that have loaded before may be older than the market's position.
  const isLoading = isLoadingFirstTime || (positions.length === 0 && count > 0)
  const isClosed = useParameterizedSelector(isPositionOfMarketClosedSelector, { assetPairId })
  const { isError, refetch } = useLoadedRows(null, fetchOpenPositions(), pollOpenPositions())
  if (isClosed) return <ClosedPosition />
  return (
    <>
      {isLoading && isError ? (
        <LoadFailure refetch={refetch} />
      ) : (
        <FlatList
          data={isLoading ? Array.from({ length: count }, () => undefined) : positions}
          keyExtractor={(position, index) => position?.transaction_id ?? String(index)}
          renderItem={renderPosition}
          contentContainerStyle={styles.content}
        />
      )}
      <OpenPositionsPoller />
    </>
  )
}

const styles = StyleSheet.create({
  content: { padding: spacing[6], gap: spacing[5] },
})
