import { toCome } from '@veltra/framework/toCome'

/** Asks before it cancels every open order. */
export const useCancelAllOrdersAlert = toCome(
  'The question before all orders are cancelled',
  (_options: { onConfirmCallback?: () => void } = {}) => ({ openDialog: (): void => undefined }),
)
