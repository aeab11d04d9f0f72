import { BehaviorSubject } from 'rxjs'
import { getPortfolioDetail, getPortfolioSummary } from '@veltra/api/operations/portfolio'
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { webSocketV2FrontendService } from '@veltra/web-socket/services'
import { PortfolioService } from './PortfolioService'

/** Follows the flag with which the exchange's figures replace those of the app. */
export const isPortfolioOnWebSocket$ = new BehaviorSubject(false)

export const portfolioService = createOnFirstUse(
  () =>
    new PortfolioService({
      feed: webSocketV2FrontendService,
      isEnabled$: isPortfolioOnWebSocket$,
      client: { getPortfolioSummary, getPortfolioDetail },
    }),
)
