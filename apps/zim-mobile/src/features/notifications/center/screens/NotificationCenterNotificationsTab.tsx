import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { EmptyState } from '@veltra/common-components/empty-states'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { Bell } from '@veltra/design/icons/Bell'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { HistoryPriceAlertItem } from '../../priceAlerts/components/HistoryPriceAlertItem'
import { Updates } from '../cards/Updates'
import { AlertsEmptyState, AlertsErrorState, ListFooter } from '../components/alertStates'
import { LoadingState } from '../components/LoadingState'
import { NotificationCenterFloatingFooter } from '../components/NotificationCenterFloatingFooter'
import { useNotificationsTab } from '../hooks/useNotificationsTab'
import { usePriceAlertsListPadding } from '../hooks/usePriceAlertsListPadding'

const ListHeader = () => {
  const { t } = useTranslation()
  return (
    <Layout gap={5} spacingHorizontal={5}>
      <Updates />
      <Text type="label2" tone="neutral" accessibilityRole="header">
        {t('notificationCenter.notificationsTab.alertsLabel')}
      </Text>
    </Layout>
  )
}

/** What the exchange has to tell the user, above the price alerts that have gone off. */
export const NotificationCenterNotificationsTab = () => {
  const { t } = useTranslation()
  const padding = usePriceAlertsListPadding()
  const { alerts, hasFailed, isWaiting, isEmpty, isLoading, refresh, loadMore } = useNotificationsTab()

  if (isWaiting) return <LoadingState />
  if (isEmpty) {
    return <EmptyState flex icon={Bell} copy={t('notificationCenter.notificationsTab.emptyState.message')} />
  }
  return (
    <View style={styles.fill}>
      <Screen.FlatList
        data={alerts}
        keyExtractor={({ id }, index) => `${id} ${index}`}
        renderItem={({ item }) => <HistoryPriceAlertItem item={item} />}
        initialNumToRender={20}
        contentContainerStyle={[styles.content, padding]}
        ListHeaderComponent={ListHeader}
        ListFooterComponent={alerts.length > 0 ? ListFooter : undefined}
        ListEmptyComponent={hasFailed ? AlertsErrorState : AlertsEmptyState}
        refreshControl={<RefreshControl isLoading={isLoading} onRefresh={refresh} />}
        onEndReached={loadMore}
      />
      <NotificationCenterFloatingFooter />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { gap: spacing[5] } })
