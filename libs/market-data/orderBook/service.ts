/*
 * Joins the order book service to the spot and futures feeds and sets its pause between changes:
 * one second, or four on low-end devices.
 */
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { device } from '@veltra/platform/device'
import { futuresWebSocketService, webSocketV2FrontendService } from '@veltra/web-socket/services'
import { OrderBookService } from './OrderBookService'

export const orderBookService = createOnFirstUse(
  () =>
    new OrderBookService({
      frontendFeed: webSocketV2FrontendService,
      futuresFeed: futuresWebSocketService,
      pauseInMs: device.isLowEnd ? 4000 : 1000,
    }),
)
