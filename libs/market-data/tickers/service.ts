import { buildConfig } from '@veltra/framework/buildConfig'
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { futuresWebSocketService, webSocketV2FrontendService } from '@veltra/web-socket/services'
import { marketsClient } from '../marketRequests'
import { TickersService } from './TickersService'
import type { RestFuturesTicker } from './transforms'

const getFuturesTickers = async () => {
  const response = await fetch(`${buildConfig.VELTRA_FUTURES_URL}/derivatives/api/v3/tickers`)
  if (!response.ok) throw new Error(`Futures tickers: status ${response.status}`)
  const { tickers }: { tickers: RestFuturesTicker[] } = await response.json()
  return tickers
}

export const tickersService = createOnFirstUse(
  () =>
    new TickersService({
      frontendFeed: webSocketV2FrontendService,
      futuresFeed: futuresWebSocketService,
      client: { ...marketsClient, getFuturesTickers },
    }),
)
