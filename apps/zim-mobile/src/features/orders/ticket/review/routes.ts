import type { TrailingUnit } from '@veltra/api/enumerations'
import type { Routes } from '@veltra/navigation/Routes'
import type { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import type { ReduceOnlyReason } from '@veltra/order-form/draft/actions'

/** An open order as the user has changed it, in decimal texts. */
export interface EditedOrderParams {
  orderId: string
  amount: string
  /** For a trailing stop the offset as the exchange takes it: "+5%". */
  price: string
  price2?: string
  total: string
  post_only: boolean
  displayVolume?: string
  trailingStopMaxDeviation?: string
  trailingStopUnit?: TrailingUnit
}

export interface NewOrderReview {
  tradingActionContext: TradingActionContext.CREATE
  /** The exchange has refused the order, for this reason. */
  ecpErrorType?: ReduceOnlyReason
}

export interface EditReview {
  tradingActionContext: TradingActionContext.EDIT
  editOrderParams: EditedOrderParams
  isModal: true
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.OrderConfirmation]: NewOrderReview
    [Routes.OrderConfirmationModal]: EditReview
    [Routes.OrderSuitabilityLimitExceededPanel]: { isModal?: boolean } | undefined
  }
}
