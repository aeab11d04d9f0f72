import { infiniteQueryOptions, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { useToday } from '@veltra/app-shared/formatting/today'
import { usePolling } from '@veltra/common-components/polling'
import { futuresApiService } from '@veltra/futures/api/service'
import { groupHistoryItems } from '@veltra/futures/history/groupHistoryItems'
import { mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import { createHistoryGroup } from '@veltra/orders/historyGroups'
import { useNews } from '@veltra/orders/lists/useNews'
import {
  addNewTrades,
  FUTURES_TRADES_KEY,
  getNewestTime,
  getNewTradesKey,
  readTrades,
  type TradesPages,
} from '../state/futuresTrades'

export const MAX_TRADES_PER_PAGE = 30
const NEWS_ARE_FRESH_MS = 5000

export const futuresTradesOptions = infiniteQueryOptions({
  queryKey: FUTURES_TRADES_KEY,
  queryFn: ({ pageParam }) =>
    futuresApiService.getTradesHistory({ count: MAX_TRADES_PER_PAGE, continuation_token: pageParam }),
  initialPageParam: undefined as string | undefined,
  getNextPageParam: ({ continuationToken }) => continuationToken,
})

/** Keeps up with what is traded while the list is seen. */
const useNewTrades = () => {
  const queryClient = useQueryClient()
  const news = useNews(async () => {
    const held = queryClient.getQueryData<TradesPages>(FUTURES_TRADES_KEY)
    const newest = getNewestTime(held)
    // Nothing is newer than a list that is still empty.
    if (newest === undefined) return held && queryClient.refetchQueries({ queryKey: FUTURES_TRADES_KEY })
    const page = await queryClient.query({
      queryKey: getNewTradesKey(newest),
      queryFn: () => futuresApiService.getTradesHistory({ count: MAX_TRADES_PER_PAGE, since: newest - 1 }),
      staleTime: NEWS_ARE_FRESH_MS,
    })
    queryClient.setQueryData<TradesPages>(FUTURES_TRADES_KEY, pages => addNewTrades(pages, page))
  })
  usePolling(news.fetchNewData)
  return news
}

/** The user's futures trades, the last one first. */
export const useFuturesTradeHistory = () => {
  const { data, isLoading, isFetching, isError, hasNextPage, fetchNextPage, refetch } =
    useInfiniteQuery(futuresTradesOptions)
  const instruments = useSelector(mapFuturesInstrumentsSelector)
  const today = useToday()
  const tradesHistoryGroups = useMemo(
    () =>
      groupHistoryItems(
        readTrades(data, instruments),
        ({ time }) => new Date(Number(time) * 1000),
        createHistoryGroup,
        today,
      ),
    [data, instruments, today],
  )
  return {
    data,
    tradesHistoryGroups,
    isLoading,
    isFetching,
    isError,
    hasNextPage,
    refetch,
    onFetchMore: () => {
      if (hasNextPage) void fetchNextPage({ cancelRefetch: false })
    },
    ...useNewTrades(),
  }
}
