import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet } from 'react-native'
import { spacing } from '@veltra/design/tokens/metrics'
import { useSortedOpenOrders } from '@veltra/orders/hooks/useSortedOpenOrders'
import { ListModal } from '@veltra/orders/lists/ListModal'
import { EntryRow } from '../components/EntryRow'
import { OpenOrdersScreenRefreshControl } from '../components/OpenOrdersScreenRefreshControl'
import { getOpenEntries } from '../hooks/openOrdersEntries'
import { useHaveOpenOrdersLoaded } from '../hooks/useHaveOpenOrdersLoaded'

/** All open orders, over the market that the user looks at. */
export const OpenOrdersModal = () => {
  const { t } = useTranslation()
  const haveOpenOrdersLoaded = useHaveOpenOrdersLoaded()
  const { openOrders, tickers, ordersDisplay } = useSortedOpenOrders()
  const entries = useMemo(
    () => getOpenEntries({ openOrders, haveOpenOrdersLoaded }),
    [openOrders, haveOpenOrdersLoaded],
  )
  return (
    <ListModal title={t('tradingActivity.openOrders')}>
      <FlatList
        data={entries}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <EntryRow
            entry={item}
            isLast={index === entries.length - 1}
            tickers={tickers}
            display={ordersDisplay}
          />
        )}
        stickyHeaderIndices={[0]}
        bounces={openOrders.length > 0}
        refreshControl={<OpenOrdersScreenRefreshControl />}
        contentContainerStyle={styles.content}
      />
    </ListModal>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: spacing[6] },
})
