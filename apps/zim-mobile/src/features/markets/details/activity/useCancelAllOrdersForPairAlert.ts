import type { TradeType } from '@veltra/market-data/tickers/Ticker'
import { useCancelAllOrdersAlert } from '@veltra/orders/hooks/useCancelAllOrdersAlert'

interface PairOrders {
  pairOrderIds: readonly string[]
  type: TradeType
  onConfirmCallback?: () => void
}

/** Asks before it cancels the open orders of one market. */
export const useCancelAllOrdersForPairAlert = ({ pairOrderIds, ...options }: PairOrders) =>
  useCancelAllOrdersAlert({ orderIds: pairOrderIds, ...options })
