/*
 * Joins two WebSocket feeds and a REST client into one tickers service; the futures request is
 * spread in last, so it replaces a `marketsClient` member of that name.
 */
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { futuresWebSocketService, webSocketV2FrontendService } from '@veltra/web-socket/services'
import { getFuturesTickers } from '../futuresRequests'
import { marketsClient } from '../marketRequests'
import { TickersService } from './TickersService'

export const tickersService = createOnFirstUse(
  () =>
    new TickersService({
      frontendFeed: webSocketV2FrontendService,
      futuresFeed: futuresWebSocketService,
      client: { ...marketsClient, getFuturesTickers },
    }),
)
