import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Button } from '@veltra/design/button'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { EmptyState } from '../empty-states/EmptyState'
import { ErrorState } from '../empty-states/ErrorState'
import { ListItem } from '../skeleton/composites'
import { getListStatus, type LoadedRows } from './getListStatus'
import { LoadNotice } from './LoadNotice'

const SKELETONS = Array.from({ length: 10 }, (_, index) => index)

interface ListStateProps<Row> {
  of: LoadedRows<Row>
  /** Says that there is nothing. */
  empty: string
  emptyIcon?: IconComponent
  /** One row while the list loads. */
  skeleton?: ReactNode
  children: (rows: readonly Row[]) => ReactNode
}

/**
 * Shows a list, or says that it loads, could not be loaded or is empty:
 *
 *   <ListState of={orders} empty={emptyText}>
 *     {rows => <OrderList rows={rows} />}
 *   </ListState>
 */
export const ListState = <Row,>({
  of: list,
  empty,
  emptyIcon,
  skeleton = <ListItem />,
  children,
}: ListStateProps<Row>) => {
  const { t } = useTranslation()
  switch (getListStatus(list)) {
    case 'content':
      return (
        <>
          {list.isError && <LoadNotice spacing={5} onRetry={list.refetch} />}
          {children(list.data ?? [])}
        </>
      )
    case 'loading':
      return (
        <View role="progressbar" aria-label={t('Shared.loading')}>
          {SKELETONS.map(row => (
            <View key={row}>{skeleton}</View>
          ))}
        </View>
      )
    case 'empty':
      return <EmptyState icon={emptyIcon} copy={empty} grow spacingHorizontal={7} spacingVertical={7} />
    case 'failed':
      return (
        // Told together with what can be done about it.
        <Layout role="alert" grow align="center" justify="center" spacingHorizontal={7} spacingVertical={7}>
          <ErrorState role="none" copy={t('Components.listState.failed')} spacingBottom={5} />
          <Button emphasis="medium" size="md" text={t('Components.listState.retry')} onPress={list.refetch} />
        </Layout>
      )
  }
}
