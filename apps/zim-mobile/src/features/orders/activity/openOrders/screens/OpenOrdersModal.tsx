import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { Scrollers } from '@veltra/design/screen/scrollers'
import { spacing } from '@veltra/design/tokens/metrics'
import { useSortedOpenOrders } from '@veltra/orders/hooks/useSortedOpenOrders'
import { openOrdersCountSelector } from '@veltra/orders/openOrders/count'
import { ListModal } from '@veltra/orders/lists/ListModal'
import { EntryRow } from '../components/EntryRow'
import { OpenOrdersScreenRefreshControl } from '../components/OpenOrdersScreenRefreshControl'
import { getOpenEntries } from '../hooks/openOrdersEntries'

/** All open orders, over the market that the user looks at. */
export const OpenOrdersModal = () => {
  const { t } = useTranslation()
  const count = useSelector(openOrdersCountSelector)
  const { openOrders, ordersDisplay } = useSortedOpenOrders()
  const entries = useMemo(() => getOpenEntries({ openOrders, count }), [openOrders, count])
  return (
    <ListModal title={t('tradingActivity.openOrders')}>
      <Scrollers.FlatList
        data={entries}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <EntryRow entry={item} isLast={index === entries.length - 1} display={ordersDisplay} />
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
