import { buildConfig } from '@veltra/framework/buildConfig'
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { webSocketModuleConfig, type FeedEndpoint } from './configuration'
import { FuturesStatusWebSocketService, FuturesWebSocketService } from './futures'
import type { Headers } from './openConnection'
import {
  WebSocketAuthService as WebSocketAuthV1Service,
  WebSocketService as WebSocketV1Service,
} from './version1/services'
import { WebSocketAuthService, WebSocketService } from './version2'
import { WebSocketVersion } from './WebSocketVersion'

interface FeedClass<Feed> {
  new (url: string, version: WebSocketVersion, headers?: Headers): Feed
}

const createFeed = <Feed extends object>(
  FeedService: FeedClass<Feed>,
  version: WebSocketVersion,
  readEndpoint: () => FeedEndpoint | undefined,
  defaultUrl: string,
) =>
  createOnFirstUse(() => {
    const { url, headers } = readEndpoint() ?? {}
    return new FeedService(url || defaultUrl, version, headers)
  })

/** Public market data of version 1. */
export const webSocketV1Service = createFeed(
  WebSocketV1Service,
  WebSocketVersion.V1,
  () => webSocketModuleConfig('v1')?.public,
  buildConfig.VELTRA_WEBSOCKETS_URL,
)

/** The signed-in user's open orders in version 1. */
export const webSocketAuthV1Service = createFeed(
  WebSocketAuthV1Service,
  WebSocketVersion.V1_PRIVATE,
  () => webSocketModuleConfig('v1')?.private,
  buildConfig.VELTRA_WEBSOCKETS_AUTH_URL,
)

/** Public market data of version 2. The app gives it no address: it reads the frontend feed. */
export const webSocketV2Service = createFeed(
  WebSocketService,
  WebSocketVersion.V2,
  () => webSocketModuleConfig('v2')?.public,
  `${buildConfig.VELTRA_WEBSOCKETS_URL}/v2`,
)

/** The signed-in user's balances and orders. */
export const webSocketAuthV2Service = createFeed(
  WebSocketAuthService,
  WebSocketVersion.V2_PRIVATE,
  () => webSocketModuleConfig('v2')?.private,
  buildConfig.VELTRA_WEBSOCKETS_AUTH_V2_URL,
)

/** The feed that the screens live on: tickers, books, trades, instruments and the exchange's status. */
export const webSocketV2FrontendService = createFeed(
  WebSocketService,
  WebSocketVersion.FRONTEND,
  () => webSocketModuleConfig('v2Frontend')?.public,
  buildConfig.VELTRA_WEBSOCKETS_V2_FRONTEND_URL,
)

/** The futures exchange's own feed. The futures feature opens and closes it. */
export const futuresWebSocketService = createOnFirstUse(
  () =>
    new FuturesWebSocketService(
      webSocketModuleConfig('futures')?.url || buildConfig.VELTRA_FUTURES_WEBSOCKETS_URL,
    ),
)

/** How the futures exchange is; open while somebody is subscribed to it. */
export const futuresStatusWebSocketService = createOnFirstUse(
  () =>
    new FuturesStatusWebSocketService(
      webSocketModuleConfig('futuresStatus')?.url || buildConfig.VELTRA_FUTURES_STATUS_WEBSOCKETS_URL,
    ),
)
