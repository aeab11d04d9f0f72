/*
 * Turns the public trades that arrive on the futures socket into slice actions. One effect opens
 * and ends a symbol's subscription as actions ask for it. The other two don't depend on it
 * directly: they read the same socket and pick messages by feed name, one for snapshots that set a
 * market's trades, one for single trades that are gathered per frame and appended market by
 * market.
 */
import { groupBy } from 'es-toolkit/array'
import {
  asyncScheduler,
  auditTime,
  buffer,
  defer,
  filter,
  map,
  mergeMap,
  switchMap,
  takeUntil,
  type SchedulerLike,
} from 'rxjs'
import { readList } from '@veltra/api/readLists'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { FuturesWebSocketService } from '@veltra/web-socket/futures'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import * as actions from '../slice/actions'
import type { PublicTradeMessage } from '../symbols/records'
import { transformFutureMarketTradeToPublicTrade } from '../symbols/transforms'

const FRAME_IN_MS = 16

interface TradeMessage extends FeedMessage, PublicTradeMessage {
  product_id: string
}

interface SnapshotMessage extends FeedMessage {
  product_id: string
  trades?: PublicTradeMessage[] | null
}

const readTrades = <Trade extends PublicTradeMessage>(trades?: readonly Trade[] | null) =>
  readList(trades, ['uid', 'price', 'qty'], 'trade')

/**
 * The guard looks only at the feed, the product id and the absence of an event. The rest of the
 * message type is taken on trust, so the trades still go through readTrades.
 */
const isOf =
  <Message extends FeedMessage>(feed: string) =>
  (message: FeedMessage): message is Message =>
    message.feed === feed && !!message.product_id && !message.event

export const createPublicTradesEffects = (
  feed: Pick<FuturesWebSocketService, 'trades' | 'socket'>,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => {
  // A new symbol replaces the running subscription through switchMap. takeUntil sits on the inner
  // stream: on the outer one, the first unsubscribe would end the effect and later subscriptions
  // would go unanswered.
  const futuresWebSocketMarketTradesConnectionManager$: Effect = action$ =>
    action$.pipe(
      ofType(actions.subscribeFuturesMarketTrades),
      switchMap(({ payload }) =>
        feed
          .trades(payload.symbol)
          .pipe(takeUntil(action$.pipe(ofType(actions.unsubscribeFuturesMarketTrades)))),
      ),
    )

  const futuresWebSocketMarketTradesSnapshotMessages$: Effect = () =>
    defer(() => feed.socket).pipe(
      filter(isOf<SnapshotMessage>('trade_snapshot')),
      map(({ product_id, trades }) =>
        actions.setMarketTrades({
          [product_id]: readTrades(trades).map(transformFutureMarketTradeToPublicTrade),
        }),
      ),
    )

  /** A large order makes a hundred trades at once, of which a screen shows one picture. */
  const futuresWebSocketMarketTradeDeltaMessages$: Effect = () => {
    const trade$ = defer(() => feed.socket).pipe(filter(isOf<TradeMessage>('trade')))
    // The trades are their own clock: the first one starts the 16 ms, and at their end all that
    // was gathered goes on together. While nothing is traded no timer runs.
    return trade$.pipe(
      buffer(trade$.pipe(auditTime(FRAME_IN_MS, scheduler))),
      mergeMap(trades => Object.entries(groupBy(readTrades(trades), ({ product_id }) => product_id))),
      mergeMap(([symbol, trades]) => {
        // Reversing puts the trade that arrived last in front: 1, 2, 3 become latest 3 and before
        // 2, 1.
        const [latest, ...before] = trades.map(transformFutureMarketTradeToPublicTrade).reverse()
        return latest ? [actions.appendMarketTrade(symbol, latest, ...before)] : []
      }),
    )
  }

  return [
    futuresWebSocketMarketTradesConnectionManager$,
    futuresWebSocketMarketTradesSnapshotMessages$,
    futuresWebSocketMarketTradeDeltaMessages$,
  ]
}
