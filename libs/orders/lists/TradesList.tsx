import { useScrollToTop } from '@react-navigation/native'
import { useMemo, useRef, type ComponentType, type ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import type { ScrollViewProps, SectionList, StyleProp, ViewStyle } from 'react-native'
import { EmptyState } from '@veltra/common-components/empty-states'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import type { HistoryGroup } from '../historyGroups'
import { TradeHistoryItem, type TradeHistoryItemProps } from '../rows/TradeHistoryItem'
import { getGroupedTransactionItemsSectionTitle } from './getGroupedTransactionItemsSectionTitle'
import { drawInSlice, LOADING_SECTION } from './loadingSection'
import { TransactionsSectionList, type TransactionsSection } from './TransactionsSectionList'

/** A fill of any market. */
export interface ListedTrade extends Omit<TradeHistoryItemProps, 'transactionId' | 'testID'> {
  transaction_id: string
}

interface TradesListProps {
  hasNoTrades: boolean
  tradesGroup: readonly HistoryGroup<ListedTrade>[]
  isLoadingInitially: boolean
  onFetchMore?: () => void
  ListFooter?: ComponentType | ReactElement
  RefreshControl?: ScrollViewProps['refreshControl']
  contentContainerStyle?: StyleProp<ViewStyle>
}

type Section = TransactionsSection<unknown>

const createSection = (
  { trades }: HistoryGroup<ListedTrade>,
  title: string,
  isLastGroup: boolean,
): Section => ({
  title,
  data: trades,
  keyExtractor: trade => (trade as ListedTrade).transaction_id,
  renderItem: ({ item, index }) => {
    const trade = item as ListedTrade
    const isLast = index === trades.length - 1
    return drawInSlice(
      <TradeHistoryItem
        base={trade.base}
        quote={trade.quote}
        price={trade.price}
        volume={trade.volume}
        type={trade.type}
        time={trade.time}
        leverage={trade.leverage}
        instrument={trade.instrument}
        transactionId={trade.transaction_id}
        testID={addTestID(`tradeItem-${index + 1}`)}
        spacingTop={index === 0 ? undefined : 5}
        spacingBottom={isLast ? 5 : undefined}
      />,
      isLast && isLastGroup,
    )
  },
})

/** The user's trades by period, newest first. */
export const TradesList = ({
  hasNoTrades,
  tradesGroup,
  isLoadingInitially,
  onFetchMore,
  ListFooter,
  RefreshControl,
  contentContainerStyle,
}: TradesListProps) => {
  const { t } = useTranslation()
  const list = useRef<SectionList<unknown, Section>>(null)
  useScrollToTop(list)

  const sections = useMemo(() => {
    if (isLoadingInitially) return [LOADING_SECTION]
    if (hasNoTrades) return []
    return tradesGroup.map((group, index) =>
      createSection(
        group,
        getGroupedTransactionItemsSectionTitle(group.name, t, tradesGroup.length === 1),
        index === tradesGroup.length - 1,
      ),
    )
  }, [isLoadingInitially, hasNoTrades, tradesGroup, t])

  return (
    <TransactionsSectionList
      sectionListRef={list}
      sections={sections}
      onFetchMore={onFetchMore}
      refreshControl={RefreshControl}
      contentContainerStyle={contentContainerStyle}
      ListFooterComponent={ListFooter}
      ListEmptyComponent={<EmptyState.Container copy={t('tradingActivity.trades.empty')} />}
    />
  )
}
