import { useDispatch, useSelector } from 'react-redux'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { LoadFailure, useLoadedRows } from '@veltra/common-components/list-state'
import { Poller } from '@veltra/common-components/polling'
import { TradesHistoryRefreshControl } from '@veltra/orders/lists/refreshControls'
import { TradesList } from '@veltra/orders/lists/TradesList'
import { loadMoreTradesHistory, loadTradesHistory } from '@veltra/orders/trades/actions'
import { MAX_TRADES_PER_PAGE } from '@veltra/orders/trades/effects'
import * as select from '@veltra/orders/trades/selectors'
import { PagedListFooter } from '../components/PagedListFooter'

const NAME = 'SpotTradesHistoryScreen'

const loadTrades = () => loadTradesHistory()

const SectionListFooter = () => {
  const count = useSelector(select.fetchedTradesHistoryCountSelector)
  const hasMore = useSelector(select.hasMoreTradesSelector)
  const { isError, refetch } = useLoadedRows(null, loadMoreTradesHistory())
  return (
    <PagedListFooter
      isShort={count < MAX_TRADES_PER_PAGE || (count === MAX_TRADES_PER_PAGE && !hasMore)}
      hasMore={hasMore}
      isLoadingMore={useSelector(select.isLoadMoreTradesHistoryLoadingSelector)}
      retry={isError ? refetch : undefined}
    />
  )
}

/** The user's spot and margin trades. */
export const SpotTradesHistoryScreen = () => {
  useRunMarkerOnce(NAME)
  const dispatch = useDispatch()
  const groups = useSelector(select.groupedTradesHistorySelector)
  const isEmpty = groups.length === 0
  const isWaiting = useSelector(select.isTradesHistoryLoadingInitiallySelector)
  const { isError, refetch } = useLoadedRows(useSelector(select.rawTradesHistorySelector), loadTrades())
  return (
    <>
      <Poller fetchAction={loadTrades} pollAction={loadTrades} />
      {isError && isEmpty ? (
        <LoadFailure refetch={refetch} />
      ) : (
        <TradesList
          hasNoTrades={isEmpty}
          tradesGroup={groups}
          isLoadingInitially={isEmpty && isWaiting}
          onFetchMore={() => dispatch(loadMoreTradesHistory())}
          RefreshControl={<TradesHistoryRefreshControl />}
          ListFooter={SectionListFooter}
        />
      )}
      <TimeToRender name={NAME} />
    </>
  )
}
