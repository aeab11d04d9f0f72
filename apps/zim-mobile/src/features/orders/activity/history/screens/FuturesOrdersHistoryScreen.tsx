import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { useLoadedRows } from '@veltra/common-components/list-state'
import { Poller } from '@veltra/common-components/polling'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { fetchFuturesOrdersHistory, loadMoreFuturesOrdersHistory } from '@veltra/futures/history/actions'
import * as select from '@veltra/futures/history/selectors'
import { fetchFuturesInstruments } from '@veltra/futures/slice/actions'
import type { FuturesHistoryOrder } from '@veltra/futures/symbols/orderHistory'
import { hasFuturesInstrumentsLoadedSelector } from '@veltra/market-data/futures'
import { FuturesOrdersHistoryItem } from '../components/FuturesOrdersHistoryItem'
import { HistoryList } from '../components/HistoryList'
import { PagedListFooter } from '../components/PagedListFooter'

const getKey = ({ id }: FuturesHistoryOrder) => id

const renderRow = (order: FuturesHistoryOrder) => (
  <FuturesOrdersHistoryItem item={order} closedTime={new Date(Number(order.timestamp))} spacingBottom={5} />
)

const FuturesOrdersHistoryListFooter = () => {
  const { isError, refetch } = useLoadedRows(null, loadMoreFuturesOrdersHistory())
  return (
    <PagedListFooter
      isShort={!useSelector(select.futuresOrdersHistorySelector)?.length}
      hasMore={useSelector(select.hasMoreFuturesOrdersHistorySelector)}
      isLoadingMore={useSelector(select.isLoadMoreFutureOrdersHistoryLoadingSelector)}
      retry={isError ? refetch : undefined}
    />
  )
}

/** What has become of the user's futures orders. */
export const FuturesOrdersHistoryScreen = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const grouped = useSelector(select.groupedFuturesOrdersHistorySelector)
  const groups = useMemo(
    () => grouped.map(({ name, ordersHistory }) => ({ name, items: ordersHistory })),
    [grouped],
  )
  // Without its market no order can be shown. Those that are there stay when a later load fails.
  const hasMarkets = useSelector(hasFuturesInstrumentsLoadedSelector)
  const { isError, refetch } = useLoadedRows(
    useSelector(select.futuresOrdersHistorySelector),
    fetchFuturesOrdersHistory(),
    ...(hasMarkets ? [] : [fetchFuturesInstruments()]),
  )
  const isWaiting = useSelector(select.isFuturesOrdersHistoryLoadingInitially)
  return (
    <>
      <Poller fetchAction={fetchFuturesOrdersHistory} pollAction={fetchFuturesOrdersHistory} />
      <HistoryList
        groups={groups}
        getKey={getKey}
        renderRow={renderRow}
        isLoading={(isWaiting || !hasMarkets) && !isError}
        retry={isError ? refetch : undefined}
        empty={t('tradingActivity.orders.empty')}
        onFetchMore={() => dispatch(loadMoreFuturesOrdersHistory())}
        refreshControl={
          <RefreshControl
            progressViewOffset={0}
            isLoading={useSelector(select.isFuturesOrdersHistoryLoadingSelector)}
            onRefresh={() => dispatch(fetchFuturesOrdersHistory())}
          />
        }
        ListFooterComponent={FuturesOrdersHistoryListFooter}
      />
    </>
  )
}
