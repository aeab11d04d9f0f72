import type { ReactNode } from 'react'
import type { OrderSide } from '@veltra/api/enumerations'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { toCome } from '@veltra/framework/toCome'

export interface OpenPositionItemProps extends SpacingProps {
  pair: string
  base: string
  quote: string
  type: OrderSide
  volume: string
  averagePrice: string
  net: string
  profitAndLoss: string
  leverage: string | number
  /** Sums up several positions of one market. */
  isBundledPosition?: boolean
  /** Of one position among several. */
  transactionId?: string
  instrument?: string
}

/** An open position in a list; a press opens it. */
export const OpenPositionItem = toCome(
  'The row of open positions',
  (_props: OpenPositionItemProps): ReactNode => null,
)
