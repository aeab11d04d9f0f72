import { toCome } from '@veltra/framework/toCome'

/** In the exchange's words, why it closed an order. */
export const INSUFFICIENT_MARGIN_REASON = 'Insufficient margin'

/** Resolves when the notice is gone. */
export const showSingleOrderInsufficientMarginToast = toCome(
  'The notice of an order closed for its margin',
  async (_orderDescription: string): Promise<void> => undefined,
)
export const showBundledOrderInsufficientMarginToast = toCome(
  'The notice of orders closed for their margin',
  async (_ordersCount: number): Promise<void> => undefined,
)
