import { toCome } from '@veltra/framework/toCome'
import type { TradeType } from '@veltra/market-data/tickers/Ticker'

/** In place of a list: every open order, spot and futures alike. */
export const CANCEL_ALL = 'all'

export interface CancelOrdersOptions {
  readonly orderIds: readonly string[] | typeof CANCEL_ALL
  readonly type?: TradeType
  readonly onSuccess?: () => void
  /** Without a message when the second factor was refused. */
  readonly onError?: (message?: string) => void
  /** The user has left the prompt for the second factor. */
  readonly onCancel?: () => void
}

/** Cancels orders, after the second factor where the account asks for it. */
export const useCancelOrders = toCome('Cancelling orders from a screen', (_options: CancelOrdersOptions) => ({
  cancelOrders: (): void => undefined,
}))
