import { buildConfig } from '@veltra/framework/buildConfig'
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { webSocketModuleConfig } from './configuration'
import { WebSocketAuthService, WebSocketService as WebSocketV2Service } from './version2'
import { WebSocketService } from './WebSocketService'
import { WebSocketVersion } from './WebSocketVersion'

/** Public market data of version 2. The app gives it no address: it reads the frontend feed. */
export const webSocketV2Service = createOnFirstUse(() => {
  const { url, headers } = webSocketModuleConfig('v2')?.public ?? {}
  return new WebSocketV2Service(
    url || `${buildConfig.VELTRA_WEBSOCKETS_URL}/v2`,
    WebSocketVersion.V2,
    headers,
  )
})

/** The signed-in user's balances and orders. */
export const webSocketAuthV2Service = createOnFirstUse(() => {
  const { url, headers } = webSocketModuleConfig('v2')?.private ?? {}
  return new WebSocketAuthService(
    url || buildConfig.VELTRA_WEBSOCKETS_AUTH_V2_URL,
    WebSocketVersion.V2_PRIVATE,
    headers,
  )
})

/** The feed that the screens live on: tickers, books, trades, instruments and the exchange's status. */
export const webSocketV2FrontendService = createOnFirstUse(() => {
  const { url, headers } = webSocketModuleConfig('v2Frontend')?.public ?? {}
  return new WebSocketV2Service(
    url || buildConfig.VELTRA_WEBSOCKETS_V2_FRONTEND_URL,
    WebSocketVersion.FRONTEND,
    headers,
  )
})

/** The futures exchange's own feed. */
export const futuresWebSocketService = createOnFirstUse(
  () =>
    new WebSocketService(
      webSocketModuleConfig('futures')?.url || buildConfig.VELTRA_FUTURES_WEBSOCKETS_URL,
      WebSocketVersion.FUTURES,
      'FuturesWebSocketService',
      { timeoutMs: 15_000 },
    ),
)
