import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { defer, filter, switchMap, take, timer } from 'rxjs'
import { getTradesHistory } from '@veltra/api/operations/trades'
import { queryOf } from '@veltra/api/queryOf'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { setTradesHistoryByAssetPair } from '@veltra/orders/trades/actions'
import type { Execution } from '@veltra/orders/openOrders/Execution'
import { addBaseAndQuoteToTrades } from '@veltra/orders/trades/transforms'
import { device } from '@veltra/platform/device'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { webSocketAuthV2Service } from '@veltra/web-socket/services'

const LIMIT = device.isLowEnd ? 100 : 500

const FILLED: readonly (string | undefined)[] = ['partially_filled', 'filled']
/** Orders often fill in several parts, and the history learns of them a moment later, or only after a while. */
const PAUSE = 1000

const isFill = ({ channel, type, data }: FeedMessage) =>
  channel === 'executions' &&
  type === 'update' &&
  (data as readonly Execution[]).some(({ order_status }) => FILLED.includes(order_status))

const fill$ = defer(() => webSocketAuthV2Service.socket).pipe(
  filter(isFill),
  switchMap(() => timer(PAUSE, SETTLED_AFTER_MS).pipe(take(2))),
)

type Reply = Awaited<ReturnType<typeof getTradesHistory>>['data']

/** The same trades are the same list, so that the chart doesn't draw them anew. */
const readTrades = ({ result }: Reply) => addBaseAndQuoteToTrades(result?.trades ?? EMPTY_ARRAY)

type Options = { base: string; quote: string; enabled: boolean }

/** Keeps the user's trades of a pair in the store, for the chart to show. */
export const useChartHistoricTrades = ({ base, quote, enabled }: Options) => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const assetPair = base + quote
  const isOn = isSignedIn && enabled
  const { data: trades = EMPTY_ARRAY, refetch } = useQuery({
    ...queryOf(getTradesHistory, { query: { limit: LIMIT, pairs: [assetPair], without_count: true } }),
    select: readTrades,
    enabled: isOn,
  })

  useEffect(() => {
    if (!isOn) return undefined
    const subscription = fill$.subscribe(() => void refetch())
    return () => subscription.unsubscribe()
  }, [isOn, refetch])

  useEffect(() => {
    if (enabled) dispatch(setTradesHistoryByAssetPair(assetPair, trades))
  }, [dispatch, enabled, assetPair, trades])
}
