import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { LoadFailure } from '@veltra/common-components/list-state'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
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
  return (
    <>
      {history.isError && !data ? (
        <LoadFailure refetch={history.refetch} />
      ) : (
        <TradesList
          hasNoTrades={firstPageCount === 0}
          tradesGroup={tradesHistoryGroups}
          isLoadingInitially={isLoading}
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
