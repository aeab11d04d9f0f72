import { defer, filter, map, switchMap, takeUntil } from 'rxjs'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { FuturesWebSocketService } from '@veltra/web-socket/futures'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import * as actions from '../slice/actions'
import type { PublicTradeMessage } from '../symbols/records'
import { transformFutureMarketTradeToPublicTrade } from '../symbols/transforms'

interface TradeMessage extends FeedMessage, PublicTradeMessage {
  product_id: string
}

interface SnapshotMessage extends FeedMessage {
  product_id: string
  trades?: PublicTradeMessage[]
}

const isOf =
  <Message extends FeedMessage>(feed: string) =>
  (message: FeedMessage): message is Message =>
    message.feed === feed && !!message.product_id && !message.event

export const createPublicTradesEffects = (
  feed: Pick<FuturesWebSocketService, 'trades' | 'socket'>,
): readonly Effect[] => {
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
      map(({ product_id, trades = [] }) =>
        actions.setMarketTrades({ [product_id]: trades.map(transformFutureMarketTradeToPublicTrade) }),
      ),
    )

  const futuresWebSocketMarketTradeDeltaMessages$: Effect = () =>
    defer(() => feed.socket).pipe(
      filter(isOf<TradeMessage>('trade')),
      map(trade =>
        actions.appendMarketTrade(trade.product_id, transformFutureMarketTradeToPublicTrade(trade)),
      ),
    )

  return [
    futuresWebSocketMarketTradesConnectionManager$,
    futuresWebSocketMarketTradesSnapshotMessages$,
    futuresWebSocketMarketTradeDeltaMessages$,
  ]
}
