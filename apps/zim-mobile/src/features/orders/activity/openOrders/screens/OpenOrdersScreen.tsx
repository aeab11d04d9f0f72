import { useScrollToTop } from '@react-navigation/native'
import { useMemo, useRef } from 'react'
import { type FlatList, StyleSheet, View } from 'react-native'
import { BelgiumRegulatoryBanner } from '@veltra/common-components/banners/BelgiumRegulatoryBanner'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { Scrollers } from '@veltra/design/screen/scrollers'
import { spacing } from '@veltra/design/tokens/metrics'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import { useFTUECardListStyle } from '@veltra/orders/firstSteps/useFTUECardListStyle'
import { useRecentlyClosedOrders } from '@veltra/orders/closedOrders/useOrdersHistory'
import { useSortedOpenOrders } from '@veltra/orders/hooks/useSortedOpenOrders'
import { openOrdersCountSelector } from '@veltra/orders/openOrders/count'
import { RecentlyClosedHistoryButton } from '@veltra/orders/rows/RecentlyClosedHistoryButton'
import { EntryRow } from '../components/EntryRow'
import { OpenOrdersScreenRefreshControl } from '../components/OpenOrdersScreenRefreshControl'
import { OpenOrderSummary } from '../components/OpenOrdersTotal'
import { getOpenOrdersEntries, type OpenOrdersEntry } from '../hooks/openOrdersEntries'

/** The open orders, live, and those that were closed last. */
export const OpenOrdersScreen = () => {
  const list = useRef<FlatList<OpenOrdersEntry>>(null)
  useScrollToTop(list)
  const count = useSelectorWhenFocused(openOrdersCountSelector)
  const { openOrders, ordersDisplay } = useSortedOpenOrders()
  const recent = useRecentlyClosedOrders()
  const { isLoading, isError, recentlyClosedOrders } = recent

  const entries = useMemo(
    () =>
      getOpenOrdersEntries({
        openOrders,
        count,
        recentOrders: recentlyClosedOrders,
        areRecentOrdersLoading: isLoading,
        haveRecentOrdersFailed: isError,
      }),
    [openOrders, count, recentlyClosedOrders, isLoading, isError],
  )
  const { listContainerStyle } = useFTUECardListStyle({
    listHasMore: false,
    listIsEmpty: openOrders.length === 0 && recentlyClosedOrders.length === 0,
  })

  return (
    <View style={styles.screen}>
      <Scrollers.FlatList
        ref={list}
        data={entries}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <EntryRow
            entry={item}
            isLast={index === entries.length - 1}
            display={ordersDisplay}
            onRetry={recent.refetch}
            footer={<RecentlyClosedHistoryButton />}
          />
        )}
        ListHeaderComponent={<OpenOrderSummary />}
        ListFooterComponent={
          <BelgiumRegulatoryBanner bannerLocation="bottom" spacingTop={3} spacingBottom={5} />
        }
        refreshControl={<OpenOrdersScreenRefreshControl />}
        contentContainerStyle={[styles.content, listContainerStyle]}
      />
      <FTUECard />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: spacing[3] },
})
