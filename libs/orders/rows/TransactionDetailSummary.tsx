import type { ReactNode } from 'react'
import type { OrderSide, OrderType, TrailingUnit } from '@veltra/api/enumerations'
import { toCome } from '@veltra/framework/toCome'

export interface TransactionDetailSummaryProps {
  /** Exchange codes. */
  base?: string
  quote?: string
  /** Formatted. */
  size?: string | number
  type?: OrderType
  side?: OrderSide
  price?: number | null
  triggerPrice?: number | null
  trailingMaxDeviation?: number | null
  trailingUnit?: TrailingUnit | null
  /** "5:1" */
  leverage?: string | null
  instrument?: string
  isOpenTransaction?: boolean
  /** In place of the one that type and side give. */
  orderTitle?: string
  isLoading?: boolean
}

/** Says in a few words what an order, a position or a trade is. */
export const TransactionDetailSummary = toCome(
  'The summary of an order or trade',
  (_props: TransactionDetailSummaryProps): ReactNode => null,
)
