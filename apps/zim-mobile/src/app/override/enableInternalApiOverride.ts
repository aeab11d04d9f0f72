import type { ApiOverride } from '@veltra/api/apiSlice/actions/override'
import type { RequestDefaults } from '@veltra/api/csrf'
import { CF_ACCESS_CLIENT_ID_HEADER, CF_ACCESS_CLIENT_SECRET_HEADER } from '@veltra/api/headers'
import { getVwebRequestConfig, setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { sessionService } from '@veltra/authentication/sessionService'
import { futuresApiService } from '@veltra/futures/api/service'
import { forgetMarketsAhead } from '@veltra/market-data/marketRequests'
import {
  futuresWebSocketService,
  webSocketAuthV1Service,
  webSocketAuthV2Service,
  webSocketV1Service,
  webSocketV2FrontendService,
} from '@veltra/web-socket/services'
import type { WebSocketService } from '@veltra/web-socket/WebSocketService'
import { InternalApi } from '../api/InternalApi'
import { internalApiClient } from '../api/internalApiClient'

export const appendV2ToUrl = (url: string) => `${url.trim().replace(/\/+$/, '')}/v2`

/** Sends requests, sessions and feeds to the exchange that a tester has named. What has no address there keeps its own. */
export const enableInternalApiOverride = async ({
  siteUrl = '',
  wsUrl,
  wsPrivateUrl,
  wsFrontendUrl,
  futuresUrl,
  futuresWsUrl,
  cfId,
  cfSecret,
}: ApiOverride) => {
  const access = cfId && cfSecret ? { id: cfId, secret: cfSecret } : undefined
  const headers = access && {
    [CF_ACCESS_CLIENT_ID_HEADER]: access.id,
    [CF_ACCESS_CLIENT_SECRET_HEADER]: access.secret,
  }
  const repoint = <Config extends { domain: string; requestDefaults?: RequestDefaults }>(config: Config) => ({
    ...config,
    domain: siteUrl,
    requestDefaults: {
      ...config.requestDefaults,
      headers: { ...config.requestDefaults?.headers, ...headers },
    },
  })
  const move = (feed: WebSocketService, url: string) => {
    feed.setConfig({ url, headers })
    feed.reconnect()
  }

  InternalApi.setApiUrl(siteUrl)
  if (access) InternalApi.setCfClient(access)
  internalApiClient.setConfig(repoint)
  const config = getVwebRequestConfig()
  if (config) setVwebRequestConfig({ config: repoint(config) })
  forgetMarketsAhead()

  if (wsUrl) move(webSocketV1Service, wsUrl)
  if (wsPrivateUrl) {
    move(webSocketAuthV1Service, wsPrivateUrl)
    move(webSocketAuthV2Service, appendV2ToUrl(wsPrivateUrl))
  }
  if (wsFrontendUrl) move(webSocketV2FrontendService, appendV2ToUrl(wsFrontendUrl))

  await sessionService.setVeltraUrl(siteUrl)
  if (futuresUrl) futuresApiService.setUrl(futuresUrl)
  if (futuresWsUrl) {
    // A venue for tests may be gone for long, so nobody keeps knocking: the feed opens again when the app comes back.
    futuresWebSocketService.setConfig({ url: futuresWsUrl, autoReconnect: false })
    futuresWebSocketService.reconnect()
  }
}
