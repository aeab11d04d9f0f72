import type { Routes } from '@veltra/navigation/Routes'
import type { OrderSide } from '@veltra/api/enumerations'

/** For what the user wants margin. */
export type MarginAction = 'margin' | 'settle'

export interface AvailableToTradeParams {
  base: string
  quote: string
  tradeType: OrderSide
  /** In what the order spends. */
  availableToTrade?: number | string
  /** In the reference currency. */
  availableMargin?: number | string
  refCurrency?: string
  /** In per cent. */
  borrowRate?: number | string
}

export interface ProjectedStateParams {
  currentLeverage?: number
  projectedLeverage?: number
  currentStatus?: string
  projectedStatus?: string
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.MarginTermsPanel]: { action: MarginAction }
    [Routes.AvailableToTradePanel]: AvailableToTradeParams
    [Routes.ProjectedStatePanel]: ProjectedStateParams
  }
}
