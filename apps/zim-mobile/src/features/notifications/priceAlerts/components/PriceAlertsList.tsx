import type { ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList } from 'react-native'
import { LoadNotice } from '@veltra/common-components/list-state'
import { getListStatus } from '@veltra/common-components/list-state/getListStatus'
import { Button } from '@veltra/design/button'
import type { FormattedPriceAlertItem } from '@veltra/notifications/priceAlerts/priceAlertItem'
import type { AlertList } from '../hooks/alertLists'
import { usePriceAlertsListPadding } from '../hooks/usePriceAlertsListPadding'
import { PriceAlertsEmptyState } from './PriceAlertsEmptyState'
import { PriceAlertsLoadingState } from './PriceAlertsLoadingState'

interface PriceAlertsListProps<Item> {
  list: AlertList<Item>
  /** Which texts it has. */
  name: 'active' | 'history'
  renderItem: (row: { item: Item }) => ReactElement
  /** Between two rows, in points. */
  gap?: number
}

const LoadMoreButton = ({
  list,
  name,
}: Pick<PriceAlertsListProps<FormattedPriceAlertItem>, 'list' | 'name'>) => {
  const { t } = useTranslation()
  return (
    <Button
      emphasis="medium"
      tone="neutral"
      size="md"
      spacing={5}
      text={t(`priceAlerts.loadMore.${name}`)}
      loading={list.isLoadingMore}
      onPress={list.loadMore}
    />
  )
}

/** The alerts page by page, or why there are none to see. */
export const PriceAlertsList = <Item extends FormattedPriceAlertItem>({
  list,
  name,
  renderItem,
  gap,
}: PriceAlertsListProps<Item>) => {
  const { t } = useTranslation()
  const paddingBottom = usePriceAlertsListPadding()
  switch (getListStatus(list)) {
    case 'loading':
      return <PriceAlertsLoadingState />
    case 'failed':
      return (
        <PriceAlertsEmptyState
          title={t('priceAlerts.error.default')}
          subtitle={t('priceAlerts.error.description')}
        >
          <Button emphasis="medium" size="md" text={t('Components.listState.retry')} onPress={list.refetch} />
        </PriceAlertsEmptyState>
      )
    case 'empty':
      return (
        <PriceAlertsEmptyState
          title={t(`priceAlerts.emptyState.${name}.title`)}
          subtitle={t(`priceAlerts.emptyState.${name}.subtitle`)}
        />
      )
    case 'content':
      return (
        <FlatList
          data={list.data}
          keyExtractor={({ id }, index) => `${id} ${index}`}
          renderItem={renderItem}
          initialNumToRender={20}
          contentContainerStyle={{ gap, paddingBottom }}
          ListHeaderComponent={list.isError ? <LoadNotice spacing={5} onRetry={list.refetch} /> : undefined}
          ListFooterComponent={list.hasMore ? <LoadMoreButton list={list} name={name} /> : undefined}
        />
      )
  }
}
