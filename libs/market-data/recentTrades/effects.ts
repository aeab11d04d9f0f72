import { filter, map, switchMap, takeUntil, type Observable } from 'rxjs'
import {
  subscribe,
  unsubscribe,
  updateFromWebSockets,
  type RecentTrade,
} from '@veltra/api/apiSlice/actions/recentTrades'
import { MAX_RECENT_TRADES_ITEMS } from '@veltra/api/apiSlice/ApiReducer'
import { recentTradesSelector } from '@veltra/api/apiSlice/selectors'
import { readList } from '@veltra/api/readLists'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect, type StateStream } from '@veltra/framework/effects'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { webSocketV2FrontendService } from '@veltra/web-socket/services'
import { getSymbolFromParts } from '../tickers/tickerList'

interface TradesFeed {
  readonly socket: Observable<FeedMessage>
  trades(symbol: string): Observable<never>
}

/** A trade as the feed sends it. */
interface TradeMessage {
  symbol?: string
  side: RecentTrade['buySell']
  trade_id: number
  price: number
  qty: number
  timestamp: string
}

interface Market {
  base: string
  quote: string
}

const symbolOf = ({ base, quote }: Market) => getSymbolFromParts([base, quote])

const formatTime = dateTimePresets.TIME_24_WITH_SECONDS()

const toRecentTrade = ({ side, trade_id, price, qty, timestamp }: TradeMessage): RecentTrade => ({
  buySell: side,
  id: trade_id,
  price,
  volume: qty,
  time: formatTime(new Date(timestamp)),
})

/** Those of the market, the newest first. The feed sends them oldest first, and may still send those of another market. */
const readTrades = ({ channel, data }: FeedMessage, symbol: string) =>
  channel === 'trade' && Array.isArray(data)
    ? readList(data as TradeMessage[], ['trade_id', 'price', 'qty'], 'trade')
        .filter(trade => (trade.symbol ?? symbol) === symbol)
        .slice(-MAX_RECENT_TRADES_ITEMS)
        .reverse()
    : []

export const createRecentTradesEffects = (feed: TradesFeed): readonly Effect[] => {
  /** Follows the market whose trades a screen shows. */
  const whileShown =
    (follow: (market: Market, state$: StateStream) => Observable<Action>): Effect =>
    (action$, state$) =>
      action$.pipe(
        ofType(subscribe),
        switchMap(({ payload }) =>
          follow(payload, state$).pipe(takeUntil(action$.pipe(ofType(unsubscribe)))),
        ),
      )

  const recentTradesSubscriptionManager$ = whileShown(market => feed.trades(symbolOf(market)))

  const recentTradesMessages$ = whileShown((market, state$) =>
    feed.socket.pipe(
      map(message => {
        const stored = recentTradesSelector(state$.value)[`${market.base}/${market.quote}`] ?? []
        const known = new Set(stored.map(({ id }) => id))
        // Every new connection starts with trades that may be stored.
        return readTrades(message, symbolOf(market)).filter(({ trade_id }) => !known.has(trade_id))
      }),
      filter(trades => trades.length > 0),
      map(trades => updateFromWebSockets(trades.map(toRecentTrade), market.base, market.quote)),
    ),
  )

  return [recentTradesSubscriptionManager$, recentTradesMessages$]
}

export const recentTradesEffects = createRecentTradesEffects(webSocketV2FrontendService)
