import { useScrollToTop } from '@react-navigation/native'
import { useMemo, useRef, type ComponentType, type ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import type { ScrollViewProps, SectionList, StyleProp, ViewStyle } from 'react-native'
import { EmptyState } from '@veltra/common-components/empty-states'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Container } from '@veltra/design/container'
import type { HistoryGroup } from '../historyGroups'
import { TradeHistoryItem, type TradeHistoryItemProps } from '../rows/TradeHistoryItem'
import { TradingItemSkeletonLoader } from '../rows/TradingItemSkeletonLoader'
import { getGroupedTransactionItemsSectionTitle } from './getGroupedTransactionItemsSectionTitle'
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

type Row = ListedTrade | number
type Section = TransactionsSection<Row>

const SKELETONS = Array.from({ length: 30 }, (_, index) => index)

const LOADING: Section = {
  data: SKELETONS,
  keyExtractor: String,
  renderItem: ({ index }) => {
    const Slice = index === SKELETONS.length - 1 ? Container.Bottom : Container.Mid
    return (
      <Slice paddingSize="md">
        <TradingItemSkeletonLoader />
      </Slice>
    )
  },
}

const createSection = (
  { trades }: HistoryGroup<ListedTrade>,
  title: string,
  isLastGroup: boolean,
): Section => ({
  title,
  data: trades,
  keyExtractor: row => (typeof row === 'number' ? String(row) : row.transaction_id),
  renderItem: ({ item, index }) => {
    if (typeof item === 'number') return <TradingItemSkeletonLoader />
    const isLast = index === trades.length - 1
    const Slice = isLast && isLastGroup ? Container.Bottom : Container.Mid
    return (
      <Slice paddingSize="md">
        <TradeHistoryItem
          base={item.base}
          quote={item.quote}
          price={item.price}
          volume={item.volume}
          type={item.type}
          time={item.time}
          leverage={item.leverage}
          instrument={item.instrument}
          transactionId={item.transaction_id}
          testID={addTestID(`tradeItem-${index + 1}`)}
          spacingTop={index === 0 ? undefined : 5}
          spacingBottom={isLast ? 5 : undefined}
        />
      </Slice>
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
  const list = useRef<SectionList<Row, Section>>(null)
  useScrollToTop(list)

  const sections = useMemo(() => {
    if (isLoadingInitially) return [LOADING]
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
