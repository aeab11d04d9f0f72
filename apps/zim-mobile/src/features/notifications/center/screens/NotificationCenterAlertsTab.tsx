import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector, useStore } from 'react-redux'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { LoadNotice } from '@veltra/common-components/list-state'
import { getListStatus } from '@veltra/common-components/list-state/getListStatus'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { Button } from '@veltra/design/button'
import { Bell } from '@veltra/design/icons/Bell'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { loadContentCards } from '@veltra/notifications/contentCards/actions'
import { loadContentCardsLoadingSelector } from '@veltra/notifications/contentCards/selectors'
import { refetchActivePriceAlerts } from '@veltra/notifications/priceAlerts/actions'
import type { FormattedPriceAlertItem } from '@veltra/notifications/priceAlerts/priceAlertItem'
import { ActivePriceAlertItem } from '@veltra/notifications/priceAlerts/rows/ActivePriceAlertItem'
import {
  hasLoadMoreActivePriceAlertsFailedSelector,
  loadActivePriceAlertsLoadingSelector,
} from '@veltra/notifications/priceAlerts/selectors'
import { PriceAlertsLoadingState } from '../../priceAlerts/components/PriceAlertsLoadingState'
import { useActiveAlerts, type AlertList } from '../../priceAlerts/hooks/alertLists'
import { NotificationCenterFloatingFooter } from '../components/NotificationCenterFloatingFooter'
import { usePriceAlertsListPadding } from '../hooks/usePriceAlertsListPadding'

const renderAlert = ({ item }: { item: FormattedPriceAlertItem }) => <ActivePriceAlertItem item={item} />

/** Stands in place of the alerts. */
const NoAlerts = ({ list }: { list: AlertList<FormattedPriceAlertItem> }) => {
  const { t } = useTranslation()
  switch (getListStatus(list)) {
    case 'loading':
      return <PriceAlertsLoadingState />
    case 'failed':
      return (
        <Layout flex align="center" justify="center" gap={5}>
          <ErrorState
            spacingHorizontal={10}
            copy={t('notificationCenter.alertsTab.errorState.title')}
            description={t('notificationCenter.alertsTab.errorState.message')}
          />
          <Button emphasis="medium" size="md" text={t('Components.listState.retry')} onPress={list.refetch} />
        </Layout>
      )
    default:
      return <EmptyState flex icon={Bell} copy={t('notificationCenter.alertsTab.emptyState.message')} />
  }
}

const useRefreshProps = () => {
  const { dispatch } = useStore<RootState, Action>()
  const isLoadingAlerts = useSelector(loadActivePriceAlertsLoadingSelector)
  const isLoadingCards = useSelector(loadContentCardsLoadingSelector)
  return {
    isLoading: isLoadingAlerts || isLoadingCards,
    onRefresh: () => {
      dispatch(refetchActivePriceAlerts())
      dispatch(loadContentCards())
    },
  }
}

/** The price alerts that wait. */
export const NotificationCenterAlertsTab = () => {
  const { t } = useTranslation()
  const list = useActiveAlerts()
  const padding = usePriceAlertsListPadding()
  const isCutShort = useSelector(hasLoadMoreActivePriceAlertsFailedSelector) && list.hasMore
  return (
    <View style={styles.fill}>
      <Screen.FlatList
        data={list.data}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderAlert}
        initialNumToRender={15}
        contentContainerStyle={[styles.content, padding]}
        ListHeaderComponent={
          list.isError && list.data?.length ? <LoadNotice spacing={5} onRetry={list.refetch} /> : undefined
        }
        ListFooterComponent={
          isCutShort ? (
            <LoadNotice spacing={5} texts={[t('Components.listState.failed')]} onRetry={list.loadMore} />
          ) : undefined
        }
        ListEmptyComponent={<NoAlerts list={list} />}
        refreshControl={<RefreshControl {...useRefreshProps()} />}
        // The list, still at its end, would ask again without end.
        onEndReached={isCutShort ? undefined : list.loadMore}
      />
      <NotificationCenterFloatingFooter />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } })
