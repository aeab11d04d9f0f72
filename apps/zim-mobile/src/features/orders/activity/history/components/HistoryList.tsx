import { useMemo, type ComponentProps, type ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states'
import { LoadFailure } from '@veltra/common-components/list-state'
import type { HistoryGroupName } from '@veltra/futures/history/groupHistoryItems'
import { getGroupedTransactionItemsSectionTitle } from '@veltra/orders/lists/getGroupedTransactionItemsSectionTitle'
import { drawInSlice, LOADING_SECTION } from '@veltra/orders/lists/loadingSection'
import {
  TransactionsSectionList,
  type TransactionsSection,
} from '@veltra/orders/lists/TransactionsSectionList'

interface HistoryListProps<Item> extends Omit<
  ComponentProps<typeof TransactionsSectionList>,
  'sections' | 'sectionListRef'
> {
  /** By period, newest first. */
  groups: readonly { name: HistoryGroupName; items: readonly Item[] }[]
  getKey: (item: Item) => string
  /** Must keep its identity, or every row is drawn anew. */
  renderRow: (item: Item) => ReactElement
  /** The first page is still to come. */
  isLoading: boolean
  /** Loads again what could not be loaded. */
  retry?: () => unknown
  /** Says that there is nothing. */
  empty: string
}

/** What has ended, by period. */
export const HistoryList = <Item,>({
  groups,
  getKey,
  renderRow,
  isLoading,
  retry,
  empty,
  ...list
}: HistoryListProps<Item>) => {
  const { t } = useTranslation()
  const sections = useMemo(() => {
    if (isLoading) return [LOADING_SECTION]
    return groups.map(({ name, items }, group): TransactionsSection<unknown> => ({
      title: getGroupedTransactionItemsSectionTitle(name, t, groups.length === 1),
      data: items,
      keyExtractor: item => getKey(item as Item),
      renderItem: ({ item, index }) =>
        drawInSlice(renderRow(item as Item), group === groups.length - 1 && index === items.length - 1),
    }))
  }, [isLoading, groups, getKey, renderRow, t])

  return (
    <TransactionsSectionList
      {...list}
      sections={sections}
      ListEmptyComponent={retry ? <LoadFailure refetch={retry} /> : <EmptyState.Container copy={empty} />}
    />
  )
}
