import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states'
import { Container } from '@veltra/design/container'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import type { TradingFilters } from '@veltra/orders/filters/state'
import { MissingPart } from '@veltra/orders/lists/MissingPart'
import { SectionHeader } from '@veltra/orders/lists/SectionHeader'
import { OrdersHistoryItem } from '@veltra/orders/rows/OrdersHistoryItem'
import { toOrdersHistoryItem } from '@veltra/orders/rows/toOrdersHistoryItem'
import { TradingItemSkeletonLoader } from '@veltra/orders/rows/TradingItemSkeletonLoader'
import type { OpenOrdersEntry } from '../hooks/openOrdersEntries'
import { OpenOrderRow } from './OpenOrderRow'
import { OpenOrdersHeaderButtons } from './OpenOrdersHeaderButtons'

interface EntryRowProps {
  entry: OpenOrdersEntry
  /** Closes the container that the list draws piece by piece. */
  isLast: boolean
  display: TradingFilters['openOrdersDisplay']
  onRetry?: () => void
  /** Stands below the last row. */
  footer?: ReactNode
}

const EntryContent = ({ entry, display }: Pick<EntryRowProps, 'entry' | 'display'>) => {
  if (entry.kind === 'open') return <OpenOrderRow order={entry.order} display={display} />
  if (entry.kind !== 'closed') return <TradingItemSkeletonLoader />
  return <OrdersHistoryItem {...toOrdersHistoryItem(entry.order)} isDimmed />
}

export const EntryRow = ({ entry, isLast, onRetry, footer, display }: EntryRowProps) => {
  const { t, i18n } = useTranslation()
  switch (entry.kind) {
    case 'openHeader':
      return (
        <SectionHeader
          title={t('Trades.Orders.open-orders').toLocaleUpperCase(i18n.language)}
          RightButton={OpenOrdersHeaderButtons}
        />
      )
    case 'recentHeader':
      return (
        <SectionHeader
          style="mid"
          title={t('tradingActivity.orders.recentlyClosedTitle').toLocaleUpperCase(i18n.language)}
        />
      )
    case 'empty':
      return (
        <EmptyState.Container
          containerType={isLast ? 'Bottom' : 'Mid'}
          copy={t('Trades.Orders.noOpenOrders')}
        />
      )
    case 'openFailure':
      return <MissingPart list="orders" source={entry.source} containerType={isLast ? 'Bottom' : 'Mid'} />
    case 'recentFailure':
      return (
        <EmptyState.Container
          containerType="Bottom"
          icon={Warning}
          copy={t('Components.listState.failed')}
          buttonCopy={t('Components.listState.retry')}
          onPress={onRetry}
        />
      )
  }
  const Slice = isLast ? Container.Bottom : Container.Mid
  return (
    <Slice paddingSize="md">
      <Layout spacingBottom={5}>
        <EntryContent entry={entry} display={display} />
      </Layout>
      {isLast && footer}
    </Slice>
  )
}
