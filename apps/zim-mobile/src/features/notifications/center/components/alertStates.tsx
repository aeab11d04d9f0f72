import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { LoadNotice } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { Bell } from '@veltra/design/icons/Bell'
import { CheckCircle } from '@veltra/design/icons/CheckCircle'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'
import { loadHistoryPriceAlerts, loadMoreHistoryPriceAlerts } from '@veltra/notifications/priceAlerts/actions'
import {
  hasLoadMoreHistoryPriceAlertsFailedSelector,
  hasMoreHistoryPriceAlertsSelector,
  loadMoreHistoryPriceAlertsLoadingSelector,
} from '@veltra/notifications/priceAlerts/selectors'

export const AlertsEmptyState = () => {
  const { t } = useTranslation()
  return (
    <EmptyState
      icon={Bell}
      copy={t('notificationCenter.notificationsTab.alerts.emptyState.message')}
      spacingVertical={6}
    />
  )
}

export const AlertsErrorState = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  return (
    <Layout align="center" gap={5}>
      <ErrorState
        spacingHorizontal={10}
        copy={t('notificationCenter.notificationsTab.alerts.errorState.title')}
        description={t('notificationCenter.notificationsTab.alerts.errorState.message')}
      />
      <Button
        emphasis="medium"
        size="md"
        text={t('Components.listState.retry')}
        onPress={() => dispatch(loadHistoryPriceAlerts())}
      />
    </Layout>
  )
}

/** Says that more alerts are on their way, or that there are no more. */
export const ListFooter = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const isLoadingMore = useSelector(loadMoreHistoryPriceAlertsLoadingSelector)
  const hasMore = useSelector(hasMoreHistoryPriceAlertsSelector)
  const hasFailed = useSelector(hasLoadMoreHistoryPriceAlertsFailedSelector)
  if (isLoadingMore) {
    return (
      <Layout align="center" spacingTop={5}>
        <LoadingSpinner />
      </Layout>
    )
  }
  if (hasMore && hasFailed) {
    return (
      <LoadNotice
        spacingHorizontal={5}
        texts={[t('Components.listState.failed')]}
        onRetry={() => dispatch(loadMoreHistoryPriceAlerts())}
      />
    )
  }
  if (hasMore) return null
  return (
    <Layout horizontal align="center" justify="center" gap={3}>
      <CheckCircle size="md" tone="neutral" />
      <Text type="body2" tone="neutral">
        {t('notificationCenter.notificationsTab.alerts.allAlertsLoaded')}
      </Text>
    </Layout>
  )
}
