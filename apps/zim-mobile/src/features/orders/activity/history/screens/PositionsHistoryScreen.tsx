import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { useLoadedRows } from '@veltra/common-components/list-state'
import { Poller } from '@veltra/common-components/polling'
import {
  fetchPositionsHistory,
  loadMorePositionsHistory,
  refetchPositionsHistory,
} from '@veltra/margin/history/actions'
import type { ClosedPosition } from '@veltra/margin/history/closedPosition'
import { MAX_POSITIONS_PER_PAGE } from '@veltra/margin/history/effects'
import {
  groupedPositionsHistorySelector,
  hasMorePositionsHistorySelector,
  isLoadMorePositionsHistoryLoadingSelector,
  isPositionsHistoryLoadingInitiallySelector,
  rawPositionsHistorySelector,
  totalPositionsHistoryCountSelector,
} from '@veltra/margin/history/selectors'
import { PositionsHistoryRefreshControl } from '@veltra/orders/lists/refreshControls'
import { PositionHistoryItem } from '@veltra/orders/rows/PositionHistoryItem'
import { HistoryList } from '../components/HistoryList'
import { PagedListFooter } from '../components/PagedListFooter'

const fetchPositions = () => fetchPositionsHistory()

const getKey = (position: ClosedPosition) => position.transaction_id

const renderRow = (position: ClosedPosition) => (
  <PositionHistoryItem
    base={position.base}
    quote={position.quote}
    price={position.price}
    time={position.time}
    side={position.type}
    volume={Number(position.volume)}
    net={position.close?.net}
    cost={position.close?.cost}
    transactionId={position.transaction_id}
    spacingBottom={5}
  />
)

const PositionsHistoryListFooter = () => {
  const { isError, refetch } = useLoadedRows(null, loadMorePositionsHistory())
  return (
    <PagedListFooter
      isShort={useSelector(totalPositionsHistoryCountSelector) <= MAX_POSITIONS_PER_PAGE}
      hasMore={useSelector(hasMorePositionsHistorySelector)}
      isLoadingMore={useSelector(isLoadMorePositionsHistoryLoadingSelector)}
      retry={isError ? refetch : undefined}
    />
  )
}

/** The user's closed margin positions. */
export const PositionsHistoryScreen = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const grouped = useSelector(groupedPositionsHistorySelector)
  const groups = useMemo(
    () => grouped.map(({ name, positionsHistory }) => ({ name, items: positionsHistory })),
    [grouped],
  )
  const { isError, refetch } = useLoadedRows(
    useSelector(rawPositionsHistorySelector),
    fetchPositionsHistory(),
  )
  const isWaiting = useSelector(isPositionsHistoryLoadingInitiallySelector)
  return (
    <>
      <Poller fetchAction={fetchPositions} pollAction={refetchPositionsHistory} />
      <HistoryList
        groups={groups}
        getKey={getKey}
        renderRow={renderRow}
        isLoading={isWaiting && !isError}
        retry={isError ? refetch : undefined}
        empty={t('tradingActivity.positions.empty')}
        onFetchMore={() => dispatch(loadMorePositionsHistory())}
        refreshControl={<PositionsHistoryRefreshControl />}
        ListFooterComponent={PositionsHistoryListFooter}
      />
    </>
  )
}
