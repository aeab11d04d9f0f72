import type { Routes } from '@veltra/navigation/Routes'
import type { TradingActionContext } from '@veltra/order-form/TradingActionContext'

export interface FuturesConfirmationParams {
  tradingActionContext: TradingActionContext
  /** Opened above a modal screen. */
  isModal?: boolean
  orderId?: string
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.FuturesOrderConfirmation]: FuturesConfirmationParams
    [Routes.FuturesOrderConfirmationModal]: FuturesConfirmationParams
  }
}
