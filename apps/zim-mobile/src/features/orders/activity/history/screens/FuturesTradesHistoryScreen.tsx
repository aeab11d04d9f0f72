import { useSelector } from 'react-redux'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { LoadFailure, useLoadedRows } from '@veltra/common-components/list-state'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { fetchFuturesInstruments } from '@veltra/futures/slice/actions'
import { futuresInstrumentsSelector } from '@veltra/market-data/futures'
import { TradesList } from '@veltra/orders/lists/TradesList'
import { PagedListFooter } from '../components/PagedListFooter'
import { MAX_TRADES_PER_PAGE, useFuturesTradeHistory } from '../hooks/useFuturesTradeHistory'

const NAME = 'FuturesTradesHistoryScreen'

/** The user's futures trades. */
export const FuturesTradesHistoryScreen = () => {
  useRunMarkerOnce(NAME)
  const history = useFuturesTradeHistory()
  const { data, isLoading, tradesHistoryGroups } = history
  const firstPageCount = data?.pages[0]?.elements.length ?? 0
  // Without its market no trade can be shown.
  const markets = useLoadedRows(useSelector(futuresInstrumentsSelector), fetchFuturesInstruments())
  const missing = [history, markets].find(load => load.isError && !load.data)
  return (
    <>
      {missing ? (
        <LoadFailure refetch={missing.refetch} />
      ) : (
        <TradesList
          hasNoTrades={firstPageCount === 0}
          tradesGroup={tradesHistoryGroups}
          isLoadingInitially={isLoading || !markets.data}
          onFetchMore={history.onFetchMore}
          RefreshControl={
            <RefreshControl
              progressViewOffset={0}
              isLoading={history.isFetchingNewItems}
              onRefresh={() => void history.fetchNewData()}
            />
          }
          ListFooter={
            <PagedListFooter
              isShort={firstPageCount < MAX_TRADES_PER_PAGE}
              hasMore={history.hasNextPage}
              isLoadingMore={history.isFetching && !isLoading}
              retry={history.isError ? history.onFetchMore : undefined}
            />
          }
        />
      )}
      <TimeToRender name={NAME} />
    </>
  )
}
